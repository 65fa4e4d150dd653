/*
 * Splits a work line whose load changes from a given week into the work as it starts and a rule
 * for later weeks. The first half is cut from the line, while the second is written anew from the
 * week, the step and the exercise name, since the name stands only in the first half.
 */
import { cutLine, hasTag, listTexts } from '../marks/MarkedLine.ts';
import type { Tag } from '../marks/tags.ts';
import { listNumbers } from '../values/numbers.ts';
import { writeLine } from './partByWeek.ts';
import type { PlanLine } from './Told.ts';

const FROM = /(?:^|\s)(?:from|desde|a\s+partir\s+de)\s+(?:la\s+)?$/iu;

/** "Squats 3x15, add 5 kg from week 3" is done in all weeks, and heavier in the later ones. */
export function partLater(line: PlanLine): PlanLine[] {
  const { role, text, marks } = line;
  const [week, ...others] = marks.filter(({ tag }) => tag === 'week');
  const step = marks.find(({ tag, end }) => tag === 'step' && end <= (week?.start ?? 0));
  const [name, ...names] = listTexts(line, 'exercise');
  const [first] = listNumbers(week?.text ?? '');
  const isLater =
    week && (FROM.test(text.slice(0, week.start)) || /^(?:from|desde|a\s+partir)/iu.test(week.text));
  // A second week or exercise would leave open what the step belongs to.
  if (role !== 'work' || !isLater || !step || !name || !first || others.length + names.length > 0)
    return [line];
  const parts: (readonly [Tag, string])[] = [
    ['week', `From week ${first} on`],
    ['step', step.text],
    ['exercise', name],
  ];
  // "Squats, add 5 kg from week 3" has no sets, reps or time before the step, so it stays whole.
  const now = cutLine(line, 0, step.start);
  return hasTag(now, 'sets', 'reps', 'time')
    ? [now, { ...writeLine(line, parts), role: 'rule', isApart: false }]
    : [line];
}
