/*
 * Records in now.told what a plan leaves out: work skipped in the deload, and a week whose only
 * content is a remark or days of rest. A true result means the line is used up. On false the
 * caller goes on reading it, even if a 'lighter' entry was already pushed for it.
 */
import { hasTag, onlyTags } from '../../marks/MarkedLine.ts';
import type { PlanLine } from '../Told.ts';
import { SETS, type Telling } from './Telling.ts';
import { RESTS } from './tellWeek.ts';

/** "Accessories after the main lift (not in deload week)" */
const NOT_IN_LIGHTER =
  /(?:\(|,\s*)(?:but\s+)?(?:not|no|except|menos|salvo)\s+(?:(?:in|on|for|en|the|la|during)\s+)*(?:de-?loads?|descarga)(?:\s+weeks?)?\W*$/iu;

/**
 * Tested on the text before a name, so in "Curls after squats (not in deload)" only the curls are
 * left out.
 */
const AFTER = /(?<!\p{L})(?:after|before|tras|despu[eé]s\s+de|antes\s+de)\s+$/iu;

/** "Week 7", and below it no more than "rest 2 days, then go for it!" */
const isOfWeekAlone = ({ units, weeks }: Telling, line: PlanLine, index: number): boolean => {
  // A missing next line counts as a new paragraph, so the last week of a plan qualifies too. At
  // least two weeks must have work right below them.
  const [before, next] = [units[index - 1], units[index + 1]];
  return (
    weeks !== undefined &&
    before?.role === 'week' &&
    before.marks.every(({ tag }) => tag === 'week' || tag === 'title') &&
    !line.isApart &&
    (next?.isApart ?? true) &&
    (line.role === 'rule' || line.role === 'talk') &&
    line.marks.every(({ tag, text }) => tag === 'note' || (tag === 'rest' && /day|d[ií]a/i.test(text))) &&
    units.filter(({ role }, at) => role === 'week' && units[at + 1]?.role === 'work').length > 1
  );
};

/** "No bench" */
export const leaveOut = (line: PlanLine): PlanLine => ({
  ...line,
  role: 'rule',
  marks: [{ tag: 'step', text: 'no', start: 0, end: 0 }, ...line.marks],
});

/** What isn't done in some weeks. Tells whether the line said no more. */
export function tellLeftOut(now: Telling, line: PlanLine, index: number): boolean {
  const { role, text } = line;
  // Skipped once weeks are set.
  const [notInLighter] = (!now.weeks && NOT_IN_LIGHTER.exec(text)) || [];
  const names = notInLighter
    ? onlyTags(line, 'of', 'exercise', 'title').marks.filter(({ start }) => !AFTER.test(text.slice(0, start)))
    : [];
  if (notInLighter && names.length > 0) {
    now.told.push({ is: 'lighter', line: leaveOut({ ...line, marks: names }) });
    // Other lines still hold work for the normal weeks, so they are read further.
    if (role === 'rule' && !hasTag(line, ...SETS)) return true;
  }
  if (isOfWeekAlone(now, line, index)) {
    now.told.push({ weeks: now.weeks, is: 'note', text: text.trim() });
    if (RESTS.test(text)) now.told.push({ weeks: now.weeks, is: 'off' });
    return true;
  }
  return false;
}
