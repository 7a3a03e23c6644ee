/*
 * Draws the square category signs, one per number, each built from a few flat shapes in shades of
 * a single base colour. The table holds that colour and a function returning bare SVG shapes, and
 * none of these functions works out a shade itself. drawCategory picks the entry, derives three
 * shades with tone, lays a pale rounded ground beneath the shapes and hands everything to picture.
 * Callers know an icon only by its place in the table, so the order is part of the contract:
 * inserting or moving an entry changes what the existing numbers show, while one added at the end
 * leaves 1 to 20 alone.
 */
import { inTurn, picture, tone } from './svg'

/**
 * A drawer returns markup without an svg element around it and must draw in the 200 by 200 square
 * that drawCategory opens. The three colours arrive by position, which the drawers shorten to a, b
 * and c. A drawer may take fewer of them, as the one for 色母助剂 does with two, and may add fixed
 * colours of its own, mostly white for windows and holes. Shapes written later cover earlier ones,
 * so the order inside a string matters: the holes of 管材 must follow their discs.
 */
type Icon = [name: string, colour: string, draw: (main: string, dark: string, pale: string) => string]

/** Few and large shapes, since the shop shows them 44 pixels wide. */
const icons: Icon[] = [
  [
    '注塑机',
    '#f0712c',
    (a, b, c) =>
      `<path d="M36 112h128v34H36z" fill="${b}"/><path d="M42 62h62v50H42z" fill="${a}"/><path d="M52 72h42v28H52z" fill="#fff"/>` +
      `<path d="M104 84h32v14h-32z" fill="${c}"/><path d="M122 46h36l-10 22v16h-16V68z" fill="${a}"/>` +
      `<path d="M128 84h32v28h-32z" fill="${b}"/>`,
  ],
  [
    '挤出机',
    '#2f7de1',
    (a, b, c) =>
      `<path d="M30 96l18-10h66v26H48l-18-8z" fill="${a}"/><path d="M60 82h10v34H60zM80 82h10v34H80z" fill="${c}"/>` +
      `<path d="M112 76h50v42h-50z" fill="${b}"/><path d="M112 44h42l-12 22v10h-18V66z" fill="${a}"/>` +
      `<path d="M44 124h118v14H44zM56 138h12v14H56zM138 138h12v14h-12z" fill="${b}"/>`,
  ],
  [
    '吹塑机',
    '#12a0a8',
    (a, b, c) =>
      `<path d="M36 58h38v88H36zM126 58h38v88h-38z" fill="${b}"/><path d="M90 42h20v20q14 6 14 22v62H76V84q0-16 14-22z" fill="${a}"/>` +
      `<path d="M84 92h32v26H84z" fill="${c}"/>`,
  ],
  [
    '辅机',
    '#7c5ce0',
    (a, b, c) =>
      `<path d="M56 60h88v42l-32 34H88l-32-34z" fill="${a}"/><ellipse cx="100" cy="60" rx="44" ry="15" fill="${b}"/>` +
      `<path d="M74 84h18v24H74z" fill="${c}"/><path d="M88 136h24v20H88z" fill="${b}"/>`,
  ],
  [
    '机械手',
    '#1c9a6c',
    (a, b, c) =>
      `<path d="M48 140h60v16H48z" fill="${b}"/><path d="M70 136L62 88l46-36 34 30" fill="none" stroke="${a}" stroke-width="19" stroke-linejoin="round" stroke-linecap="round"/>` +
      `<circle cx="62" cy="88" r="9" fill="${c}"/><circle cx="108" cy="52" r="9" fill="${c}"/>` +
      `<path d="M142 86l-16 18v14M142 86l16 18v14" fill="none" stroke="${b}" stroke-width="10" stroke-linecap="round"/>`,
  ],
  [
    '模具',
    '#5a6f8c',
    (a, b, c) =>
      `<path d="M38 50h50v100H38z" fill="${a}"/><path d="M112 50h50v100h-50z" fill="${b}"/><path d="M88 64h24v12H88zM88 124h24v12H88z" fill="${c}"/>` +
      '<path d="M64 82h24v36H64zM112 82h24v36h-24z" fill="#fff"/>',
  ],
  [
    '热流道',
    '#e0553a',
    (a, b, c) =>
      `<path d="M38 52h124v30H38z" fill="${b}"/><path d="M50 62h100v9H50z" fill="${c}"/><path d="M48 82h24v44l-12 24-12-24zM88 82h24v44l-12 24-12-24zM128 82h24v44l-12 24-12-24z" fill="${a}"/>`,
  ],
  [
    '螺杆料筒',
    '#c68a1c',
    (a, b, c) =>
      `<g transform="rotate(-35 100 100)"><path d="M34 90h132v20H34z" fill="${c}"/><path d="M48 72h14l10 56H58zM76 72h14l10 56H86zM104 72h14l10 56h-14z" fill="${a}"/>` +
      `<path d="M136 78h34v44h-34z" fill="${b}"/></g>`,
  ],
  [
    '通用塑料',
    '#2f8fe0',
    (a, b, c) =>
      `<path d="M56 46q44 10 88 0l6 12q-8 46 2 92-52 12-104 0 10-46 2-92z" fill="${a}"/><path d="M52 84q48 8 96 0v36q-48 8-96 0z" fill="#fff"/>` +
      `<g fill="${b}"><circle cx="80" cy="104" r="9"/><circle cx="103" cy="106" r="9"/><circle cx="126" cy="104" r="9"/>` +
      `</g><path d="M62 60q38 8 76 0" stroke="${c}" stroke-width="6" fill="none"/>`,
  ],
  [
    '工程塑料',
    '#4b59c9',
    (a, b, c) =>
      `<path d="M100 40l30 17v34l-30 17-30-17V57z" fill="${a}"/><path d="M68 96l30 17v34l-30 17-30-17v-34z" fill="${b}"/>` +
      `<path d="M132 96l30 17v34l-30 17-30-17v-34z" fill="${c}"/>`,
  ],
  [
    '色母助剂',
    '#e0457a',
    (a, b) =>
      `<path d="M100 38q36 42 36 66a36 36 0 0 1-72 0q0-24 36-66z" fill="${a}"/><circle cx="62" cy="134" r="22" fill="#f6b73c"/>` +
      `<circle cx="138" cy="134" r="22" fill="#3b8de8"/><circle cx="100" cy="146" r="20" fill="${b}"/>`,
  ],
  [
    '薄膜',
    '#1fa3c4',
    (a, b, c) =>
      `<path d="M60 50h90v58H60z" fill="${a}"/><ellipse cx="150" cy="79" rx="14" ry="29" fill="${b}"/>` +
      `<ellipse cx="150" cy="79" rx="5" ry="11" fill="#fff"/><ellipse cx="60" cy="79" rx="14" ry="29" fill="${a}"/>` +
      `<path d="M46 80h90v52q-16 18-42 12t-48 8z" fill="${c}" opacity=".85"/>`,
  ],
  [
    '管材',
    '#e8842a',
    (a, b, c) =>
      [
        [100, 68],
        [70, 120],
        [130, 120],
      ]
        .map(
          ([x, y], i) =>
            `<circle cx="${x}" cy="${y}" r="29" fill="${[a, b, c][i]}"/><circle cx="${x}" cy="${y}" r="15" fill="#fff"/>`,
        )
        .join(''),
  ],
  [
    '板材',
    '#2a9d74',
    (a, b, c) =>
      `<path d="M100 104l64 26-64 28-64-28z" fill="${b}"/><path d="M100 74l64 26-64 28-64-28z" fill="${c}"/>` +
      `<path d="M100 42l64 27-64 28-64-28z" fill="${a}"/>`,
  ],
  [
    '包装瓶罐',
    '#3d8ae0',
    (a, b, c) =>
      `<path d="M66 42h24v12H66z" fill="${b}"/><path d="M68 56h20v10q14 8 14 26v62H54V92q0-18 14-26z" fill="${a}"/>` +
      `<path d="M54 96h48v28H54z" fill="#fff"/><path d="M112 84h42v12h-42z" fill="${b}"/><path d="M114 98h38v56h-38z" fill="${c}"/>`,
  ],
  [
    '日用塑料',
    '#ef6a4c',
    (a, b, c) =>
      `<path d="M50 76h100l-12 78H62z" fill="${a}"/><path d="M44 66h112v16H44z" fill="${b}"/>` +
      `<path d="M56 66a44 40 0 0 1 88 0" fill="none" stroke="${c}" stroke-width="9"/><path d="M78 98l4 40M122 98l-4 40" stroke="#fff" stroke-width="8" stroke-linecap="round"/>`,
  ],
  [
    '电机电气',
    '#f0a51c',
    (a, b) =>
      `<rect x="42" y="42" width="116" height="116" rx="26" fill="${a}"/><path d="M110 54L70 108h26l-8 40 44-58h-28z" fill="#fff"/>` +
      `<path d="M42 132h116a26 26 0 0 1-26 26H68a26 26 0 0 1-26-26z" fill="${b}" opacity=".45"/>`,
  ],
  [
    '轴承五金',
    '#6a7c93',
    (a, b, c) =>
      `<circle cx="100" cy="100" r="60" fill="${a}"/><circle cx="100" cy="100" r="46" fill="#fff"/>` +
      `<g fill="${b}">${[0, 60, 120, 180, 240, 300].map((turn) => `<circle cx="100" cy="65" r="11" transform="rotate(${turn} 100 100)"/>`).join('')}` +
      `</g><circle cx="100" cy="100" r="23" fill="${c}"/><circle cx="100" cy="100" r="11" fill="#fff"/>`,
  ],
  [
    '再生环保',
    '#3fa34d',
    (a, b, c) =>
      `<path d="M50 140C30 76 84 40 158 44C162 112 124 160 70 146z" fill="${a}"/><path d="M158 44C162 112 124 160 70 146z" fill="${b}"/>` +
      `<path d="M44 160Q70 106 128 76" fill="none" stroke="${c}" stroke-width="10" stroke-linecap="round"/>`,
  ],
  [
    '展会服务',
    '#d84a5a',
    (a, b, c) =>
      `<path d="M40 92h120v62H40z" fill="${c}"/><path d="M84 112h32v42H84z" fill="${b}"/><path d="M46 48h108l14 40q-8 16-24 12-10 8-22 0-12 8-22 0-12 8-22 0-12 8-22 0-16 4-24-12z" fill="${a}"/>` +
      '<path d="M82 48h16l-6 54q-8 3-14-2zM118 48h16l12 52q-8 4-14 0z" fill="#fff" fill-opacity=".55"/>',
  ],
]

/**
 * The result depends on the number alone, so the same number gives the same sign each time. Every
 * shade comes from the one colour in the entry, which means that recolouring an icon takes a
 * single edit in the table, apart from the fixed colours written into its shapes.
 */
export function drawCategory(number: number) {
  // Numbers start at 1 and the table at 0, hence the minus one: 1 gives index 0, the injection
  // machine in #f0712c, and 20 gives index 19, the last entry. Number 21 asks for index 20, one
  // past the end, where inTurn starts again from the first icon. With a plain index that would be
  // undefined, and taking it apart would throw.
  const [, colour, draw] = inTurn(icons, number - 1)
  // Positive amounts make a colour lighter and negative ones darker. The main shade is a gradient
  // that starts a quarter lighter and ends in the base colour, while the other two are flat. A
  // browser can't resolve url(slant …) by itself, so text that holds it has to go through picture.
  // For the same reason a drawer can put the main shade only where SVG takes a paint, in fill or
  // stroke; 机械手 uses it as the stroke of its arm.
  const [main, dark, pale] = [`url(slant ${tone(colour, 0.25)} ${colour})`, tone(colour, -0.18), tone(colour, 0.5)]
  // The ground comes first because SVG paints in document order; after the shapes it would hide
  // them. Its two tones, 0.9 and 0.76, are both paler than the 0.5 of the pale shade, so even the
  // lightest parts of an icon stand out from it.
  return picture(
    200,
    200,
    `<rect width="200" height="200" rx="58" fill="url(slant ${tone(colour, 0.9)} ${tone(colour, 0.76)})"/>${draw(main, dark, pale)}`,
  )
}
