import { plain } from '@corvanta/shared/src/text/plain';
import { toWords } from './toWords.ts';

const toBag = (text: string): string[] =>
  toWords(text).map(({ text: word }) => (/\d/.test(word) ? '#' : plain(word).toLowerCase()));

/** What tells the role of each line of a plan. */
export function listLineFeatures(lines: readonly { text: string; isApart: boolean }[]): string[][] {
  const bags = lines.map(({ text }) => toBag(text));
  const shapeOf = (bag: readonly string[] = []) => {
    const first = bag.findIndex((word) => /[\p{L}#]/u.test(word));
    return `${bag[first] ?? ''}|${bag.filter((word) => word === '#').length > 2 ? 3 : bag.filter((word) => word === '#').length}`;
  };
  const hasDays =
    bags.filter((bag) =>
      /^(?:day|dia|mon|tue|wed|thu|fri|sat|sun|lunes|martes|miercoles|jueves|viernes|sabado|domingo)/.test(
        bag.find((word) => /\p{L}/u.test(word)) ?? '',
      ),
    ).length > 1;
  const hasWeeks =
    bags.filter((bag) => /^(?:week|wk|w$|semana|sem$|s$)/.test(bag.find((word) => /\p{L}/u.test(word)) ?? ''))
      .length > 1;
  return lines.map(({ text, isApart }, index) => {
    const bag = bags[index] ?? [];
    const words = bag.filter((word) => /[\p{L}#]/u.test(word));
    const numbers = bag.filter((word) => word === '#').length;
    const isNextApart = lines[index + 1]?.isApart ?? true;
    const length =
      words.length < 3 ? words.length : words.length < 6 ? 'short' : words.length < 12 ? 'long' : 'very';
    return [
      ...new Set(words.map((word) => `w${word}`)),
      ...words.slice(1).map((word, at) => `w2${words[at]}|${word}`),
      ...words.slice(2).map((word, at) => `w3${words[at]}|${words[at + 1]}|${word}`),
      `f${words[0]}`,
      `f2${words.slice(0, 2).join('|')}`,
      `l${words.at(-1)}`,
      `e${bag.at(-1)}`,
      `n${Math.min(numbers, 4)}`,
      `nl${Math.min(numbers, 2)}|${length}`,
      `ap${isApart}${isNextApart}`,
      `apl${isApart}${isNextApart}|${length}|${Math.min(numbers, 1)}`,
      `up${text === text.toUpperCase()}`,
      `x${/\dx\d/i.test(text.replaceAll(' ', ''))}`,
      `nx${shapeOf(bags[index + 1])}`,
      `pv${shapeOf(bags[index - 1])}`,
      `nxx${/\dx\d/i.test((lines[index + 1]?.text ?? '').replaceAll(' ', ''))}|${numbers > 0}`,
      `colon${text.trim().endsWith(':')}${numbers > 0}`,
      `pos${index === 0 ? 'first' : index === lines.length - 1 ? 'last' : 'mid'}${length}`,
      `g${hasDays}${hasWeeks}`,
      `gf${hasDays}${hasWeeks}|${words[0]}`,
      `gl${hasDays}${hasWeeks}|${length}|${Math.min(numbers, 1)}`,
      `bul${/^\s*[-•·*]\s/.test(text)}`,
    ];
  });
}
export const lookBackAtLines = (roles: readonly string[]): string[] => {
  const [last = '^', before = '^'] = [roles.at(-1), roles.at(-2)];
  const seen = new Set(roles);
  return [
    `t${last}`,
    `tt${before}|${last}`,
    `s${seen.has('work')}${seen.has('day')}${seen.has('week')}`,
    `sl${seen.has('work')}${seen.has('day')}${seen.has('week')}|${last}`,
  ];
};
