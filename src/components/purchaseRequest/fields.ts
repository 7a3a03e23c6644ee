/*
 * Describes the inputs of a purchase request: a category picked through a shared question, and the
 * contact's name and phone as plain field data.
 */
import { asking, type Field } from '@/components/form/fields'
import { whichCategory } from '@/composables/questions'

/** What kind of goods is wanted. */
export const category = asking({
  question: whichCategory,
  query: (categoryId) => ({ categoryId }),
  // The id becomes text and goes first, so category 8 is read as '8' followed by its name.
  read: ({ store_category_id, cate_name }) => [String(store_category_id), cate_name],
})

/** Whom the suppliers call. */
export const CONTACT: Field[] = [
  {
    name: 'linker',
    label: '联系人姓名',
    required: true,
    placeholder: '请输入（如：李先生）',
    missing: '请输入联系人姓名',
  },
  {
    name: 'phone',
    kind: 'phone',
    area: 'area_no',
    label: '联系人手机',
    required: true,
    placeholder: '输入或从通讯录中添加',
    missing: '请输入正确的联系人手机',
  },
]
