/*
 * Gives an easier week at the end of a line, such as "then deload", its own week line with a
 * number. Where two or more weeks are named, it follows the last of them. Where none is,
 * partWeeksBefore counts on from a length such as "6 weeks" or from the efforts listed before it.
 * A line that doesn't fit is handed back whole.
 */
import { cutLine } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { listNumbers } from '../../values/numbers.ts';
import type { PlanLine } from '../Told.ts';
import { withHead } from './withHead.ts';

const THEN = /[,;]?\s*(?:and\s+|y\s+)?(?:then|luego|despu[eé]s)\s+(?:(?:we|you|an?|una?)\s+)?$/iu;

/** A week that is called easier than those before it. */
const EASIER_WEEK =
  /de-?load|unload|descarga|(?<!\p{L})(?:light|easy|easier|lighter|recovery|rest)\s+(?:one|week)|week\s+off|semana\s+(?:m[aá]s\s+)?(?:suave|ligera|f[aá]cil|de\s+(?:descanso|recuperaci[oó]n))/iu;
const WEEK_OFF = /(?<!\p{L})rest\s+week|week\s+off|semana\s+de\s+descanso/iu;

/** "RPE 7 in week 1, 8 in week 2, then deload" has a third week. */
export function partLastWeek(line: PlanLine): PlanLine[] {
  const weeks = line.marks.filter(({ tag }) => tag === 'week');
  const last = weeks.at(-1);
  const [number] = listNumbers(last?.text ?? '').slice(-1);
  const step = line.marks.find(
    ({ tag, text, start }) => tag === 'step' && start > (last?.start ?? 0) && EASIER_WEEK.test(text),
  );
  // The pattern is tied to the end of the slice, so "then" must stand right before the step.
  // Cutting at its index keeps ", then" out of both parts.
  const gap = THEN.exec(line.text.slice(0, step?.start));
  if (!['rule', 'week'].includes(line.role) || !step || !gap) return [line];
  if (weeks.length === 0) return partWeeksBefore(line, step, gap.index);
  // A single named week isn't enough to tell a series.
  if (weeks.length < 2 || !number) return [line];
  return [
    cutLine(line, 0, gap.index),
    {
      ...withHead(cutLine(line, step.start), { tag: 'week', text: `Week ${number + 1}` }),
      role: 'week',
      isApart: false,
    },
  ];
}

/** "Run it for 6 weeks, then deload" and "5 weeks: RIR 3, 2, 2, 1, then deload" */
function partWeeksBefore(line: PlanLine, step: Mark, end: number): PlanLine[] {
  const often = line.marks.find(
    ({ tag, text }) => tag === 'often' && /^\D*\d+\D*(?:we?e?ks|semanas)/iu.test(text),
  );
  const [length] = listNumbers(often?.text ?? '');
  if (!often || !length || often.start > step.start) return [line];
  const efforts = line.marks.filter(({ tag, start }) => tag === 'effort' && start < step.start);
  // "RIR 3, 2, 2, 1" gives four efforts, one for each week.
  const each = efforts.flatMap(({ text }) => listNumbers(text));
  const ofWeek = (week: number, part: PlanLine): PlanLine => ({
    ...withHead(part, { tag: 'week', text: `Week ${week}` }),
    role: 'week',
    isApart: false,
  });
  const rest = cutLine(line, step.start);
  if (WEEK_OFF.test(step.text) && rest.marks.length === 1)
    return [
      cutLine(line, 0, end),
      ofWeek(length + 1, { ...rest, marks: [{ ...step, tag: 'title', text: 'Rest', start: 0 }] }),
    ];
  // "Deload with half the weight"
  const deload =
    rest.marks.length > 1 || !/\s\p{L}/u.test(rest.text)
      ? rest
      : { ...rest, marks: [{ ...step, start: 0, end: rest.text.length, text: rest.text }] };
  // Without a series only the length counts: "6 weeks, then deload" makes the deload week 7.
  if (each.length < 2) return [cutLine(line, 0, end), ofWeek(length + 1, deload)];
  // What stands before the first number goes in front of each effort, so a bare 2 becomes "RIR 2".
  const unit = /^\D*/.exec(efforts[0]?.text ?? '')?.[0] ?? '';
  const weeks = each.map((effort, index) => {
    const text = `${unit}${effort}`;
    const marks: Mark[] = [{ tag: 'effort', text, start: 0, end: text.length }];
    return ofWeek(index + 1, { ...line, text, marks });
  });
  // Here the efforts set the number and not the length: four efforts in "5 weeks" put the deload
  // in week 5.
  return [cutLine(line, 0, efforts[0]?.start), ...weeks, ofWeek(each.length + 1, deload)];
}
