import type { LinkableGoods, NewPost } from '@/api/records/community'
import type { Topic } from '@/api/records/post'

export type PostKind = 'pictures' | 'video'

/** A post as it is being written. Either kind keeps what was uploaded for it. */
export interface Draft {
  kind: PostKind
  pictures: string[]
  video: { video_link: string; image: string[] }
  title: string
  content: string
  goods: LinkableGoods[]
  topic?: Topic
  isAgreed: boolean
}

export const emptyDraft = (): Draft => ({
  kind: 'pictures',
  pictures: [],
  video: { video_link: '', image: [] },
  title: '',
  content: '',
  goods: [],
  topic: undefined,
  isAgreed: true,
})

/** What the author still has to do; the empty text when the post can go out. */
export function draftFault({ kind, pictures, video, title, content, isAgreed }: Draft) {
  if (kind === 'pictures' && !pictures.length) return '请选择图片'
  if (kind === 'video' && !video.video_link) return '请添加视频'
  if (kind === 'video' && !video.image.length) return '请添加封面'
  if (!title) return '请输入标题'
  if (!content) return '请输入正文内容'
  return isAgreed ? '' : '请阅读并同意协议政策'
}

export function newPost({ kind, pictures, video, title, content, goods, topic }: Draft): NewPost {
  return {
    title_o: title,
    content,
    ...(kind === 'pictures'
      ? { is_type: '1', image: pictures }
      : { is_type: '2', image: video.image, video_link: video.video_link }),
    spu_id: goods.map(({ spu_id }) => spu_id),
    topic_id: topic?.topic_id ?? '',
  }
}
