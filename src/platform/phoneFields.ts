/** The eleven digits of a mobile number that was written with blanks, dashes or the country's code; or nothing. */
export const mobileIn = (text: string) => /^(?:(?:00)?86)?(1\d{10})$/.exec(text.replace(/\D/g, ''))?.[1]

const isPhoneField = (target: EventTarget | null): target is HTMLInputElement =>
  target instanceof HTMLInputElement && (target.type === 'tel' || target.inputMode === 'tel') && !target.readOnly

/** Has every field for a phone number take one that is pasted or suggested as its bare digits. */
export function tidyPhoneFields() {
  function insert(event: InputEvent) {
    const mobile = mobileIn(event.data ?? '')
    if (!mobile || !isPhoneField(event.target)) return
    // The field's greatest length would cut the text as it was written.
    event.preventDefault()
    event.target.value = mobile
    event.target.dispatchEvent(new InputEvent('input', { bubbles: true, inputType: event.inputType }))
  }
  function change({ target }: Event) {
    if (!isPhoneField(target)) return
    const mobile = mobileIn(target.value)
    if (mobile && mobile !== target.value) target.value = mobile
  }
  // Before the field's own listeners read it.
  window.addEventListener('beforeinput', insert, true)
  window.addEventListener('input', change, true)
  return () => {
    window.removeEventListener('beforeinput', insert, true)
    window.removeEventListener('input', change, true)
  }
}
