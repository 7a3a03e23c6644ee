/** A one-page PDF in the viewer's own Chinese font. */
export function writePdf(title: string, lines: string[]) {
  // The font's encoding takes two bytes a sign, hence four hex digits: "A" becomes 0041.
  const hex = (text: string) => Array.from(text, (sign) => sign.charCodeAt(0).toString(16).padStart(4, '0')).join('')
  const page = [
    `BT /F 20 Tf 70 750 Td <${hex(title)}> Tj ET`,
    ...lines.map((line, place) => `BT /F 11 Tf 70 ${700 - place * 26} Td <${hex(line)}> Tj ET`),
  ].join('\n')
  // An object's number is its place in this list plus one, and references such as "6 0 R" rely on
  // that order.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 6 0 R /Resources << /Font << /F 4 0 R >> >> >>',
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [5 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >> /FontDescriptor 7 0 R /W [1 95 500] >>',
    `<< /Length ${page.length} >>\nstream\n${page}\nendstream`,
    '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 4 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
  ]
  let text = '%PDF-1.4\n'
  // The start is taken before the object is appended. Hex keeps the text ASCII, so its length
  // counts bytes, as the table of offsets needs.
  const places = objects.map((object, place) => {
    const start = text.length
    text += `${place + 1} 0 obj\n${object}\nendobj\n`
    return `${String(start).padStart(10, '0')} 00000 n \n`
  })
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`
  // The table is not part of the text yet, so the text's length is where the table begins.
  return `${text}${table}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${text.length}\n%%EOF`
}
