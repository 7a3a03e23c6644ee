/*
 * Draws a portrait from a number. Skin, hair and cloth colours come from dice, while divisions and
 * remainders of the number settle the rest: the hair style, beard, glasses, helmet and ground.
 * Head and clothes lie in one group that is enlarged 1.17 times and moved so that x = 100 stays in
 * the middle. Its pieces are painted from back to front, so their order decides what covers what.
 */
import { dice, inTurn, picture, tone } from './svg'

const skins = ['#f9d7bd', '#f5cba9', '#efbd96', '#e3a97f', '#c98a62']
const hairs = ['#22242c', '#2e2520', '#3d2b22', '#5a3a28', '#1d2230']
const cloths = ['#2b3a67', '#e0652a', '#1c8f78', '#5a6b80', '#c9414c', '#3d7dd8', '#7a5bb0', '#e9a92b', '#31404f']
const grounds = ['#cfe4fb', '#ffdcc7', '#d2efe2', '#fbe6b3', '#e2dcf8', '#fbd5d8', '#d5e9ee', '#e6e9ef']

/** What lies behind the head, and what lies over the forehead. */
type Hair = [back: string, front: string]

const short: Hair[] = [
  ['', 'M62 88C55 46 88 34 112 40C140 42 145 66 138 89C135 78 132 71 127 66C106 72 88 68 77 60C70 67 66 77 62 88z'],
  ['', 'M63 84C58 48 82 41 100 41C118 41 142 48 137 84C134 72 129 66 122 63C108 59 92 59 78 63C71 66 66 72 63 84z'],
  [
    '',
    'M62 87C56 58 66 50 72 46C78 28 128 26 138 48C146 62 140 76 138 87C135 74 130 68 122 66C106 62 86 66 72 66C67 71 64 78 62 87z',
  ],
  [
    '',
    'M62 88C54 70 60 56 68 54C66 40 84 36 90 42C98 30 114 34 116 42C128 36 140 48 134 56C146 62 143 78 138 88C134 76 130 72 122 70C114 74 108 66 100 70C90 74 84 66 78 70C70 72 66 78 62 88z',
  ],
  [
    '',
    'M61 92C54 66 66 44 96 41C126 38 147 58 139 92C136 82 134 76 130 72C118 74 112 62 108 56C100 66 84 72 70 72C65 78 63 84 61 92z',
  ],
]
/**
 * Unlike the short styles, each of these has a back, which is painted before the neck and clothes
 * so that it falls behind the shoulders.
 */
const long: Hair[] = [
  [
    'M56 88C48 34 152 34 144 88C146 120 150 140 154 164H46C50 140 54 120 56 88z',
    'M63 96C58 58 82 46 100 46C118 46 142 58 137 96C134 76 118 64 102 52C84 64 68 76 63 96z',
  ],
  [
    'M54 88C48 34 152 34 146 88V118C146 136 54 136 54 118z',
    'M62 90C58 44 142 44 138 90C132 78 128 76 124 78C108 74 92 74 76 78C72 76 68 78 62 90z',
  ],
  [
    'M132 56C168 50 172 100 158 138C150 128 148 96 130 74z',
    'M62 90C56 46 88 38 108 42C140 44 143 70 138 90C134 74 124 66 116 58C100 68 74 66 62 90z',
  ],
  [
    'M78 36a22 20 0 1 1 44 0a22 20 0 1 1-44 0z',
    'M62 90C56 50 82 42 100 42C118 42 144 50 138 90C134 72 120 62 100 60C80 62 66 72 62 90z',
  ],
  [
    'M54 90C42 30 152 26 146 84C160 104 140 122 154 148C146 168 122 162 116 150H84C74 164 52 166 46 148C60 128 42 110 54 90z',
    'M62 96C54 56 84 40 112 44C142 48 144 72 138 96C136 80 126 68 118 56C104 72 76 72 62 96z',
  ],
]

/**
 * The lower edge at 204 lands near 227 once the group is enlarged, beyond the picture's 200, so it
 * does not show.
 */
const torso = 'M20 204C22 170 52 158 82 152L100 166L118 152C148 158 178 170 180 204z'

/**
 * Each outfit lays its details over the same torso. The last one turns this round: the torso is
 * white and the given colour goes on the two open sides.
 */
const clothes = (colour: string, dark: string): string[] => [
  `<path d="${torso}" fill="url(down ${colour} ${dark})"/><path d="M82 150L100 182L118 150L122 156L106 204H94L78 156z" fill="#fff"/>` +
    `<path d="M95 174h10l3 30H92z" fill="#c9414c"/><path d="M80 151L62 160L90 204H95zM120 151L138 160L110 204H105z" fill="${dark}"/>`,
  `<path d="${torso}" fill="url(down ${colour} ${dark})"/><path d="M80 150L100 170L88 184L70 158zM120 150L100 170L112 184L130 158z" fill="${tone(colour, 0.22)}"/>` +
    `<path d="M100 172v32" stroke="${dark}" stroke-width="3"/>`,
  `<path d="${torso}" fill="url(down ${colour} ${dark})"/><path d="M76 153Q100 184 124 153L118 150Q100 172 82 150z" fill="${tone(colour, 0.25)}"/>`,
  `<path d="${torso}" fill="url(down ${colour} ${dark})"/><path d="M42 163l10-4 6 45H46zM148 159l10 4-4 41H142z" fill="#f6e27a"/>` +
    `<path d="M82 150L100 170L118 150L126 157L100 180L74 157z" fill="${dark}"/><path d="M84 158L98 204M116 158L102 204" stroke="#fff" stroke-width="3"/>`,
  `<path d="${torso}" fill="url(down #ffffff #dfe6ee)"/><path d="M20 204C22 170 48 159 74 154L92 204zM180 204C178 170 152 159 126 154L108 204z" fill="url(down ${colour} ${dark})"/>`,
]

export function drawAvatar(number: number) {
  const random = dice(number)
  // Each call uses up one throw, so the order of the picks matters: a new pick before the others
  // would change the colours of existing portraits. The list must not be empty, and random must
  // stay below 1 for the ! to hold.
  const pick = <T>(from: T[]) => from[Math.floor(random() * from.length)]!
  const woman = number % 2 === 0
  const skin = pick(skins)
  const shade = tone(skin, -0.16)
  // Grey hair goes to odd multiples of 11, such as 11, 33 and 55. For these pick is not called, so
  // the cloth colour takes the throw that hair would have used.
  const hair = !woman && number % 11 === 0 ? '#9aa1ab' : pick(hairs)
  const colour = pick(cloths)
  const ground = inTurn(grounds, number)
  // Odd and even numbers use different lists, so halving makes each list advance by one: 1 and 3
  // give 0 and 1 among the short styles, 2 and 4 give 1 and 2 among the long.
  const [back, front] = inTurn(woman ? long : short, Math.floor(number / 2))
  // True for 4, 13, 22 and so on. It also moves the choice of clothes on by one, as +helmet counts
  // as 1: number 4 asks for outfit 13 instead of 12.
  const helmet = number % 9 === 4
  const face = 'M66 82C66 50 134 50 134 82V98C134 124 114 137 100 137C86 137 66 124 66 98z'
  // Holds for 3, 29 and 55, as the even ones between them drop out. The beard takes the hair's
  // colour, so that of 55 is grey.
  const beard = !woman && number % 13 === 3
  // The ears come before the face, which hides their inner halves. The front hair follows the face
  // and brows, the glasses lie over the hair, and the helmet goes on last to cover the top of it.
  // An empty back adds nothing, because && then yields the empty string itself.
  return picture(
    200,
    200,
    `<path d="M0 0h200v200H0z" fill="url(slant ${tone(ground, 0.35)} ${tone(ground, -0.06)})"/>` +
      '<g transform="translate(-17 -12)scale(1.17)">' +
      (back && `<path d="${back}" fill="url(down ${hair} ${tone(hair, -0.2)})"/>`) +
      `<path d="M84 118h32v34L100 168L84 152z" fill="${shade}"/>${inTurn(clothes(colour, tone(colour, -0.28)), number * 3 + +helmet)}` +
      `<circle cx="65" cy="95" r="8" fill="${shade}"/><circle cx="135" cy="95" r="8" fill="${shade}"/>` +
      `<path d="${face}" fill="url(slant ${tone(skin, 0.18)} ${skin}@60 ${shade})"/>` +
      (beard
        ? `<path d="M66 98C66 124 86 138 100 138C114 138 134 124 134 98C128 112 118 108 100 108C82 108 72 112 66 98z" fill="${hair}" opacity=".82"/>`
        : '') +
      `<g fill="#2a2c36"><ellipse cx="85" cy="95" rx="3.4" ry="4"/><ellipse cx="115" cy="95" rx="3.4" ry="4"/></g>` +
      `<path d="M77 85q8-5 15-1M108 84q8-4 15 1" fill="none" stroke="${tone(hair, 0.08)}" stroke-width="${woman ? 2.4 : 3.6}" stroke-linecap="round"/>` +
      `<path d="M100 97q4 8-2 9" fill="none" stroke="${tone(skin, -0.28)}" stroke-width="2.4" stroke-linecap="round"/>` +
      `<path d="M90 116q10 9 20 0q-10 3-20 0z" fill="${woman ? '#d2565b' : '#fff'}" stroke="${woman ? '#d2565b' : '#a8584a'}" stroke-width="2.2" stroke-linejoin="round"/>` +
      (woman
        ? '<g fill="#f08a80" opacity=".3"><circle cx="77" cy="107" r="7"/><circle cx="123" cy="107" r="7"/></g>'
        : '') +
      `<path d="${front}" fill="url(slant ${tone(hair, 0.22)} ${hair}@55)"/>` +
      (number % 5 === 1
        ? '<g fill="#fff" fill-opacity=".25" stroke="#2b3340" stroke-width="2.6"><rect x="73" y="86" width="24" height="19" rx="8"/>' +
          '<rect x="103" y="86" width="24" height="19" rx="8"/><path d="M97 93h6"/></g>'
        : '') +
      (helmet
        ? `<path d="M56 74C54 24 146 24 144 74z" fill="url(slant #fff3c4 ${number % 2 ? '#f3b51f' : '#e0652a'}@45)"/>` +
          `<path d="M50 72Q100 60 150 72Q154 80 148 82Q100 70 52 82Q46 80 50 72z" fill="${number % 2 ? '#d99a10' : '#bd4d18'}"/>` +
          '<path d="M92 36h16v30H92z" fill="#fff" fill-opacity=".35"/>'
        : '') +
      '</g>',
  )
}
