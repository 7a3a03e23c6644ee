/*
 * Draws a shipping label of 600 by 900 as an SVG picture. The bars come from seeded numbers, so
 * the same number and carrier give the same picture each time. They are pure decoration and do not
 * encode the printed waybill number.
 */
import { dice, label, picture } from './svg'

/** An electronic waybill as it leaves the printer; those of even numbers have a receipt to tear off. */
export function drawWaybill(number: number, carrier: string) {
  // Only the length of the carrier's name counts, so two names of equal length share their bars
  // for the same number.
  const random = dice(number + carrier.length)
  let x = 70
  let code = ''
  while (x < 530) {
    // Bars and gaps are 2, 4 or 6 wide. The last bar starts at 528 at the latest and so ends by
    // 534.
    const width = 2 + Math.floor(random() * 3) * 2
    code += `M${x} 0h${width}v90h-${width}z`
    x += width + 2 + Math.floor(random() * 3) * 2
  }
  const bars = (y: number) => `<path d="${code}" transform="translate(0 ${y})"/>`
  const rows = [
    ['收', '王先生　138****0001', '上海市松江区新桥镇新茸路 158 号'],
    ['寄', '商家名称　139****6259', '寄件人地址'],
  ]
  const receipt = (y: number) =>
    `<path d="M0 ${y}h600" stroke="#111" stroke-width="3" stroke-dasharray="14 10"/>${bars(y + 30)}` +
    `<text x="300" y="${y + 150}" font-size="24" text-anchor="middle">VT 1002 8841 6650</text>`
  // The carrier goes through `label`, which escapes it and shrinks it to 380 wide, clear of the
  // text on the right: nine Chinese characters come down from 44 to 42.2.
  return picture(
    600,
    900,
    '<path d="M0 0h600v900H0z" fill="#fff"/><g fill="#111">' +
      label(carrier || '电子面单', 36, 74, 44, 380, 'font-weight="700"') +
      '<text x="564" y="70" font-size="26" text-anchor="end">标准快递</text>' +
      `<text x="300" y="172" font-size="68" font-weight="700" text-anchor="middle">021 - A08</text>${bars(210)}` +
      '<text x="300" y="336" font-size="26" text-anchor="middle">VT 1002 8841 6650</text>' +
      rows
        .map(
          ([sign, name, place], row) =>
            `<g transform="translate(36 ${400 + row * 110})"><circle cx="26" cy="26" r="26"/>` +
            `<text x="26" y="36" font-size="28" fill="#fff" text-anchor="middle">${sign}</text>` +
            `<text x="74" y="22" font-size="27" font-weight="700">${name}</text><text x="74" y="60" font-size="24">${place}</text></g>`,
        )
        .join('') +
      `${number % 2 ? '' : receipt(660)}</g>` +
      '<path d="M0 100h600M0 200h600M0 370h600M0 610h600" stroke="#111" stroke-width="3"/>',
  )
}
