import { AIMS } from '../marks/tags.ts';
import { hasTag, listTexts, onlyTags, withoutTags } from '../marks/MarkedLine.ts';
import { listNumbers } from '../values/numbers.ts';
import { isRestDay, readWeekdays, readWeeks } from './heads.ts';
import type { PlanLine } from './Told.ts';
import { SETS, CHANGES, isFollowedByWork, saysWork, type Telling } from './Telling.ts';
import { toTitle, openDay } from './openDay.ts';
import { tellContent, tellDay } from './tellContent.ts';

/** "Weeks 2 and 3", and not "weeks 2-3" */
const LISTED = /\d\s*(?:,|&|and|y)\s*(?:(?:and|y|la)\s+)*\d/i;

const LAST_OF_EACH = /(?:last|final)\s+week\s+(?:of|in)\s+(?:each|every)|[uú]ltima\s+semana\s+de\s+cada/iu;

const PHASE = /phase|level|nivel|block|stage|cycle|month|fase|bloque|etapa|ciclo|(?<!\p{L})mes(?!\p{L})/iu;

/** "The last week of the month" and "after a month" are no phases. */
const LAST_WEEK =
  /(?:last|final|[uú]ltima)\s+(?:week|semana)|^\W*(?:after|tras|despu[eé]s\s+de|al)\s+(?:an?\s+|un\s+|one\s+)?(?:month|mes)\W*$/iu;

const ONLY_REST =
  /^\W*(?:(?:complete|full|total)\s+)?(?:rest|off|descanso|libre)(?:\s+(?:week|total|completo))?\W*$/iu;

/** "Week 3", "Weeks 5-8: strength", "Phase 2 (3 weeks)" and "Week 4: deload, half the sets" */
export function tellWeek(now: Telling, line: PlanLine, index: number) {
  const names = listTexts(line, 'week');
  const phases = names.filter((name) => PHASE.test(name) && !LAST_WEEK.test(name));
  const written = names.filter((name) => !phases.includes(name)).join(' ');
  // "Week 1, day 1 - squat" calls the day so.
  const dayStart = line.marks.find(({ tag }) => tag === 'day')?.start ?? Infinity;
  const titles = line.marks.flatMap(({ tag, text, start }) =>
    tag === 'title' && start < dayStart ? text : [],
  );
  const title = toTitle([...phases, ...titles].join(' - '));
  const [told] = listTexts(line, 'often').flatMap((often) =>
    /we?e?k|semana/i.test(often) ? listNumbers(often) : [],
  );
  // "Phase 4: singles" behind phases of two weeks goes on for as long.
  const isLikeLast = phases.length > 0 && now.units[index + 1]?.role !== 'week';
  const length =
    told ?? (isLikeLast ? now.told.findLast(({ is }) => is === 'week')?.weeks?.(0).length : undefined);
  const phase = now.lastWeek;
  // "The next 3 weeks" come behind the one that is told without a number.
  const before = now.lastWeek || Number(now.told.some(({ is }) => is === 'entries' || is === 'sets'));
  let own = written ? readWeeks(written, before) : undefined;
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
    if (length) own = () => Array.from({ length }, (_none, at) => phase + at + 1);
  } else if (own && now.phaseStart > 0 && Math.min(...own(0).filter((week) => week > 0)) <= now.phaseStart) {
    const [inPhase, start] = [own, now.phaseStart];
    own = (all) => inPhase(all).map((week) => week + start);
  }
  // "The last week of each block is a deload"
  if (own && LAST_OF_EACH.test(line.text)) {
    const blocks = now.told.flatMap((one) => (one.is === 'week' && one.weeks ? one.weeks : []));
    if (blocks.length > 1) own = (all) => blocks.map((block) => Math.max(...block(all)));
  }
  now.lastWeek = Math.max(now.lastWeek, ...(own?.(now.lastWeek).filter(Number.isFinite) ?? []));
  const held = now.weeks;
  now.weeks = own ?? now.weeks;
  if (!now.areWeeksInDays) now.day = undefined;
  const rest = withoutTags(line, 'week', 'title');
  // "Weeks 1-3: add 2.5 kg each week" tells how all grows.
  if (
    hasTag(line, 'step') &&
    hasTag(line, 'often') &&
    !hasTag(line, 'same', 'exercise', ...AIMS) &&
    own?.(now.lastWeek).includes(1)
  ) {
    now.rules.lines.push({ ...rest, role: 'rule' });
    now.weeks = held;
    return;
  }
  // "Week 7: rest"
  const [only, ...more] = rest.marks;
  const isRest = isRestDay(title) || (only?.tag === 'step' && more.length === 0 && ONLY_REST.test(only.text));
  if (isRest && !hasTag(rest, 'exercise', 'day', ...SETS)) {
    now.told.push({ weeks: own, day: now.day, is: 'off' });
    now.weeks = held;
    return;
  }
  // "Sun: 30 min easy, wk 4 off"
  const weekdays = listTexts(line, 'day').flatMap(readWeekdays);
  const isDayOff =
    line.isOfDay &&
    weekdays.length > 0 &&
    !hasTag(line, 'exercise', ...SETS) &&
    [...listTexts(line, 'title'), ...listTexts(line, 'step')].some(isRestDay);
  if (isDayOff) {
    now.told.push({ weeks: own, day: { weekdays, title: '', name: '' }, is: 'off' });
    now.weeks = held;
    return;
  }
  if (title && line.role === 'week') now.told.push({ weeks: own, is: 'week', title });
  const isSchedule =
    line.role === 'rule' && hasTag(line, 'day') && !hasTag(line, 'exercise', ...SETS, ...CHANGES);
  if (isSchedule) {
    now.rules.lines.push({ ...withoutTags(line, 'week'), weeks: own });
    now.weeks = held;
    return;
  }
  // "Week 4: 3x10, then on Friday test your max", where no other line opens a day
  const isAside =
    hasTag(line, 'day') &&
    hasTag(line, 'step') &&
    !hasTag(line, 'exercise', ...SETS) &&
    !now.units.some(({ role }) => role === 'day');
  if (isAside) {
    now.told.push({ weeks: own, is: 'note', text: line.text.replace(/^[^:]*:\s*/, '').trim() });
    now.weeks = held;
    return;
  }
  if (hasTag(line, 'day')) {
    openDay(now, withoutTags(line, 'week'), line.marks[0]?.tag === 'week');
    tellDay(now, rest, index);
    // "Thu: 5 km, week 4 just 3 km"
    if (line.isOfDay) now.weeks = held;
    // "In week 3 add a set on Tuesday" below all days opens none.
    if (line.role === 'rule') [now.weeks, now.day] = [held, undefined];
    return;
  }
  if (hasTag(line, 'often')) now.rules.lines.push({ ...onlyTags(line, 'often'), role: 'rule', weeks: own });
  const isWhole = tellContent(now, rest, LISTED.test(written), listOfWeeks(now, index));
  const isListed = hasTag(now.units[index - 1] ?? line, 'week') && index > 0;
  if (line.role === 'rule')
    now.rules.lines.push({ ...withoutTags(line, 'step', 'week', 'often', 'rounds', 'exercise', ...SETS) });
  // "Weeks 5 to 8: same exercises. Squats 5x8 with 10 kg more" goes on in the next sentence.
  const further = now.units[index + 1];
  const isOpen =
    further?.isFurther === true &&
    ['week', 'rule', 'work'].includes(further.role) &&
    !hasTag(further, 'week');
  if (line.role === 'rule' || (isWhole && !isOpen && (isListed || !isFollowedByWork(now, index))))
    now.weeks = now.areWeeksInDays || line.role === 'rule' ? held : undefined;
  // "Week 4 mind your form"
  if (line.role === 'rule' && !isWhole && hasTag(line, 'note'))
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

/** Below a single exercise "week 1: 5x5" is said of it alone. */
function listOfWeeks(now: Telling, index: number): string[] {
  const start = now.units.slice(0, index + 1).findLastIndex(({ isApart }) => isApart);
  const above = now.units.slice(start, index).filter(({ role }) => role !== 'week');
  return above.length === 1 && above[0]?.role === 'work' ? now.last.map((entry) => entry.line.text) : [];
}
