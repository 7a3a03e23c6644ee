/** Moves a finger over an element, in px. */
export function swipe(element: Element, across: number, down: number) {
  const send = (name: string, clientX: number, clientY: number) => {
    const touch = new Touch({ identifier: 1, target: element, clientX, clientY })
    const touches = { changedTouches: [touch], bubbles: true, cancelable: true }
    return element.dispatchEvent(new TouchEvent(name, touches))
  }
  send('touchstart', 200, 200)
  const clicks = send('touchend', 200 + across, 200 + down)
  // As browsers do after a tap that nobody has dealt with.
  if (clicks && !across && !down) (element as HTMLElement).click()
}
