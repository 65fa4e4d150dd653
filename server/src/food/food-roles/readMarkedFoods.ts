import { readFileSync } from 'node:fs';

/** What somebody says of a food, and the sign that marks it in the examples. */
const SIGNS = { '+': 'wished', '-': 'never', '~': 'notNow', '?': 'mentioned' } as const;
type Marked = (typeof SIGNS)[keyof typeof SIGNS];
/** What sounds like a food may be something else. */
export type FoodRole = Marked | 'none';

export interface MarkedText {
  text: string;
  marks: readonly { role: Marked; start: number; end: number }[];
}

const MARK = /\{([-+~?])([^{}]+)\}/g;

/** "No {-eggs}" */
export function readMarked(line: string): MarkedText {
  const marks: { role: Marked; start: number; end: number }[] = [];
  let text = '';
  let at = 0;
  for (const { 0: all, 1: sign = '', 2: name = '', index } of line.matchAll(MARK)) {
    text += line.slice(at, index);
    marks.push({
      role: SIGNS[sign as keyof typeof SIGNS],
      start: text.length,
      end: text.length + name.length,
    });
    text += name;
    at = index + all.length;
  }
  return { text: text + line.slice(at), marks };
}

/** What people type who wish for meals. */
export const readMarkedFoods = (): MarkedText[] =>
  readFileSync(new URL('examples.txt', import.meta.url), 'utf8')
    .split('\n')
    .filter(Boolean)
    .map(readMarked);
