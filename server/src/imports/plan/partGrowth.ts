import { cutLine } from '../marks/MarkedLine.ts';
import type { PlanLine } from './Told.ts';

const EACH_WEEK = /(?<!\p{L})(?:(?:each|every|per|a)\s+week|(?:cada|por|a\s+la)\s+semana|weekly)(?!\p{L})/iu;

const EXCEPT =
  /(?<!\p{L})(?:except|apart|but|until|from|for|in|excepto|salvo|menos|pero|hasta|desde|en)(?:\s+(?:from|for|in|en|the|la|las))*\W*$/iu;

/** "Add 5 kg each week, week 4: test" tells how all weeks grow, and then what one of them is like. */
export function partGrowth(line: PlanLine): PlanLine[] {
  const at = line.marks.findIndex(({ tag }) => tag === 'week');
  const before = line.marks.slice(0, Math.max(0, at));
  const from = line.marks[at]?.start ?? 0;
  const isGrowth =
    line.role === 'rule' &&
    before.some(({ tag, text }) => tag === 'often' && EACH_WEEK.test(text)) &&
    before.some(({ tag, text }) => tag === 'step' && /\d/.test(text));
  const growth = cutLine(line, 0, from);
  if (!isGrowth || EXCEPT.test(growth.text)) return [line];
  // "2 reps less each week (week 1: 10, week 2: 8)" explains itself.
  const isExplained = /\(\s*$/.test(growth.text) && /^[^()]*\)\W*$/.test(line.text.slice(from));
  return isExplained ? [growth] : [growth, { ...cutLine(line, from), isApart: false }];
}
