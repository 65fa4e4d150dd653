/*
 * Cuts rules that say several things at once into lines that each say one. The three functions
 * take one line each and give it back alone in a list when its marks don't fit. Pieces cut off
 * from the first lose the week or the frequency that was told once, so it is added to them again.
 */
import { cutLine, hasTag } from '../marks/MarkedLine.ts';
import { AIMS, type Mark, type Tag } from '../marks/tags.ts';
import { inWeek } from './partHeads.ts';
import type { PlanLine } from './Told.ts';

/** "Week 2 same as week 1, but 90 min on Sunday" is the same on all other days. */
export function partSame(line: PlanLine): PlanLine[] {
  const [week, same, ...others] = line.marks;
  if (!['rule', 'week'].includes(line.role)) return [line];
  // "Week 2", and below it "same as week 1 but Sunday 14 km"
  if (week?.tag === 'same' && same?.tag === 'day' && /week|semana/i.test(week.text) && hasTag(line, ...AIMS))
    return [cutLine(line, 0, week.end), { ...cutLine(line, week.end), role: 'day', isApart: false }];
  // From here the line needs a week, then "same", then a day somewhere behind. The first piece
  // ends with "same", and the second carries the exception under the same week.
  const isOfWeek = week?.tag === 'week' && same?.tag === 'same';
  if (!isOfWeek || !others.some(({ tag }) => tag === 'day')) return [line];
  return [
    { ...cutLine(line, 0, same.end), role: 'week' },
    { ...inWeek(cutLine(line, same.end), week.text), isApart: false },
  ];
}

const BETWEEN_CLAUSES = /[,;]|(?<!\p{L})(?:and|y|e)(?!\p{L})/iu;

/** "Week 3: add 15 min on Sunday, Wednesday 6x2 min and the long run goes up 10 min" names its days in front and behind. */
export function partClauses(line: PlanLine): PlanLine[] {
  const [week, ...others] = line.marks;
  if (week?.tag !== 'week' || !['rule', 'week'].includes(line.role)) return [line];
  const clauses: Mark[][] = [[]];
  // Marks belong to one clause until a comma, a semicolon or an "and" stands between two of them.
  // The first mark has an empty gap and so never opens a second clause.
  for (const [index, mark] of others.entries()) {
    const gap = line.text.slice(others[index - 1]?.end ?? mark.start, mark.start);
    if (BETWEEN_CLAUSES.test(gap)) clauses.push([]);
    clauses.at(-1)?.push(mark);
  }
  const placeOf = (clause: readonly Mark[]) => clause.findIndex(({ tag }) => tag === 'day');
  const has = (clause: readonly Mark[], ...tags: readonly Tag[]) =>
    clause.some(({ tag }) => tags.includes(tag));
  // A clause without a day must name both an exercise and a step to be understood alone. One with
  // a day needs a step or an aim.
  const areWhole = clauses.every((clause) =>
    placeOf(clause) < 0 ? has(clause, 'exercise') && has(clause, 'step') : has(clause, 'step', ...AIMS),
  );
  // The sign is 0 for a day in front, 1 for a day further behind and -1 for none. Clauses that all
  // have the same order leave the line whole.
  const areMixed = new Set(clauses.map((clause) => Math.sign(placeOf(clause)))).size > 1;
  // "Week 2: go up to 5 rounds, and run 35 min"
  const isOfAll = clauses.some((clause) => has(clause, 'step') && !has(clause, 'exercise', 'of', ...AIMS));
  // Without days, only two clauses are parted: a step meant for everything and an exercise with
  // its own aim.
  const areApart =
    isOfAll &&
    clauses.length === 2 &&
    clauses.some((clause) => has(clause, 'exercise') && has(clause, ...AIMS) && !has(clause, 'step'));
  if (!(has(others, 'day') ? areWhole && areMixed : areApart)) return [line];
  // The first piece starts at 0 and so keeps the week, and each piece ends where the next begins.
  const starts = clauses.map(([first], index) => (index > 0 ? (first?.start ?? 0) : 0));
  return starts.map((start, index) => {
    const clause = cutLine(line, start, starts[index + 1]);
    return index > 0 ? { ...inWeek(clause, week.text), isApart: false } : clause;
  });
}

/** "Every two weeks: 2 kg more in the backpack and 20 min more on Sunday" */
export function partSteps(line: PlanLine): PlanLine[] {
  const steps = line.marks.filter(({ tag }) => tag === 'step');
  // "Every two weeks" passes, but "4 weeks" with a digit does not.
  const isOften = ({ tag, text }: Mark) => tag === 'often' && !/\d\s*(?:weeks|semanas)/i.test(text);
  const often = line.marks.find(isOften);
  if (line.role !== 'rule' || steps.length < 2 || !often || !hasTag(line, 'day') || hasTag(line, 'week'))
    return [line];
  // The cut comes behind the last separator between two steps, here behind "and" in "backpack and
  // 20 min more". Where there is none, -1 keeps the whole line together.
  const starts = steps.map(({ start }, index) => {
    if (index === 0) return 0;
    const before = steps[index - 1]?.end ?? 0;
    const cut = /.*(?:[,;]|\s(?:and|y)(?=\s))/iu.exec(line.text.slice(before, start));
    return cut ? before + cut[0].length : -1;
  });
  if (starts.includes(-1)) return [line];
  return starts.map((start, index) => {
    const part = cutLine(line, start, starts[index + 1]);
    if (part.marks.some(isOften)) return part;
    // One space goes between the text and the added words, hence the 1 in both places.
    const behind = { ...often, start: part.text.length + 1, end: part.text.length + 1 + often.text.length };
    return { ...part, text: `${part.text} ${often.text}`, marks: [...part.marks, behind], isApart: false };
  });
}
