/**
 * What the home tab asks the server for first, word for word. The document asks already, while the code that will
 * draw the answers is on its way; whoever asks the same then is given those answers.
 */
export const ahead = [
  '/api/product/spu/hot/is_good?cate_pid=&page=1&limit=8',
  '/api/common/homeinfo',
  '/api/article/gg/3',
]
