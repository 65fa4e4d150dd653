/*
 * Breaks a line that holds several rules into one line per rule. The ways of parting are tried in
 * order: a clause with "always", then a new sentence, then a rest and a time that are joined. The
 * first that fits returns, and the sentence case runs again on what is left, so a line may end up
 * in more than two parts.
 */
import { cutLine, hasTag } from '../../marks/MarkedLine.ts';
import { isAim } from '../../work/partWork.ts';
import { isFrame } from '../runs/frameSessions.ts';
import type { PlanLine } from '../Told.ts';

/** "Run on Monday and Thursday, always with a 5 min walk first" */
const ALWAYS = /[,;]\s+(?:(?:and|y)\s+)?(?=(?:always|siempre)\s)/iu;

const toTalk = (line: PlanLine): PlanLine => ({ ...line, role: 'talk', marks: [] });

/** "90 s between sets, 10 min on the bike first" are two rules. */
export function partFrames(line: PlanLine): PlanLine[] {
  const always = isFrame(line) ? ALWAYS.exec(line.text) : null;
  const days = cutLine(line, 0, always?.index ?? 0);
  if (always && hasTag(days, 'day') && hasTag(days, 'exercise', 'often') && !days.marks.some(isAim))
    return [days, { ...cutLine(line, always.index + always[0].length), isApart: false }];
  // "Walk 5 min before and after. go slow"
  const behind = isFrame(line) ? line.text.search(/(?<=\p{L}[.!]\s+)\p{L}/u) : -1;
  // The stop must follow a letter, so "3x5. Go slow" isn't parted here.
  if (behind > 0) {
    const [first, further] = [cutLine(line, 0, behind), { ...cutLine(line, behind), isApart: false }];
    return [
      isFrame(first) || hasTag(first, 'rest', 'load', 'effort', 'step') ? first : toTalk(first),
      ...(further.marks.every(({ tag }) => tag === 'note') ? [toTalk(further)] : partFrames(further)),
    ];
  }
  const rest = line.marks.find(({ tag }) => tag === 'rest');
  const time = line.marks.find(({ tag }) => tag === 'time');
  if (!rest || !time || !isFrame(line)) return [line];
  const [first, second] = rest.start < time.start ? [rest, time] : [time, rest];
  // Greedy, so the last comma or joining word between both marks decides, and it stays with the
  // first part.
  const cut = /.*(?:[,;]|\s(?:and|then|y|luego)(?=\s))/iu.exec(line.text.slice(first.end, second.start));
  const end = first.end + (cut?.[0].length ?? 0);
  return cut ? [cutLine(line, 0, end), { ...cutLine(line, end), isApart: false }] : [line];
}
