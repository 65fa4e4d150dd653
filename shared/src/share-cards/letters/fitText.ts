import { FONT_METRICS } from './fontMetrics.table.ts';
import { MEASURED_CHARACTERS, WIDTH_STEPS } from './measuredCharacters.ts';
import { VECTOR_ADVANCE, VECTOR_FACE } from './vectorLetters.ts';

/**
 * Texts on share cards measure themselves. The letters' widths are known beforehand, so a text breaks and shrinks in the
 * same way on every screen, in the saved picture and before anything is drawn.
 */

interface FaceMetrics {
  ascent: number;
  descent: number;
  capHeight: number;
  widths: ReadonlyMap<string, number>;
}

/** Of scripts whose letters are not measured, most are as wide as they are high. */
const UNKNOWN_WIDTH = 1;
/** The widest of the emoji fonts that devices have. */
const EMOJI_WIDTH = 1.3;
/** What belongs to the emoji before it: a tone of skin, its colours, or another figure that is drawn into it. */
const PART_OF_EMOJI = /\u200D\p{Extended_Pictographic}|[\uFE0F\u200D]|\p{Emoji_Modifier}/gu;
const EMOJI = /\p{Extended_Pictographic}/u;

/** How far an accent stands above capitals, and a comma or a tail hangs below the line, as parts of the size. */
const ACCENT = 0.25;
const TAIL = 0.12;
const CEDILLA = 0.31;
const VECTOR: FaceMetrics = { ascent: 1, descent: 0, capHeight: 1, widths: new Map() };
const USUAL: FaceMetrics = { ascent: 0.97, descent: 0.25, capHeight: 0.72, widths: new Map() };

const faces = new Map([[VECTOR_FACE, VECTOR]]);

export function metricsOf(family: string): FaceMetrics {
  const known = faces.get(family);
  if (known) return known;
  const row = FONT_METRICS[family];
  if (!row) return USUAL;
  const [ascent, descent, capHeight, steps] = row;
  const widths = new Map(
    Array.from(MEASURED_CHARACTERS).flatMap((character, index): [string, number][] => {
      const step = steps.slice(2 * index, 2 * index + 2);
      return step === '--' ? [] : [[character, Number.parseInt(step, 36) / WIDTH_STEPS]];
    }),
  );
  const face = { ascent, descent, capHeight, widths };
  faces.set(family, face);
  return face;
}

export interface TextFace {
  family: string;
  size: number;
  letterSpacing?: number | undefined;
}

/** How wide a text is in one line. */
export function textWidth(text: string, { family, size, letterSpacing = 0 }: TextFace): number {
  const { widths } = metricsOf(family);
  const otherWidth = family === VECTOR_FACE ? VECTOR_ADVANCE : UNKNOWN_WIDTH;
  let width = 0;
  // A space is as wide where no line may end.
  for (const character of text.replaceAll('\u00A0', ' ').replaceAll(PART_OF_EMOJI, '')) {
    const unknown = EMOJI.test(character) ? EMOJI_WIDTH : otherWidth;
    width += (widths.get(character) ?? unknown) * size + letterSpacing;
  }
  return width;
}

/** Whether a capital carries something above it. */
export const hasAccentedCapital = (text: string) => /\p{Lu}[\u0300-\u030C]/u.test(text.normalize('NFD'));

/** How far a line of capitals reaches beyond them, as parts of its size. */
export const reachOf = (line: string) => ({
  above: hasAccentedCapital(line) ? ACCENT : 0,
  below: /[ÇŞ]/u.test(line) ? CEDILLA : /[,;Q]/.test(line) ? TAIL : 0,
});

/** From line to line, as a part of the size: at least so much that accents touch nothing above them. */
export function lineHeightFor(text: string, family: string, lineHeight: number): number {
  const { above, below } = reachOf(text);
  return above > 0 ? Math.max(lineHeight, metricsOf(family).capHeight + above + below) : lineHeight;
}

interface Room {
  width: number;
  /** Without one, a text may be as high as its lines. */
  height?: number | undefined;
  maxLines?: number | undefined;
  /** From line to line, as a part of the size. */
  lineHeight?: number | undefined;
}

export interface FittedText {
  lines: string[];
  /** What the face's size and spacing are multiplied with: 1 where the text has room. */
  shrink: number;
}

/** Breaks a text where its letters can be largest, into lines of about one length. */
export function fitText(text: string, face: TextFace, room: Room): FittedText {
  const { width, height = Infinity, maxLines = 1, lineHeight = 1.1 } = room;
  const paragraphs = text.split('\n');
  const widthOf = (line: string) => textWidth(line, face);
  const capHeight = metricsOf(face.family).capHeight;
  let best: FittedText | undefined;
  const most = Math.max(paragraphs.length, maxLines);
  for (let count = paragraphs.length; count <= most; count++) {
    const lines = breakInto(paragraphs, count, widthOf);
    if (lines.length < count) break;
    const tallness = ((count - 1) * lineHeight + capHeight) * face.size;
    const shrink = Math.min(1, width / Math.max(...lines.map(widthOf), 1), height / tallness);
    if (!best || shrink > best.shrink + 0.001) best = { lines, shrink };
  }
  return best ?? { lines: [text], shrink: 1 };
}

const LEAST_SHRINK = 2 / 3;

/**
 * The names of a list, all in one size. Where the longest would become too small for the others, it is cut instead, and
 * ends in "…".
 */
export function fitNames<Face extends TextFace>(names: readonly string[], face: Face, width: number) {
  const longest = Math.max(...names.map((name) => textWidth(name, face)), 1);
  const shrink = Math.max(LEAST_SHRINK, Math.min(1, width / longest));
  const own = { ...face, size: face.size * shrink, letterSpacing: (face.letterSpacing ?? 0) * shrink };
  const cut = (name: string): string => {
    const letters = Array.from(name);
    while (letters.length > 1 && textWidth(`${letters.join('').trimEnd()}…`, own) > width) letters.pop();
    return `${letters.join('').trimEnd()}…`;
  };
  // Rounding must not cut the name that has set the size.
  return { face: own, names: names.map((name) => (textWidth(name, own) > width + 0.01 ? cut(name) : name)) };
}

/** The breaks with the shortest longest line. */
function breakInto(
  paragraphs: readonly string[],
  count: number,
  widthOf: (line: string) => number,
): string[] {
  let low = 0;
  let high = Math.max(...paragraphs.map(widthOf));
  let lines = [...paragraphs];
  if (count === paragraphs.length) return lines;
  // Twelve halvings find a width to less than a thousandth.
  for (let round = 0; round < 12; round++) {
    const limit = (low + high) / 2;
    const broken = paragraphs.flatMap((paragraph) => wrap(paragraph, limit, widthOf));
    if (broken.length > count || broken.some((line) => widthOf(line) > limit)) low = limit;
    else {
      high = limit;
      lines = broken;
    }
  }
  return lines;
}

/** Fills line after line. A word that is too long stands alone. */
export function wrap(text: string, limit: number, widthOf: (line: string) => number): string[] {
  const lines: string[] = [];
  for (const word of text.split(' ')) {
    const last = lines.at(-1);
    const longer = last === undefined ? word : `${last} ${word}`;
    if (last !== undefined && widthOf(longer) <= limit) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  return lines;
}

/** The text in so many lines of about one length, or fewer where it lacks words. */
export const breakLines = (text: string, count: number, face: TextFace): string[] =>
  breakInto([text], count, (line) => textWidth(line, face));
