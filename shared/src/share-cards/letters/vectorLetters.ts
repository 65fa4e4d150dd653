/** The face in which vector screens write: its letters are lines, not shapes. */
export const VECTOR_FACE = 'CV-Vector';

/**
 * Each letter in a box 4 wide and 6 high. Two digits are a point, x before y, between which the beam draws; a bar lifts
 * it.
 */
const LETTERS: Readonly<Record<string, string>> = {
  A: '06 02 20 42 46|04 44',
  B: '03 33 42 41 30 00 06 36 45 44 33',
  C: '40 00 06 46',
  D: '00 20 42 44 26 06 00',
  E: '40 00 06 46|03 33',
  F: '40 00 06|03 33',
  G: '42 40 00 06 46 44 24',
  H: '00 06|40 46|03 43',
  I: '00 40|06 46|20 26',
  J: '40 46 26 04',
  K: '00 06|40 03 46',
  L: '00 06 46',
  M: '06 00 22 40 46',
  N: '06 00 46 40',
  O: '00 40 46 06 00',
  P: '06 00 40 43 03',
  Q: '00 40 44 26 06 00|24 46',
  R: '06 00 40 43 03|13 46',
  S: '40 00 03 43 46 06',
  T: '00 40|20 26',
  U: '00 06 46 40',
  V: '00 26 40',
  W: '00 06 24 46 40',
  X: '00 46|40 06',
  Y: '00 22 40|22 26',
  Z: '00 40 06 46',
  0: '00 40 46 06 00|06 40',
  1: '11 20 26|16 36',
  2: '00 40 43 03 06 46',
  3: '00 40 46 06|03 43',
  4: '00 03 43|40 46',
  5: '40 00 03 43 46 06',
  6: '40 00 06 46 43 03',
  7: '00 40 46',
  8: '00 40 46 06 00|03 43',
  9: '46 40 00 03 43',
  ' ': '',
  '.': '26 26',
  ',': '25 17',
  ':': '22 22|25 25',
  '-': '13 33',
  '–': '03 43',
  '+': '13 33|22 24',
  '/': '06 40',
  "'": '20 21',
  '’': '20 21',
  '"': '10 11|30 31',
  '!': '20 24|26 26',
  '¡': '20 20|22 26',
  '?': '00 40 42 23 24|26 26',
  '¿': '20 20|22 23 04 06 46',
  '&': '46 12 20 32 05 16 44',
  '%': '06 40|00 11|35 46',
  '(': '30 11 15 36',
  ')': '10 31 35 16',
  '#': '11 15|31 35|02 42|04 44',
  '×': '12 34|32 14',
  '·': '23 23',
};

/** What a letter carries, by its combining character: without its tilde, a Spanish year is something else. */
const ABOVE: Readonly<Record<string, string>> = {
  '\u0300': '21 10',
  '\u0301': '21 30',
  '\u0302': '11 20 31',
  '\u0303': '01 10 31 40',
  '\u0308': '11 11|31 31',
  '\u030A': '10 30 31 11 10',
  '\u030C': '10 21 30',
};
const CEDILLA = '20 21 11';

const WIDTH = 4;
const HEIGHT = 6;
const GAP = 1.7;
/** What a letter takes, as a part of the face's size, which is the height of its capitals. */
export const VECTOR_ADVANCE = (WIDTH + GAP) / HEIGHT;

/** From the top of what stands above a letter to the letter. */
const RAISED = 1.6;

/** Capitals, each with what it carries. */
const toBeam = (text: string) =>
  text
    .toUpperCase()
    .normalize('NFD')
    .match(/\P{M}\p{M}*/gu) ?? [];

/** Whether it has all of a text's letters. */
export const hasVectorLetters = (text: string): boolean =>
  toBeam(text).every(([letter = '']) => Object.hasOwn(LETTERS, letter));

/** A line of text as the `d` of a path, with capitals of this height. */
export function vectorTextPath(text: string, size: number, letterSpacing = 0): string {
  const unit = size / HEIGHT;
  return toBeam(text)
    .map(([letter = '', ...marks], index) => {
      const left = index * (VECTOR_ADVANCE * size + letterSpacing);
      const draw = (strokes: string, top: number) =>
        strokes
          .split('|')
          .filter(Boolean)
          .map((stroke) => {
            const points = stroke
              .split(' ')
              .map(
                ([x, y]) =>
                  `${(left + Number(x) * unit).toFixed(1)} ${((top + Number(y)) * unit).toFixed(1)}`,
              );
            return `M${points.join('L')}`;
          })
          .join('');
      const carried = marks.map((mark) =>
        mark === '\u0327' ? draw(CEDILLA, HEIGHT) : draw(ABOVE[mark] ?? '', -RAISED),
      );
      return [draw(LETTERS[letter] ?? '', 0), ...carried].join('');
    })
    .join('');
}
