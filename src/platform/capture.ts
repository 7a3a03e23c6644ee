/** A text that is cut after some lines needs its own kind of box, which the browser reports under another name. */
function keepLineClamp(copy: Node) {
  if (copy instanceof HTMLElement && Number(copy.style.webkitLineClamp)) copy.style.display = '-webkit-box'
}

/**
 * Draws an element, which may lie outside the visible screen, into a PNG picture of so many times its size. Gives the
 * picture as a data URL. Pictures of other hosts need their cross-origin header.
 */
export async function capture(element: HTMLElement, scale: number): Promise<string> {
  const [{ domToPng }] = await Promise.all([
    import('modern-screenshot'),
    ...Array.from(element.querySelectorAll('img'), (picture) => picture.decode()),
  ])
  return domToPng(element, { scale, font: false, onCloneEachNode: keepLineClamp })
}
