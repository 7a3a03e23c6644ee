/*
 * Builds small pieces of SVG markup that callers join into a larger drawing or hand to a box as
 * its side. The functions keep no state: each turns a position and a size, in the units of the
 * side it lies on, into a string.
 */
import { escape, round, tone } from './svg'

/* Flat art for the sides of boxes: windows, doors, screens and plates. */

export const pane = (x: number, y: number, width: number, height: number) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="4" fill="url(slant #2c3f57 #8fb0cc@42 #5a7c9c@55 #26374d)" stroke="#1c2a3c" stroke-width="2"/>`

/**
 * The curve starts at 12% of the width and ends at 86%, climbing from 72% of the height to 20%; a
 * straight line runs below it at 88%.
 */
export const screen = (x: number, y: number, width: number, height: number) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="2" fill="url(slant #56d0ff #1261c9)"/>` +
  `<path d="M${x + width * 0.12} ${round(y + height * 0.72)}l${round(width * 0.2)} ${round(-height * 0.3)} ${round(width * 0.18)} ${round(height * 0.14)} ${round(width * 0.36)} ${round(-height * 0.36)}M${x + width * 0.12} ${round(y + height * 0.88)}h${round(width * 0.7)}" fill="none" stroke="#fff" stroke-width="${round(width * 0.05)}"/>`

/**
 * Draws as many lines as whole gaps fit: a height of 30 with a gap of 6 gives five, at 0 to 24. A
 * height below one gap gives an empty path, and the gap must be above zero.
 */
export const vents = (x: number, y: number, width: number, height: number, gap = 7) =>
  `<path d="${Array.from({ length: Math.floor(height / gap) }, (_, i) => `M${x} ${y + i * gap}h${width}`).join('')}" stroke="#10183a" stroke-opacity=".38" stroke-width="${round(gap * 0.4)}"/>`

export const door = (x: number, y: number, width: number, height: number) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="2" fill="#fff" fill-opacity=".1" stroke="#10183a" stroke-opacity=".3" stroke-width="1.5"/>` +
  `<path d="M${x + width - 7} ${round(y + height * 0.42)}v${round(height * 0.2)}" stroke="#39424f" stroke-width="3" stroke-linecap="round"/>`

/**
 * Takes no x: the band starts at the left edge, so width should be that of the whole side.
 */
export const stripe = (y: number, width: number, height: number, colour: string) =>
  `<path d="M0 ${y}h${width}v${height}h-${width}z" fill="url(across ${tone(colour, 0.12)} ${colour})"/>`

export const plate = (text: string, x: number, y: number, size: number, colour = '#fff') =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="700" fill="${colour}">${escape(text)}</text>`

/**
 * The radius is 0.3 of the gap, which leaves 0.4 of it free between neighbours.
 */
export const lamps = (x: number, y: number, gap: number, ...colours: string[]) =>
  colours
    .map((colour, i) => `<circle cx="${x + i * gap}" cy="${y}" r="${round(gap * 0.3)}" fill="${colour}"/>`)
    .join('')

/** A round pressure or temperature dial. */
export const dial = (x: number, y: number, radius: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="#fff" stroke="#39424f" stroke-width="${round(radius * 0.25)}"/>` +
  `<path d="M${x} ${y}l${round(radius * 0.5)} ${round(-radius * 0.45)}" stroke="#e5392f" stroke-width="${round(radius * 0.18)}"/>`
