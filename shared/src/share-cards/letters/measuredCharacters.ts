const range = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => String.fromCharCode(from + index)).join('');

/** Whose widths are known for each font: what Western languages are written with. */
export const MEASURED_CHARACTERS = `${range(0x20, 0x7e)}${range(0xa0, 0xff)}ŒœŠšŽžŸ–—‘’“”•…′″−→`;

/** Widths are written in parts of the font's size. */
export const WIDTH_STEPS = 500;
