import { AIMS } from '../../marks/tags.ts';
import { hasTag, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { listNumbers } from '../../values/numbers.ts';
import { MOVED_ON } from '../../values/readWeightChange.ts';
import { TESTED } from '../changeDays.ts';
import { isExceptedWeek, isRestDay, readWeekdays, readWeeks, type Weeks, WEEKS_OF_MONTH } from '../heads.ts';
import { listOnlyDays } from '../lines/listOnlyDays.ts';
import { withoutHead } from '../lines/withHead.ts';
import type { PlanLine } from '../Told.ts';
import { SETS, CHANGES, isFollowedByWork, saysWork, type Telling } from './Telling.ts';
import { isOpenRise } from '../rules/openRise.ts';
import { toTitle, openDay } from './openDay.ts';
import { tellContent, tellDay } from './tellContent.ts';

/** "Week 4 carry on" */
const GOES_ON =
  /(?<!\p{L})(?:carry\s+on|keep\s+(?:going|adding)|go\s+on|continue|pick\s+up|sigue|seguimos|contin[uú]a)(?!\p{L})/iu;

/** "Weeks 2 and 3", and not "weeks 2-3" */
const LISTED = /\d\s*(?:,|&|and|y)\s*(?:(?:and|y|la)\s+)*\d/i;
/** "5 kg more for weeks 3 and 4" is no more in the second of them. */
const FOR = /(?<!\p{L})(?:for|during|durante|para)\s+(?:the\s+|las?\s+)?$/iu;

const VAGUE_STEP =
  /^[^\d%]*(?:heavier|lighter|harder|(?:up\s+in|more)\s+weight|next\s+(?:weights?|size|dumbbells?|pair|plate|bell)|m[aá]s\s+(?:de\s+)?(?:peso|pesado|ligero)|siguientes?\s+(?:pesos?|mancuernas?|placa))[^\d%]*$/i;

const LAST_OF_EACH = /(?:last|final)\s+week\s+(?:of|in)\s+(?:each|every)|[uú]ltima\s+semana\s+de\s+cada/iu;

const WEEKLY = /(?<!\p{L})(?:we?e?k|semana|time|session|workout|vez|sesi[oó]n)(?!\p{L})/iu;
const FROM = /^\W*from\s+week\s+\d+\W*$/i;

const NEXT =
  /^\W*(?:the\s+|la\s+)?(?:(?:next|following)\s+week|(?:pr[oó]xima|siguiente)\s+semana|semana\s+(?:siguiente|que\s+viene))\W*$/iu;

export const RESTS = /(?<!\p{L})(?:rest|off|descans(?:a|as|o|ar|amos))(?!\p{L})/iu;
const LEAVES_IT_OUT =
  /^\W*(?:(?:leave|miss)\s+(?:that|this|it)\s+out|(?:skip|drop|miss)\s+(?:that|this|it)(?:\s+one)?|s[aá]ltatel[oa]|no\s+l[oa]\s+hagas|d[eé]jal[oa])(?!\p{L})/iu;

/** "This week we do this, and next week the same" above all that is done */
const THIS_WEEK = /(?<!\p{L})(?:this\s+week|esta\s+semana)(?!\p{L})/iu;

export const PHASE = /phase|block|cycle|month|fase|bloque|ciclo|(?<!\p{L})mes(?!\p{L})/iu;

/** "The last week of the month" and "next month" are no phases. */
const LAST_WEEK =
  /(?:last|final|[uú]ltima)\s+(?:week|semana)|next\s+month|mes\s+que\s+viene|pr[oó]ximo\s+mes/iu;

/** "In the second month 4 sets" is said of four weeks, and no head. */
const MONTH = /(?<!\p{L})(?:month|mes)(?!\p{L})/iu;

/** "Week 3", "Weeks 5-8: strength", "Phase 2 (3 weeks)" and "Week 4: deload, half the sets" */
export function tellWeek(now: Telling, line: PlanLine, index: number) {
  const names = listTexts(line, 'week');
  // "If it went well add 2.5 kg next week" is said of every week.
  if (line.role === 'rule' && names.every((name) => NEXT.test(name)) && isOpenRise(line)) {
    now.rules.lines.push(withoutTags(line, 'week'));
    return;
  }
  const phases = names.filter(
    (name) => PHASE.test(name) && !LAST_WEEK.test(name) && !(line.role === 'rule' && MONTH.test(name)),
  );
  const written = names.filter((name) => !phases.includes(name)).join(' ');
  // "Week 1, day 1 - squat" calls the day so.
  const dayStart = line.marks.find(({ tag }) => tag === 'day')?.start ?? Infinity;
  const titles = line.marks.flatMap(({ tag, text, start }) =>
    tag === 'title' && start < dayStart ? text : [],
  );
  const title = toTitle([...phases, ...titles].join(' - '));
  const [length] = listTexts(line, 'often').flatMap((often) =>
    /we?e?k|semana/i.test(often) ? listNumbers(often) : [],
  );
  const phase = now.lastWeek;
  // Behind the days of one week follows the second.
  const isBelow = now.told.some(({ is }) => is === 'entries') || THIS_WEEK.test(line.text);
  const weeksAbove = Math.max(now.lastWeek, isBelow ? 1 : 0);
  let own = written ? readWeeks(written, weeksAbove) : undefined;
  // "Week 1 (strength)" below a week 3 begins the next phase.
  const isAnew =
    title &&
    now.lastWeek > 1 &&
    !now.areWeeksInDays &&
    !hasTag(line, 'day', ...SETS) &&
    isFollowedByWork(now, index);
  if (isAnew && Math.min(...(own?.(now.lastWeek) ?? [])) === 1 && now.phaseStart === 0)
    now.phaseStart = now.lastWeek;
  if (!written && title) {
    now.phaseStart = phase;
    // "Phase 4: singles" lasts as long as those before.
    const before = now.told.findLast((one) => one.is === 'week' && one.weeks && PHASE.test(one.title));
    const count =
      length ??
      (PHASE.test(title) && isFollowedByWork(now, index)
        ? (before?.weeks?.(phase).length ?? (MONTH.test(title) ? WEEKS_OF_MONTH : 0))
        : 0);
    if (count) own = () => Array.from({ length: count }, (_none, at) => phase + at + 1);
  } else if (own && now.phaseStart > 0 && Math.min(...own(0).filter((week) => week > 0)) <= now.phaseStart) {
    const [inPhase, start] = [own, now.phaseStart];
    own = (all) => inPhase(all).map((week) => week + start);
  }
  // "From week 3 add 2.5 kg each week" goes on.
  const [start = 0] = own?.(0) ?? [];
  const isRising = hasTag(line, 'step') && listTexts(line, 'often').some((often) => WEEKLY.test(often));
  if (FROM.test(written) && isRising && start > 0)
    own = (all) => Array.from({ length: Math.max(0, all - start + 1) }, (_none, at) => start + at);
  const left = isExceptedWeek(line) ? own : undefined;
  if (left) own = hasTag(line, 'day') ? undefined : listOthers(left);
  // "After the main lift 5x10 rows. Not in week 4."
  const frame = now.rules.frames.at(-1);
  if (left && own && frame && line.marks.length === 1 && frame.text === now.units[index - 1]?.text) {
    frame.weeks = own;
    return;
  }
  // "The last week of each block is a deload"
  if (own && LAST_OF_EACH.test(line.text)) {
    const blocks = now.told.flatMap((one) => (one.is === 'week' && one.weeks ? one.weeks : []));
    if (blocks.length > 1) own = (all) => blocks.map((block) => Math.max(...block(all)));
  }
  now.lastWeek = Math.max(now.lastWeek, ...(own?.(now.lastWeek).filter(Number.isFinite) ?? []));
  const before = now.weeks;
  // "Strength on Mondays (not the last week)" is for all others.
  now.weeks = own ?? (left && hasTag(line, 'day') ? undefined : now.weeks);
  if (!now.areWeeksInDays) now.day = undefined;
  // "Weeks 1-2: 3 sets as written" changes nothing.
  const isAsWritten =
    !hasTag(line, 'step') &&
    listTexts(line, 'same').some(
      (same) =>
        /written|listed|escrit/i.test(same) ||
        // "Weeks 1-3: 3 sets as above"
        (/above|arriba/i.test(same) && hasTag(line, 'sets') && own?.(now.lastWeek).includes(1)),
    );
  const isFirst = hasTag(line, 'sets') && hasTag(line, 'reps') && own?.(now.lastWeek).includes(1);
  if (isFirst && now.open.length === 0) now.open = listSoDone(now, line);
  const rest = withoutTags(line, 'week', 'title', ...(isAsWritten ? (['same', ...SETS] as const) : []));
  // "Weeks 1-3: add 2.5 kg each week" tells how all grows.
  if (
    hasTag(line, 'step') &&
    hasTag(line, 'often') &&
    !hasTag(line, 'same', ...AIMS) &&
    (line.role === 'rule' || !hasTag(line, 'exercise')) &&
    own?.(now.lastWeek).includes(1)
  ) {
    const isOver = own(now.lastWeek).length > 1 && !now.units.some(({ text }) => GOES_ON.test(text));
    now.rules.lines.push({ ...rest, role: 'rule', ...(isOver && { growsIn: own }) });
    now.weeks = before;
    return;
  }
  if (isRestDay(title) && !hasTag(rest, 'exercise', 'day', ...SETS)) {
    now.told.push({ weeks: own, day: now.day, is: 'off' });
    now.weeks = before;
    return;
  }
  // "Strength on Monday: squats 3x5. Leave that out in week 4."
  const above = now.units[index - 1]?.role === 'day' ? now.told.findLast(({ day }) => day)?.day : undefined;
  if (above && own && LEAVES_IT_OUT.test(line.text)) {
    now.told.push({ weeks: own, day: above, is: 'off' });
    now.weeks = before;
    return;
  }
  if (title && line.role === 'week') now.told.push({ weeks: own, is: 'week', title });
  // "The last week you rest on Saturday"
  const isOff =
    line.role === 'rule' && own && RESTS.test(line.text) && !hasTag(line, 'exercise', ...SETS, ...CHANGES);
  const offDays = isOff ? listTexts(line, 'day').flatMap(readWeekdays) : [];
  if (offDays.length > 0) {
    now.told.push({ weeks: own, day: { weekdays: offDays, title: '', name: '' }, is: 'off' });
    now.weeks = before;
    return;
  }
  const onlyDays = own ? listOnlyDays(line) : [];
  if (onlyDays.length > 0) {
    now.told.push(
      { weeks: own, is: 'off', areOthers: true, day: { weekdays: onlyDays, title: '', name: '' } },
      { weeks: own, is: 'change', line: onlyTags(line, 'step') },
    );
    // "And one 45 min spin"
    if (hasTag(line, ...SETS)) now.told.push({ weeks: own, is: 'note', text: withoutHead(line.text) });
    now.weeks = before;
    return;
  }
  const isSchedule =
    line.role === 'rule' && hasTag(line, 'day') && !hasTag(line, 'exercise', ...SETS, ...CHANGES);
  if (isSchedule) {
    // "Mon A, Wed B, Fri A, next week start with B" is said of all weeks.
    const isOfAll =
      NEXT.test(written) && dayStart < (line.marks.find(({ tag }) => tag === 'week')?.start ?? 0);
    now.rules.lines.push(own && !isOfAll ? { ...withoutTags(line, 'week'), weeks: own } : line);
    now.weeks = before;
    return;
  }
  if (hasTag(line, 'day')) {
    openDay(now, withoutTags(line, 'week'), own !== undefined);
    tellDay(now, rest, index);
    const others = left ?? (own && isOnlyThen(now, line) ? listOthers(own) : undefined);
    if (others) now.told.push({ weeks: others, is: 'off', day: now.day });
    // "In week 3 add a set on Tuesday" below all days opens none.
    if (line.role === 'rule' || line.isAlone) [now.weeks, now.day] = [before, undefined];
    return;
  }
  if (hasTag(line, 'often')) now.rules.lines.push({ ...onlyTags(line, 'often'), role: 'rule', weeks: own });
  const lastWeek = line.marks.findLast(({ tag }) => tag === 'week');
  const isOfEach = LISTED.test(written) && !FOR.test(line.text.slice(0, lastWeek?.start));
  const isWhole = tellContent(now, rest, isOfEach, listOfWeeks(now, index));
  // "Week 2: 3x10, a bit heavier" leaves open by how much.
  const isVague = line.marks.some(({ tag, text }) => tag === 'step' && VAGUE_STEP.test(text));
  const isMore = hasTag(line, 'sets', 'reps', 'same') || listTexts(line, 'step').length > 1;
  // "From week 3 move to the stronger band and 2 kg" weighs only what has a weight.
  const isMoved = line.marks.some(({ tag, text }) => tag === 'step' && MOVED_ON.test(text));
  if ((isMore && isVague) || isMoved) now.told.push({ weeks: own, is: 'note', text: line.text.trim() });
  const isListed = hasTag(now.units[index - 1] ?? line, 'week') && index > 0;
  if (line.role === 'rule')
    now.rules.lines.push(withoutTags(line, 'often', 'step', 'week', 'rounds', 'exercise', ...SETS));
  if (line.role === 'rule' || (isWhole && (isListed || !isFollowedByWork(now, index))))
    now.weeks = now.areWeeksInDays || line.role === 'rule' ? before : undefined;
  // "Week 4 mind your form"
  if (
    line.role === 'rule' &&
    !isWhole &&
    (hasTag(line, 'note') || (rest.marks.length === 0 && TESTED.test(line.text)))
  )
    now.told.push({ weeks: own, is: 'note', text: line.text.trim() });
  if (!isWhole) [now.last, now.group] = [[], undefined];
  const next = now.units[index + 1];
  const isLabel =
    rest.marks.length > 0 &&
    rest.marks.every(({ tag, text }) => tag === 'step' && !/\d|half|mitad/i.test(text));
  if (isLabel && own && next?.role === 'rule' && !next.isApart && saysWork(next)) {
    now.weeks = own;
    now.furtherLine = index + 1;
  }
}

/** Of "weeks 1-2: 3x12, weeks 3-4: 3x10" those with 3x12 are meant, where others have their own sets. */
function listSoDone({ told }: Telling, line: PlanLine): string[] {
  const tellSets = (one: Pick<PlanLine, 'marks'>) =>
    [...listTexts(one, 'sets'), ...listTexts(one, 'reps')].join('x');
  return told
    .flatMap((one) => (one.is === 'entries' ? one.entries : []))
    .flatMap((entry) => (tellSets(entry.line) === tellSets(line) ? entry.line.text : []));
}

const listOthers =
  (weeks: Weeks): Weeks =>
  (all) =>
    Array.from({ length: all }, (_none, at) => at + 1).filter((week) => !weeks(all).includes(week));

/** "Friday (weeks 1-5)" is no day of the sixth, where no other line tells of that Friday. */
function isOnlyThen({ units }: Telling, line: PlanLine): boolean {
  const listDays = (one: PlanLine) => listTexts(one, 'day').flatMap(readWeekdays);
  const own = listDays(line);
  return (
    line.marks[0]?.tag === 'day' &&
    own.length > 0 &&
    !units.some((one) => one !== line && listDays(one).some((day) => own.includes(day)))
  );
}

/** Below a single exercise "week 1: 5x5" is said of it alone. */
function listOfWeeks(now: Telling, index: number): string[] {
  const start = now.units.slice(0, index + 1).findLastIndex(({ isApart }) => isApart);
  const above = now.units.slice(start, index).filter(({ role }) => role !== 'week');
  return above.length === 1 && above[0]?.role === 'work' ? now.last.map((entry) => entry.line.text) : [];
}
