import { nextTick } from 'vue'
import { $showToast } from '@/platform/messages'
import { useUploads } from '../uploadFile/pictures'
import { answersOf, firstFault, type AnyForm } from './fields'

/**
 * For a page with forms on it: whether they may be sent. Waits for pictures on their way; then the first missing or
 * wrong answer of the forms, in the order given, takes the focus and the user is told.
 */
export function useFormCheck() {
  const uploaded = useUploads()

  return async (...forms: AnyForm[]) => {
    if (!(await uploaded())) return false
    const fault = firstFault(forms)
    if (!fault) return true
    const { form, field, message } = fault
    if (field.emptiesWrong) answersOf(form)[field.name] = ''
    void $showToast(message)
    // Anew, if it is the same field as before.
    form.wanted = ''
    await nextTick()
    form.wanted = field.name
    return false
  }
}
