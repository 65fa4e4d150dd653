import { settleLines } from '../lines/settleLines.ts';
import { repeatShares } from '../lines/weeks/partSame.ts';
import { joinGaits, joinPauses } from './joinWalks.ts';
import { tellPart } from './tellPart.ts';
import { tellMore } from './tellMore.ts';
import { SETS } from '../../marks/tags.ts';
import { tellOften, tellTimes } from './tellOften.ts';
import { hasTag, listTexts, withoutTags } from '../../marks/MarkedLine.ts';
import type { Role } from '../../marks/tags.ts';
import { type Fact, type Head, listWork, type PlanLine } from '../Fact.ts';
import { type Now, placeOf, tell } from './Now.ts';
import { has, isAimed, isOpen } from '../Entry.ts';
import { isSameExercise } from '../weeks/addEntry.ts';
import { areAll } from '../weeks/findMeant.ts';
import { keepWords } from './keepWords.ts';
import { ALL_DAYS } from '../../values/readWeekdays.ts';
import type { Context } from './readEntries.ts';
import { giveDays, joinDaily, partWeekDays, placeOthers } from './giveDays.ts';
import { isEvent } from './readHead.ts';
import { areWeeksInDays } from '../lines/mendLines.ts';
import { tellDaysLeft } from './tellDaysLeft.ts';
import { fillCalled } from './fillCalled.ts';
import { pairAbove } from './pairAbove.ts';
import { partByWeeks } from './partByWeeks.ts';
import { tellCues } from './tellCues.ts';
import { tellCycle } from './tellCycle.ts';
import { tellAtDays } from './tellAtDays.ts';
import { tellDaily } from './tellDaily.ts';
import { tellDay } from './tellDay.ts';
import { tellByWeek, tellWeek } from './tellWeek.ts';
import { tellChange } from './tellSaid.ts';
import { tellForSome } from './tellForSome.ts';
import { tellInPassing } from './tellInPassing.ts';
import { tellLike } from './tellLike.ts';
import { tellNextWeeks } from './tellNextWeeks.ts';
import { tellPaces } from './tellPaces.ts';
import { placeRest } from './placeRest.ts';
import { isOfRests } from './readRests.ts';
import { nameAbove, tellRests } from './tellRests.ts';
import { isCalled } from '../../names/isCalled.ts';
import { tellRule } from './tellRule.ts';
import { tellWork } from './tellWork.ts';

/** Reads what each line tells, and where it holds: heads open weeks, days and parts, and all else stands below them. */
export function readFacts(written: readonly PlanLine[], context: Context): Pick<Now, 'facts' | 'titles'> {
  const lines = written.flatMap(repeatShares);
  const mended = settleLines(lines, context);
  const now: Now = {
    context,
    facts: [],
    titles: [],
    next: [],
    line: undefined,
    areWeeksInDays: areWeeksInDays(lines),
    lastWeek: 0,
    pairs: new Map(),
    areInPairs: false,
    last: [],
    begun: 0,
  };
  const areTold = mended.some(
    (line) =>
      hasTag(line, 'sets') &&
      hasTag(line, 'reps') &&
      ((line.role === 'rule' && listTexts(line, 'of').some(areAll) && !hasTag(line, 'week')) ||
        isScheme(line)),
  );
  now.context = { ...context, areTold };
  for (const [index, line] of mended.entries()) {
    now.line = line;
    now.next = mended.slice(index + 1);
    if (line.role === 'day') now.areInPairs = arePairs(line) || mended.some(arePairsOfAll);
    if (arePairsOfAll(line) || leadsPairs(line, now.next[0])) now.areInPairs = true;
    if (line.role !== 'work' && line.role !== 'more') now.rest = undefined;
    // Below "Sunday: race" stands what is said of all days, unless it tells how to race.
    const isOfEvent = (line.role === 'work' || line.role === 'more') && !line.isApart;
    if (isEvent(now.head?.title ?? '') && !isOfEvent) now.head = undefined;
    // "Week 1: 5 min walk. Then jog for 60 s" tells two things of one week.
    if (!line.isFurther)
      Object.assign(now, {
        toldWeeks: undefined,
        isOfWork: BEGINS_WORK.has(line.role),
        begun: now.facts.length,
      });
    if (tellTimes(now, line) || tellDaily(now, line)) continue;
    const isOfWeek =
      (line.role === 'work' || line.role === 'day') && !now.weeks && now.toldWeeks !== undefined;
    if (isOfWeek) now.weeks = now.toldWeeks;
    const { length } = now.facts;
    const { first, tellOthers } = partByWeeks(now, line);
    if (!TOLD_ELSEWHERE.some((isTold) => isTold(now, line)))
      READERS[placeRest(now, line)](now, tellDaysLeft(now, first));
    tellOthers();
    if (isOfWeek) now.weeks = undefined;
    keepWords(now, line, now.facts.slice(length));
    now.above = line;
  }
  now.facts = placeOthers(now.facts);
  goOnAsOften(now.facts);
  endBlocks(now.facts);
  tellInPassing(now, mended);
  partWeekDays(now.facts);
  doSaid(now.facts);
  now.facts = joinPauses(joinGaits(fillCalled(now.facts)));
  startWithFirst(now.facts);
  joinDaily(now.facts);
  giveDays(now.facts);
  partLead(now.facts);
  return now;
}

const BEGINS_WORK: ReadonlySet<Role> = new Set(['day', 'part', 'work', 'more']);
/** Each tells what it understands of lines that speak of what stands elsewhere. */
const TOLD_ELSEWHERE = [tellForSome, tellPaces, tellNextWeeks, tellLike, tellCycle, pairAbove, tellAtDays];

/** "Week 1: 3x5 @ 80%" is for the lifts that say nothing by themselves. */
const isScheme = (line: PlanLine): boolean =>
  line.role === 'week' &&
  hasTag(line, 'week') &&
  !hasTag(line, 'exercise') &&
  listTexts(line, 'load').some((load) => load.includes('%'));

/** "1x5, 1x4 (weeks 1-2)" below "bench day" is all that there is to do. */
function doSaid(facts: Fact[]) {
  const areDays = facts.some(({ is }) => is === 'day');
  if (facts.some(({ is }) => is === 'work')) return;
  for (const [index, fact] of facts.entries())
    if (
      fact.is === 'said' &&
      fact.saying.sets?.sets.some(isAimed) &&
      fact.saying.of.length === 0 &&
      // "Push-ups every day. Start with 10."
      (!areDays || fact.head)
    ) {
      const { sets: _sets, ...growth } = fact.saying;
      // "Start with 10 and add 1 every day"
      if (growth.change) facts.push({ ...fact, saying: growth });
      facts[index] = {
        weeks: fact.weeks,
        head: fact.head,
        line: fact.line,
        is: 'work',
        entries: [fact.saying.sets],
      };
    }
}

/** "Week 1: 3 x 5 min, every other day" is as often in the weeks that say nothing of it. */
function goOnAsOften(facts: readonly Fact[]) {
  const [often, ...others] = facts.filter(({ is }) => is === 'often');
  const isOfFirst = often?.line.role === 'week' && often.weeks?.(1).join() === '1';
  if (often && isOfFirst && others.length === 0) often.weeks = undefined;
}

const END_OF_BLOCKS =
  /(?:last|final|[uú]ltima)\s+(?:week|semana)\s+(?:of|in|de)\s+(?:each|every|cada)\s+(?:block|phase|cycle|month|bloque|fase|ciclo|mes)(?!\p{L})/iu;

/** "The last week of each block is easy" tells as many weeks as there are blocks. */
function endBlocks(facts: readonly Fact[]) {
  const isEnd = ({ line }: Fact) => END_OF_BLOCKS.test(line.text);
  const blocks = new Set(facts.flatMap((fact) => (fact.weeks && !isEnd(fact) ? fact.weeks : [])));
  for (const fact of facts)
    if (fact.weeks && isEnd(fact) && blocks.size > 0)
      fact.weeks = (length) =>
        [...blocks].flatMap((weeks) => (weeks(length).length > 1 ? Math.max(...weeks(length)) : []));
}

const LEAST_WORK = 2;
const TODAY = /(?<!\p{L})(?:today|tonight|hoy)(?!\p{L})/iu;

/** Squats and presses above "Thursday: upper body" are a day of their own, and a warm-up there is for all. */
function partLead(facts: Fact[]) {
  // "Walk for 20 minutes every day" opens none.
  const first = facts.findIndex(({ is, head }) => is === 'day' && head?.weekdays.length !== ALL_DAYS.length);
  const lead = facts
    .slice(0, Math.max(0, first))
    .filter((fact) => fact.is === 'work' && !fact.head && !fact.when && !fact.weeks);
  const lifted = listWork(lead).filter(
    (entry) => entry.isCounted && entry.sets.some((set) => has(set, 'REPS')),
  );
  const head: Head = { id: -1, weekdays: [], name: '', title: '' };
  // "Squat on Monday, dips on Thursday" below them tells their days.
  const isPlaced = facts.some(
    (fact) =>
      fact.is === 'work' &&
      fact.head &&
      fact.entries.every((entry) => isOpen(entry) && lifted.some((one) => isSameExercise(one, entry))),
  );
  const [begin] = lead;
  // "Tempo run today: 40 min. Friday 60 min easy"
  const isOfToday = lead.every(({ line }) => TODAY.test(line.text));
  const areLifted = lifted.length >= LEAST_WORK && lead.every(({ line }) => line.role === 'work');
  // "Circuit, 4 rounds of 40 s" above "Thursday: 40 min run"
  const inTurn = listWork(lead).filter(
    ({ group }) => group && group.type !== 'WARMUP' && group.type !== 'COOLDOWN' && group.rounds > 1,
  );
  const isCircuit = inTurn.length > LEAST_WORK;
  if (isPlaced || !begin || !(isOfToday || areLifted || isCircuit)) return;
  for (const fact of lead) fact.head = head;
  facts.unshift({ is: 'day', head, line: begin.line });
}

/** Who pastes a plan for next week begins with it. */
function startWithFirst(facts: readonly Fact[]) {
  const isWhole = facts.some((fact) => fact.is === 'work' && !fact.weeks && !fact.when);
  // "No jumping until week 8" may stand below it.
  const first = Math.min(...facts.flatMap(({ is, weeks }) => (is === 'note' ? [] : (weeks?.(1) ?? []))));
  if (isWhole || first <= 1 || !Number.isFinite(first)) return;
  for (const fact of facts) {
    const { weeks } = fact;
    if (weeks) fact.weeks = (length) => weeks(length + first - 1).map((week) => week - first + 1);
  }
}

const PAIRS =
  /(?<!\p{L})(?:super-?\s?sets|super-?\s?set\s+(?:all|everything|them)|bi-?series|super-?series)(?!\p{L})/iu;
/** "Arms (all supersets)" */
const arePairs = (line: PlanLine): boolean =>
  !hasTag(line, 'exercise') && (hasTag(line, 'turn') || PAIRS.test(line.text));
const JOINED = /^[^,;.]*\s(?:[+/&]|with|con)\s/iu;
/** "Supersets, 75 s after each pair" above "bench 8 + chin-ups 8" */
const leadsPairs = (line: PlanLine, next: PlanLine | undefined): boolean =>
  line.role !== 'work' &&
  line.role !== 'more' &&
  !hasTag(line, 'exercise') &&
  (PAIRS.test(line.text) || /(?<!in\s)(?<!\p{L})pairs(?!\p{L})/iu.test(line.text)) &&
  next?.role === 'work' &&
  listTexts(next, 'exercise').length === 2 &&
  JOINED.test(next.text);
const arePairsOfAll = (line: PlanLine): boolean => line.role === 'title' && arePairs(line);

/** What a line does decides how it is read. */
const READERS: Readonly<Record<Role, (now: Now, line: PlanLine) => void>> = {
  title: tellTitle,
  week: tellWeek,
  day: tellDay,
  part: (now, line) => {
    tellOften(now, line, {});
    tellPart(now, line);
  },
  work: (now, line) => (isOfRests(line) && !now.group ? tellRest : tellByWeek)(now, line),
  more: tellMore,
  rule: (now, line) => {
    const { length } = now.facts;
    tellRule(now, line);
    const told = now.facts.slice(length);
    if (told.length > 0 && !told.some(({ is }) => is === 'note')) tellCues(now, line);
  },
  // "Sunday: 16 km. Meet at the car park" is no matter for Tuesdays.
  talk: (now, line) => {
    const isPlaced = now.facts.slice(now.begun).some(({ head, weeks }) => head ?? weeks);
    tell(now, line, now.isOfWork && isPlaced ? placeOf(now) : {}, { is: 'note' });
  },
};

/** "3 min rest" below the weeks says more of what they tell, and "squats: 3 min rest" below all days is a rule. */
function tellRest(now: Now, line: PlanLine) {
  const named = listTexts(line, 'exercise');
  const areTold =
    !now.next.some(({ role }) => role === 'work' || role === 'day') &&
    named.every((name) => nameAbove(now).some((one) => isCalled(one, name)));
  // "Squats: 3 min rest" above all days
  const areToldBelow =
    !now.facts.some(({ is }) => is === 'work') &&
    named.every((name) =>
      now.next.some(
        (next) => hasTag(next, 'sets') && listTexts(next, 'exercise').some((one) => isCalled(one, name)),
      ),
    );
  if (named.length === 0) tellMore(now, line);
  else if (areTold || areToldBelow) tellRests(now, line, {}, line);
  else tellByWeek(now, line);
}

/** "Squat cycle, based on your 150" tells what its percentages are of. */
const BASED = /(?<!\p{L})(?:based\s+(?:on|off)|basad[oa]\s+en)(?!\p{L})\D*\d/iu;

const KIND = /^\s*\(\p{L}+(?:\s+\p{L}+)?\)(?=\W*$)/u;

/** "Garage workout for tomorrow" */
const LEADS_ON = /\s+(?:for|from|on|para|de|del)$/iu;

function tellTitle(now: Now, line: PlanLine) {
  const [first, ...others] = line.marks.filter(({ tag }) => tag === 'title');
  // "Sarah's 3 day split"
  const last = others.findLast(({ start }) => {
    const between = line.marks.filter((mark) => first && mark.start >= first.end && mark.end <= start);
    return (
      between.every(({ tag }) => tag === 'often' || tag === 'title') &&
      !/[^\p{L}\d\s'’]/u.test(line.text.slice(first?.end, start))
    );
  });
  // "4-week beginner plan"
  const length = line.marks.find(
    ({ tag, end }) =>
      tag === 'often' && first && end <= first.start && !line.text.slice(end, first.start).trim(),
  );
  // "Push (chest focus)"
  const end = (last ?? first)?.end;
  const [kind = ''] = KIND.exec(line.text.slice(end)) ?? [];
  if (first) now.titles.push(line.text.slice(length?.start ?? first.start, end).replace(LEADS_ON, '') + kind);
  tellOften(now, line, {});
  // "Peaking block, meet on Saturday of week 5" opens no week.
  if (hasTag(line, 'week') && !hasTag(line, 'day')) tellWeek(now, withoutTags(line, 'title'));
  // "Gym twice a week: leg press, rows"
  else if (
    hasTag(line, 'exercise') &&
    (hasTag(line, ...SETS) || (listTexts(line, 'exercise').length > 1 && !hasTag(line, 'best', 'load')))
  )
    tellWork(now, line);
  else if (BASED.test(line.text)) tell(now, line, {}, { is: 'note' });
  // "Saturday, 20 min AMRAP" above what is done
  else if (hasTag(line, 'clock', 'rounds', 'turn')) tellPart(now, line);
  // "Kettlebell workout, 16 kg, 60 s rest"
  else if (hasTag(line, 'rest', 'load', 'best')) tellChange(now, withoutTags(line, 'title'), {}, line);
}
