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

/** Moves a finger over an element, step by step; `lift` ends the touch. */
export function draw(element: Element, across: number, down: number) {
  const at = (share: number) => ({ clientX: 200 + across * share, clientY: 300 + down * share })
  const touch = (type: string, share: number) => {
    const touches = [new Touch({ identifier: 1, target: element, ...at(share) })]
    element.dispatchEvent(new TouchEvent(type, { touches, bubbles: true, cancelable: true }))
  }
  const point = (type: string, share: number) =>
    element.dispatchEvent(
      new PointerEvent(type, { ...at(share), pointerType: 'touch', isPrimary: true, bubbles: true }),
    )
  touch('touchstart', 0)
  point('pointerdown', 0)
  for (const share of [0.2, 0.6, 1]) {
    touch('touchmove', share)
    point('pointermove', share)
  }
  return () => {
    touch('touchend', 1)
    point('pointerup', 1)
  }
}
