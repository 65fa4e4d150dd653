/*
 * Splits a rule with a step from the one week it excepts. EXCEPT finds that week, cutLine takes
 * the text on either side of it, and the text behind becomes a line of role 'week', led by the
 * exercise the rule names, if there is one. Without a step before the exception or an aim behind
 * it, the line comes back whole.
 */
import { cutLine, joinLines } from '../marks/MarkedLine.ts';
import { AIMS } from '../marks/tags.ts';
import { inWeek } from './partHeads.ts';
import type { PlanLine } from './Told.ts';

const EXCEPT =
  /[,;(]?\s*(?:apart\s+from|except(?:\s+for)?|but\s+not|salvo|excepto|menos)\s+(?:(?:in|on|en)\s+)?((?:the\s+|la\s+)?(?:week|semana)\s+\d+|(?:the\s+)?last\s+week|la\s+[uú]ltima\s+semana)/iu;

/** "When it's back to 8k" */
const AMOUNT = /(?<![\d.,x])\d+(?:[.,]\d+)?\s*(?:km?|mi(?:les?)?|min(?:ut[eo]s)?|h(?:ours?)?)(?=\W*$)/iu;

/** "Add 1 km to the long run every week, except week 4, when it's back to 8 km" tells week 4 of its own. */
export function partExceptions(line: PlanLine): PlanLine[] {
  const found = line.role === 'rule' ? EXCEPT.exec(line.text) : null;
  if (!found || !line.marks.some(({ tag, start }) => tag === 'step' && start < found.index)) return [line];
  const [all, week = ''] = found;
  const before = cutLine(line, 0, found.index);
  const behind = cutLine(line, found.index + all.length);
  const [amount = ''] = AMOUNT.exec(behind.text) ?? [];
  // AMOUNT matches only at the end of the text, so the last place where it occurs is the match
  // itself.
  const start = behind.text.lastIndexOf(amount);
  // A closing "8 km" becomes one distance mark, and steps or marks reaching into it are dropped.
  const told = [
    ...behind.marks.filter(({ end, tag }) => !amount || (end <= start && tag !== 'step')),
    ...(amount
      ? [
          {
            tag: /min|['h]/i.test(amount) ? 'time' : 'distance',
            text: amount,
            start,
            end: start + amount.length,
          } as const,
        ]
      : []),
  ];
  if (!told.some(({ tag }) => AIMS.includes(tag))) return [line];
  const name = before.marks.find(({ tag }) => tag === 'exercise');
  const said = { ...behind, marks: told };
  const named = name ? joinLines(cutLine(line, name.start, name.end), said) : said;
  return [before, { ...inWeek(named, week), role: 'week', isApart: false }];
}
