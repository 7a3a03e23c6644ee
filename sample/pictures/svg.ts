export const round = (value: number) => Math.round(value * 10) / 10

const channels = (colour: string) => {
  const digits = colour.length < 7 ? colour.slice(1).replace(/./g, '$&$&') : colour.slice(1)
  return [0, 2, 4].map((at) => parseInt(digits.slice(at, at + 2), 16))
}

function mix(from: string, to: string, part: number) {
  const target = channels(to)
  const mixed = channels(from).map((channel, i) => Math.round(channel + (target[i]! - channel) * part))
  return `#${mixed.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`
}

/** Lights a colour up (above 0) or puts it into shade (below 0); shade is blue, as in a photograph. */
export const tone = (colour: string, light: number) =>
  light > 0 ? mix(colour, '#ffffff', Math.min(light, 1)) : mix(colour, '#10183a', Math.min(-light, 1))

export const escape = (text: string) =>
  text.replace(/[\p{Cc}\p{Cs}\uFFFE\uFFFF]/gu, '').replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`)

/** How many Chinese characters wide a text is. */
export const measure = (text: string) => [...text].reduce((sum, sign) => sum + (sign < '\u2e80' ? 0.56 : 1), 0)

/** Text at a size that keeps it inside a width. */
export function label(text: string, x: number, y: number, size: number, width: number, attributes = '') {
  const fitting = Math.min(size, width / Math.max(measure(text), 1))
  return `<text x="${round(x)}" y="${round(y)}" font-size="${round(fitting)}" ${attributes}>${escape(text)}</text>`
}

/** One entry of a list, which begins again after its last. */
export const inTurn = <Entry>(list: readonly Entry[], number: number) => list[number % list.length]!

/** The same picture always gets the same numbers, each from 0 up to 1. */
export function dice(seed: number) {
  let state = (seed * 2654435761) >>> 0
  return () => {
    state = (state + 0x6d2b79f5) >>> 0
    let mixed = Math.imul(state ^ (state >>> 15), state | 1)
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61)
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296
  }
}

const directions: Record<string, string> = {
  down: 'linearGradient x2="0" y2="1"',
  across: 'linearGradient',
  slant: 'linearGradient y2="1"',
  glow: 'radialGradient',
  ball: 'radialGradient cx=".36" cy=".3" r=".72"',
}

/**
 * The whole picture. A fill may name its gradient in place, as in `url(down #fff #ccc@40 #999)`:
 * a direction, then colours with their places in percent.
 */
export function picture(width: number, height: number, body: string) {
  const names = new Map<string, string>()
  const drawn = body.replace(/url\(((?:down|across|slant|glow|ball)(?: #[\da-f]{3,8}(?:@\d+)?)+)\)/g, (_, paint) => {
    if (!names.has(paint)) names.set(paint, `g${names.size.toString(36)}`)
    return `url(#${names.get(paint)})`
  })
  const paints = [...names].map(([paint, name]) => {
    const [direction = '', ...stops] = paint.split(' ')
    const drawnStops = stops.map((stop, i) => {
      const [colour, place = Math.round((i * 100) / (stops.length - 1))] = stop.split('@')
      return `<stop ${+place ? `offset="${+place / 100}" ` : ''}stop-color="${colour}"/>`
    })
    const tag = directions[direction]!
    return `<${tag} id="${name}">${drawnStops.join('')}</${tag.split(' ')[0]}>`
  })
  if (drawn.includes('#soft')) {
    paints.push(
      '<filter id="soft" x="-20%" y="-40%" width="140%" height="180%"><feGaussianBlur stdDeviation="9"/></filter>',
    )
  }
  if (drawn.includes('class="e"')) {
    paints.push('<style>.e{fill:none;stroke:#fff;stroke-opacity:.55;stroke-width:1.8;stroke-linecap:round}</style>')
  }
  // A browser loads the font for every picture that names it.
  const font = drawn.includes('<text') ? ` font-family="'Noto Sans CJK SC','PingFang SC',sans-serif"` : ''
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"${font}>` +
    `<defs>${paints.join('')}</defs>${drawn}</svg>`
  )
}
