import { withoutAccents } from '../../text/withoutAccents.ts';

const STEM_LENGTH = 5;

/** The beginnings of a text's words, and each two that stand side by side or at an end. All numbers are one. */
export function toCareFeatures(text: string): string[] {
  const words =
    withoutAccents(text.toLowerCase())
      .replace(/['’]/g, '')
      .match(/[a-z]+|\d+/g) ?? [];
  const stems = words.map((word) => (/\d/.test(word) ? '#' : word.slice(0, STEM_LENGTH)));
  const pairs = [...stems, '$'].map((stem, place) => `${stems[place - 1] ?? '^'} ${stem}`);
  return [...new Set([...stems, ...pairs])];
}
