import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Role } from '../../marks/tags.ts';
import { ALL_DAYS } from '../../values/readWeekdays.ts';
import { has, isAimed, isOpen } from '../Entry.ts';
import { type Fact, type Head, listWork, type PlanLine } from '../Fact.ts';
import { areWeeksInDays } from '../lines/mendLines.ts';
import { settleLines } from '../lines/settleLines.ts';
import { repeatShares } from '../lines/weeks/partSame.ts';
import { isSameExercise } from '../weeks/isSameExercise.ts';
import { areAll } from '../weeks/findMeant.ts';
import { fillCalled } from './fillCalled.ts';
import { giveDays, joinDaily, partWeekDays, placeOthers } from './giveDays.ts';
import { joinGaits, joinPauses } from './joinWalks.ts';
import { keepWords } from './keepWords.ts';
import { hasTold, type Now, placeOf, tell } from './Now.ts';
import { pairAbove } from './pairAbove.ts';
import { partByWeeks } from './partByWeeks.ts';
import { placeRest } from './placeRest.ts';
import type { Context } from './readEntries.ts';
import { isEvent } from './readHead.ts';
import { isOfRests } from './readRests.ts';
import { tellAtDays } from './tellAtDays.ts';
import { tellCues } from './tellCues.ts';
import { tellCycle } from './tellCycle.ts';
import { tellDaily } from './tellDaily.ts';
import { tellDay } from './tellDay.ts';
import { tellDaysLeft } from './tellDaysLeft.ts';
import { tellForSome } from './tellForSome.ts';
import { tellInPassing } from './tellInPassing.ts';
import { tellLike } from './tellLike.ts';
import { tellMore } from './tellMore.ts';
import { tellNextWeeks } from './tellNextWeeks.ts';
import { tellOften, tellTimes } from './tellOften.ts';
import { tellPaces } from './tellPaces.ts';
import { tellPart } from './tellPart.ts';
import { tellRests } from './tellRests.ts';
import { tellRule } from './tellRule.ts';
import { tellTitle } from './tellTitle.ts';
import { tellByWeek, tellWeek } from './tellWeek.ts';

/** Reads what each line tells, and where it holds: heads open weeks, days and parts, and all else stands below them. */
export function readFacts(written: readonly PlanLine[], context: Context): Pick<Now, 'facts' | 'titles'> {
  const lines = written.flatMap(repeatShares);
  const mended = settleLines(lines, context);
  const now: Now = {
    context: { ...context, areTold: mended.some(tellsAll) },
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
  for (const [index, line] of mended.entries()) {
    now.line = line;
    now.next = mended.slice(index + 1);
    readLine(now, line);
  }
  now.facts = placeOthers(now.facts);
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

/** "3x10 of each unless noted" and "week 1: 3x5 @ 80%" are for the lifts that say nothing by themselves. */
const tellsAll = (line: PlanLine): boolean =>
  hasTag(line, 'sets') &&
  hasTag(line, 'reps') &&
  (line.role === 'rule'
    ? listTexts(line, 'of').some(areAll)
    : line.role === 'week' &&
      !hasTag(line, 'exercise') &&
      listTexts(line, 'load').some((load) => load.includes('%')));

const BEGINS_WORK: ReadonlySet<Role> = new Set(['day', 'part', 'work', 'more']);
/** Each tells what it understands of lines that speak of what stands elsewhere. */
const TOLD_ELSEWHERE = [tellForSome, tellPaces, tellNextWeeks, tellLike, tellCycle, pairAbove, tellAtDays];

/** "Supersets, 75 s after each pair" above "bench 8 + chin-ups 8" */
const PAIRS =
  /(?<!\p{L})(?:super-?\s?sets|super-?\s?set\s+(?:all|everything|them)|bi-?series|super-?series|(?<!in\s)pairs)(?!\p{L})/iu;

function readLine(now: Now, line: PlanLine) {
  const isDone = line.role === 'work' || line.role === 'more';
  const [next] = now.next;
  if (line.role === 'day') now.areInPairs = false;
  if (PAIRS.test(line.text) && next?.role === 'work' && listTexts(next, 'exercise').length === 2)
    now.areInPairs = true;
  if (!isDone) now.rest = undefined;
  // Below "Sunday: race" stands what is said of all days, unless it tells how to race.
  if (isEvent(now.head?.title ?? '') && (!isDone || line.isApart)) now.head = undefined;
  // "Week 1: 5 min walk. Then jog for 60 s" tells two things of one week.
  if (!line.isFurther)
    Object.assign(now, {
      toldWeeks: undefined,
      isOfWork: BEGINS_WORK.has(line.role),
      begun: now.facts.length,
    });
  if (tellTimes(now, line) || tellDaily(now, line)) return;
  const isOfWeek = (line.role === 'work' || line.role === 'day') && !now.weeks && now.toldWeeks !== undefined;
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

/** What a line does decides how it is read. */
const READERS: Readonly<Record<Role, (now: Now, line: PlanLine) => void>> = {
  title: tellTitle,
  week: tellWeek,
  day: tellDay,
  part: (now, line) => {
    tellOften(now, line, {});
    tellPart(now, line);
  },
  work: (now, line) => {
    // "Squats: 3 min rest" above all days is a rule.
    const isRule = isOfRests(line) && !now.group && !hasTold(now, 'work');
    if (isRule) tellRests(now, line, {}, line);
    else tellByWeek(now, line);
  },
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

/** "1x5, 1x4 (weeks 1-2)" below "bench day" is all that there is to do. */
function doSaid(facts: Fact[]) {
  if (facts.some(({ is }) => is === 'work')) return;
  for (const [index, fact] of facts.entries())
    if (fact.is === 'said' && fact.saying.sets?.sets.some(isAimed)) {
      const { weeks, head, line } = fact;
      const { sets, ...growth } = fact.saying;
      // "Start with 10 and add 1 every day"
      if (growth.change) facts.push({ ...fact, saying: growth });
      facts[index] = { weeks, head, line, is: 'work', entries: [sets] };
    }
}

const END_OF_BLOCKS =
  /(?:last|final|[uú]ltima)\s+(?:week|semana)\s+(?:of|in|de)\s+(?:each|every|cada)\s+(?:block|phase|cycle|month|bloque|fase|ciclo|mes)(?!\p{L})/iu;

/** "The last week of each block is easy" tells as many weeks as there are blocks. */
function endBlocks(facts: readonly Fact[]) {
  const isEnd = ({ line }: Fact) => END_OF_BLOCKS.test(line.text);
  const blocks = new Set(facts.flatMap((fact) => (fact.weeks && !isEnd(fact) ? fact.weeks : [])));
  if (blocks.size === 0) return;
  for (const fact of facts.filter(isEnd))
    fact.weeks = (length) => [...blocks].map((weeks) => Math.max(...weeks(length)));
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
      fact.entries.every((entry) => isOpen(entry) && lifted.some((one) => isSameExercise(one, entry))),
  );
  const [begin] = lead;
  // "Tempo run today: 40 min. Friday 60 min easy"
  const isOfToday = lead.every(({ line }) => TODAY.test(line.text));
  const areLifted = lifted.length >= LEAST_WORK && lead.every(({ line }) => line.role === 'work');
  // "Circuit, 4 rounds of 40 s" above "Thursday: 40 min run"
  const inTurn = listWork(lead).filter(({ group }) => group && group.type !== 'WARMUP' && group.rounds > 1);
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
