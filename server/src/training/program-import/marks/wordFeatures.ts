import { plain } from '@corvanta/shared/src/text/plain';
import type { Word } from './toWords.ts';

const LONG = 5;
/** How many words on each side help to tell what a number counts. */
const FAR = 8;

/** What a number may be by its size: nobody does 80 sets. */
const sizeOf = (number: number) =>
  number % 1
    ? 'part'
    : number < 2
      ? '1'
      : number <= 6
        ? 'few'
        : number <= 12
          ? 'some'
          : number <= 30
            ? 'many'
            : number < 100
              ? 'tens'
              : number < 1000
                ? 'hundreds'
                : 'thousands';

const SIGNS: Readonly<Record<string, string>> = {
  '–': '-',
  '—': '-',
  '−': '-',
  '’': "'",
  '′': "'",
  '”': '"',
  '“': '"',
  '″': '"',
  '×': 'x',
};

/** "12kg" as "#some kg", and other words in small letters. */
function toShape({ text }: Word): string {
  const [, numbers, unit = ''] = /^([\d.,:'’′/–-]*\d)(.*)$/u.exec(text) ?? [];
  if (numbers === undefined) return SIGNS[text] ?? plain(text).toLowerCase();
  const parts = numbers.split(/,\d+,/.test(numbers) ? ',' : /[-–/:'’′]/);
  const sign = /[:'’′]/.exec(numbers)
    ? ':'
    : (SIGNS[/[-–/]/.exec(numbers)?.[0] ?? ''] ?? /[-/]/.exec(numbers)?.[0] ?? '');
  const size = sizeOf(Number((parts[0] ?? '').replace(',', '.')));
  return `#${size}${sign}${parts.length > 2 ? parts.length : ''}${plain(SIGNS[unit] ?? unit).toLowerCase()}`;
}
const unitOf = (shape: string) =>
  /[^\d#:/-]{0,4}$/.exec(shape.replace(/^#(?:part|few|some|many|tens|hundreds|thousands|1)/, '#'))?.[0] ?? '';

/** What tells the tag of each word of a line. */
export function listWordFeatures(
  words: readonly Word[],
  role: string,
  isName: (word: string) => boolean,
): string[][] {
  const shapes = words.map(toShape);
  const at = (index: number) => shapes[index] ?? (index < 0 ? '^' : '$');
  const short = (index: number) => (at(index).startsWith('#') ? `#${unitOf(at(index))}` : at(index));
  const isLike = (index: number) =>
    /^\d+$/.test(words[index]?.text ?? '') && words[index]?.text === words[index + 1]?.text;
  /** "5 5 5" is a list, and "5 5 100" has sets. */
  const isLikeBoth = (index: number) =>
    [index - 2, index - 1, index].some((start) => isLike(start) && isLike(start + 1));
  const names = words.map(({ text }) => isName(text));
  const isTight = (index: number) => words[index]?.end === words[index + 1]?.start;
  return words.map((word, index) => {
    const own = at(index);
    const isNumber = own.startsWith('#');
    const [before, after] = [at(index - 1), at(index + 1)];
    const joined = `${isTight(index - 1) ? '_' : ' '}${isTight(index) ? '_' : ' '}`;
    const far = isNumber
      ? shapes
          .slice(Math.max(0, index - FAR), index + FAR)
          .filter((shape) => /^\p{L}/u.test(shape) && shape !== own)
      : [];
    return [
      `w${own}`,
      `u${short(index)}`,
      `j${isNumber ? '#' : own.length > 1 ? 'a' : own}${joined}`,
      `b${before}`,
      `a${after}`,
      `bs${short(index - 1)}|${short(index)}`,
      `as${short(index)}|${short(index + 1)}`,
      `b2${short(index - 2)}`,
      `a2${short(index + 2)}`,
      `b3${short(index - 3)}`,
      `a3${short(index + 3)}`,
      `bw${before}|${own}`,
      `wa${own}|${after}`,
      `ba${short(index - 1)}|${short(index + 1)}`,
      `bwa${short(index - 1)}|${short(index)}|${short(index + 1)}`,
      `b2b${short(index - 2)}|${short(index - 1)}|${short(index)}`,
      `aa2${short(index)}|${short(index + 1)}|${short(index + 2)}`,
      `r${role}`,
      `rw${role}|${short(index)}`,
      `n${names[index - 1]}${names[index]}${names[index + 1]}`,
      ...(isLikeBoth(index) ? ['alike'] : []),
      ...far.map((shape) => `f${shape}|${unitOf(own)}`),
      ...(own.length > LONG && !isNumber ? [`p${own.slice(0, 4)}`, `s${own.slice(-3)}`] : []),
      ...(index === 0 ? ['first', `first${role}`] : []),
      ...(index === words.length - 1 ? ['last', `last${role}`] : []),
      ...(/^\p{Lu}/u.test(word.text) ? [`up${names[index]}`] : []),
    ];
  });
}

export const lookBackAtWords = (tags: readonly string[]): string[] => {
  const [last = '^', before = '^'] = [tags.at(-1), tags.at(-2)];
  const seen = new Set(tags);
  const other = tags.findLast((tag) => tag !== '-' && tag !== last) ?? '^';
  return [
    `t${last}`,
    `tt${before}|${last}`,
    `x${seen.has('exercise')}${seen.has('sets')}${seen.has('reps')}`,
    `o${other}|${last}`,
    `h${seen.has('week')}${seen.has('day')}${seen.has('title')}|${last}`,
  ];
};
