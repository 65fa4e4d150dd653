import { cutLine, hasTag } from '../../marks/MarkedLine.ts';
import { isAim } from '../../work/partWork.ts';
import { isFrame } from '../runs/frameSessions.ts';
import type { PlanLine } from '../Told.ts';

/** "Run on Monday and Thursday, always with a 5 min walk first" */
const ALWAYS = /[,;]\s+(?:(?:and|y)\s+)?(?=(?:always|siempre)\s)/iu;

/** "90 s between sets, 10 min on the bike first" are two rules. */
export function partFrames(line: PlanLine): PlanLine[] {
  const always = isFrame(line) ? ALWAYS.exec(line.text) : null;
  const days = cutLine(line, 0, always?.index ?? 0);
  if (always && hasTag(days, 'day') && hasTag(days, 'exercise', 'often') && !days.marks.some(isAim))
    return [days, { ...cutLine(line, always.index + always[0].length), isApart: false }];
  // "Walk 5 min before and after. go slow"
  const behind = isFrame(line) ? line.text.search(/(?<=\p{L}[.!]\s+)\p{L}/u) : -1;
  const further = cutLine(line, Math.max(0, behind));
  if (behind > 0 && !further.marks.some(({ tag }) => tag !== 'note') && isFrame(cutLine(line, 0, behind)))
    return [cutLine(line, 0, behind), { ...further, role: 'talk', marks: [], isApart: false }];
  const rest = line.marks.find(({ tag }) => tag === 'rest');
  const time = line.marks.find(({ tag }) => tag === 'time');
  if (!rest || !time || !isFrame(line)) return [line];
  const [first, second] = rest.start < time.start ? [rest, time] : [time, rest];
  const cut = /.*(?:[,;]|\s(?:and|then|y|luego)(?=\s))/iu.exec(line.text.slice(first.end, second.start));
  const end = first.end + (cut?.[0].length ?? 0);
  return cut ? [cutLine(line, 0, end), { ...cutLine(line, end), isApart: false }] : [line];
}
