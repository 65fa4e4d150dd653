/** The assistant's figure, on a square of 120. */

export const INK = '#151515';
const BAND = '#FFBF00';

const eyes = (y = 50) => `<circle cx="23" cy="${y}" r="2"/><circle cx="41" cy="${y}" r="2"/>`;

const FACES = {
  awake: `${eyes()}<path d="M25 61Q32 67 39 61"/>`,
  calm: '<path d="M18 49Q23 54 28 49M36 49Q41 54 46 49M25 60Q32 66 39 60"/>',
  cold: `${eyes(48)}<path d="M24 61l4-3 4 3 4-3 4 3"/>`,
  brave: '<path d="M19 45l8 5-8 4M45 45l-8 5 8 4M26 62h12"/>',
  glad: `<path d="M18 50Q23 45 28 50M36 50Q41 45 46 50"/><path d="M23 59Q32 72 41 59Z" fill="${INK}"/>`,
  amazed: `${eyes(47)}<circle cx="32" cy="63" r="4.5" fill="${INK}"/>`,
  wondering: '<circle cx="25" cy="46" r="2"/><circle cx="43" cy="46" r="2"/><path d="M29 62H37M18 40l8-2"/>',
  dizzy: '<path d="M19 45l8 8M27 45l-8 8M37 45l8 8M45 45l-8 8M25 63q3.5-4 7 0t7 0"/>',
  asleep: '<path d="M18 49H28M36 49H46M28 62H36"/>',
  winking: '<circle cx="23" cy="50" r="2"/><path d="M36 50H46M25 60Q32 68 39 60"/>',
  busy: '<path d="M20 52H26M38 52H44M28 62Q32 64 36 62"/>',
};

export interface Pose {
  face: keyof typeof FACES;
  cheeks?: string;
  /** Where it stands: the left upper corner of a figure 64 wide and 78 high. */
  at: readonly [x: number, y: number];
  turn?: number;
  /** The colour of the band around its head. */
  band?: string;
}

export const line = (d: string, colour = INK, width = 5) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** An arm or a leg: white with a dark edge, as the body is. */
export const limb = (d: string) => line(d, INK, 12) + line(d, '#FFFFFF', 5);

export const ziv = ({ face, cheeks, at: [x, y], turn = 0, band = BAND }: Pose) =>
  `<g transform="translate(${x} ${y}) rotate(${turn} 32 39)">` +
  `<rect x="3" y="3" width="58" height="72" rx="21" fill="#FFFFFF" stroke="${INK}" stroke-width="6"/>` +
  `<path d="M6 20H58V34H6Z" fill="${band}"/>${line('M4 20H60M4 34H60', INK, 5)}` +
  (cheeks
    ? `<circle cx="15" cy="58" r="5" fill="${cheeks}"/><circle cx="49" cy="58" r="5" fill="${cheeks}"/>`
    : '') +
  `<g fill="none" stroke="${INK}" stroke-width="4.5" stroke-linecap="round" stroke-linejoin="round">${FACES[face]}</g></g>`;

export const toSvg = (scene: string, pixels: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120" width="${pixels}" height="${pixels}">${scene}</svg>\n`;
