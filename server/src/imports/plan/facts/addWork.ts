import { readWeekdays } from '../../values/readWeekdays.ts';
import { hasTag, listTexts, withoutTags } from '../../marks/MarkedLine.ts';
import { AIMS, SETS, type Mark } from '../../marks/tags.ts';
import { isActivity } from '../../names/isActivity.ts';
import { takesWeight } from '../../names/takesWeight.ts';
import { type Entry, type Group, has, isOpen, mergeSets } from '../Entry.ts';
import { listWork, type Place, type PlanLine } from '../Fact.ts';
import { listAbove, type Now, PERHAPS, tell } from './Now.ts';
import {
  belongsTo,
  countOnce,
  groupOfLine,
  groupOfNumber,
  groupWithAbove,
  partReps,
  withinTurn,
} from './groups.ts';
import { WARM_UP as WARM_UP_GROUP } from '../weeks/addEntry.ts';
import { isSmallTalk } from '../weeks/isAdvice.ts';
import { joinWalks } from './joinWalks.ts';
import { readEntries } from './readEntries.ts';
import { COOL_DOWN, WARM_UP } from './readPart.ts';
import { readSayings } from './readSayings.ts';

/** "6 rows" of a round are done six times, and in no six sets. */
function countInRound(line: PlanLine): PlanLine {
  const isCount = ({ tag, text, end }: Mark) =>
    tag === 'sets' &&
    /^\W*\d+\W*$/.test(text) &&
    !/^\s*(?:x|×|sets?|series)(?!\p{L})/iu.test(line.text.slice(end));
  const marks = line.marks.map((mark): Mark => (isCount(mark) ? { ...mark, tag: 'reps' } : mark));
  return hasTag(line, ...AIMS) ? line : { ...line, marks };
}

/** "Ice for 15 min afterwards" trains nothing. */
const IS_TREATMENT = /^(?:ice|heat|hielo|calor)(?:\s+(?:packs?|baths?|it|local))?$/i;

const isMoveOn = ({ called }: Entry) => /stretch|estir|movil|mobil/i.test(called);

const OF_MINUTES = /(?<!\p{L})min/iu;

/** "Minute 1", "odd" and "the second minute" tell how many starts of the clock make a round. */
function countTurns(group: Group | undefined, numbers: readonly string[]) {
  // "Set a timer for 12 minutes. In the first minute do 8 squats"
  if (group?.lasts && numbers.some((number) => OF_MINUTES.test(number)))
    group.clock ??= { every: 60, total: group.lasts };
  if (group?.clock)
    group.turns += numbers.filter((number) => /\d|odd|even|impar|par|min/i.test(number)).length;
}

/** Adds the exercises of a line to its day, and to the circuit that they belong to. */
export function addWork(now: Now, written: PlanLine, place: Place, line: PlanLine, inline?: Group) {
  const said = now.group ? countInRound(written) : written;
  const own =
    groupWithAbove(line, now) ?? inline ?? groupOfNumber(now, said, place) ?? groupOfLine(said, now);
  const isInline = own !== undefined && own !== now.group;
  const entries = joinWalks(
    readEntries(
      isInline ? withoutTags(said, 'rounds', 'clock', 'turn') : said,
      now.context,
      own?.type === 'WARMUP' ? false : undefined,
    ),
    own,
    countOnce(said),
  );
  if (isInline && own.rounds > 1) partReps(said, entries);
  // "Warm up with the bar" names no exercise.
  const isNothing = entries.every(
    (entry) =>
      (!entry.exerciseName && entry.sets.length === 0) ||
      IS_TREATMENT.test(entry.called) ||
      (isOpen(entry) && (WARM_UP.test(entry.called) || COOL_DOWN.test(entry.called)) && !isMoveOn(entry)),
  );
  countTurns(own?.clock ? own : (now.group ?? own), listTexts(said, 'number'));
  if (isNothing) {
    // "Minute 4: rest"
    if (now.group?.clock && hasTag(said, 'rest')) now.group.pause = now.group.clock.every;
    // "Squats 2x10. Only go as low as is comfortable."
    else if (line.isFurther && line.marks.length === 0 && now.last.length > 0 && !isSmallTalk(line.text))
      now.last.at(-1)?.notes.push(line.text.trim().replace(/[.!]$/, ''));
    else {
      // "Ice for 10 min afterwards", apart from the last day's list, is said of all of them.
      const isOfAll = line.isApart && now.last.length > 0 && !now.next.some(({ role }) => role === 'work');
      tell(now, withoutTags(line, 'exercise', ...SETS), isOfAll ? {} : place, { is: 'note' });
    }
    return;
  }
  const held =
    own ??
    (now.group && belongsTo(now.group, said, entries, listAbove(now), now.next[0]) ? now.group : undefined);
  if (!held && !timeRounds(now, said, entries)) now.group = undefined;
  const members = held && isInline ? withinTurn(said, entries) : entries;
  for (const entry of members) if (held) entry.group = held;
  if (held?.load)
    for (const entry of entries)
      if (!entry.sets.some((set) => has(set, 'WEIGHT')) && takesWeight(entry, true))
        entry.sets = mergeSets(entry.sets, [{ target: held.load }], false);
  // "5 min on the rower to warm up, then front squats 2x8"
  const isWarmUp = ({ sets }: Entry) => sets.length > 0 && sets.every(({ type }) => type === 'warmup');
  const [first] = entries;
  if (first && !first.group && isWarmUp(first) && isActivity(first.exerciseName) && !entries.every(isWarmUp))
    first.group = { ...WARM_UP_GROUP };
  if (now.shared) for (const entry of entries) shareSets(entry, now.shared);
  if (hasTag(said, 'same')) repeatAbove(now, entries, listTexts(said, 'same').join(' '));
  weighAsAbove(now, said, entries);
  if (now.cue) entries[0]?.notes.push(now.cue);
  now.cue = undefined;
  now.last = entries;
  tell(now, line, place, { is: 'work', entries, when: undefined });
  // "5x5, start at 60 kg, add 2.5 kg each week"
  const perhaps = PERHAPS.exec(said.text);
  const last = entries.at(-1);
  // "3x8, when you get 8 add 2.5 kg"
  if (hasTag(said, 'step') && perhaps && last) {
    const from = Math.min(
      perhaps.index,
      ...said.marks.flatMap(({ tag, start }) => (tag === 'step' ? start : [])),
    );
    last.notes.push(said.text.slice(from).trim());
    return;
  }
  const steps = hasTag(said, 'step')
    ? readSayings(withoutTags(said, ...SETS, 'exercise', 'load', 'rest'), now.context)
    : [];
  // "5-5-3-3-3, go up each set"
  if (steps.length === 0) noteSteps(said, entries);
  const of = entries.flatMap(({ exerciseName, called }) => (exerciseName ? called : []));
  // "Deadlift 1x5 at 120, every Tuesday 2.5 kg more"
  const isWeekly = listTexts(line, 'day').some((day) => /^\W*(?:every|each|cada)(?!\p{L})/iu.test(day));
  for (const saying of steps) {
    const every = saying.every ?? (isWeekly ? { weeks: 1 } : undefined);
    const weeks = every ? undefined : place.weeks;
    tell(now, line, { ...place, weeks }, { is: 'said', saying: { ...saying, ...(every && { every }), of } });
  }
}

/** "Make it 5x5 min" */
const SAYS_NOTHING = /^(?:make|do)\s+(?:it|them|that)$/i;

const ROUNDS = /(?<!\p{L})(?:rounds?|rondas?|asaltos?)(?!\p{L})/iu;
/** "3 min rounds, 1 min rest" above "heavy bag, 6 rounds" tells how long each of the six is. */
function timeRounds({ group }: Now, said: PlanLine, entries: readonly Entry[]): boolean {
  const aim = group?.aims.find((one) => 'DURATION' in one);
  const isOfRounds =
    aim !== undefined &&
    !hasTag(said, 'reps', 'time', 'distance') &&
    listTexts(said, 'sets').some((sets) => ROUNDS.test(sets));
  const rest = group?.between ?? group?.pause;
  if (isOfRounds)
    for (const entry of entries)
      entry.sets = mergeSets(entry.sets, [{ target: { ...aim, ...(rest && { REST: rest }) } }], false);
  return isOfRounds;
}

const CLAUSE = /^(?:[^,;.()]|[.,](?=\d))+(?<=\S)/;

/** What changes from set to set stands beside the exercise that it follows. */
export function noteSteps({ text, marks }: PlanLine, entries: readonly Entry[]) {
  for (const [index, { tag, start }] of marks.entries()) {
    const next = marks[index + 1];
    const [words = ''] =
      CLAUSE.exec(text.slice(start, next && next.tag !== 'often' ? next.start : undefined)) ?? [];
    const ahead = text.slice(0, start);
    if (tag === 'step' && words.includes(' ') && !SAYS_NOTHING.test(words))
      (entries.findLast(({ called }) => ahead.includes(called)) ?? entries.at(-1))?.notes.push(words);
  }
}

/** "Legs (3 sets each)" and "1x8-12 @ RIR 2:" are told once for all exercises below them. */
function shareSets(entry: Entry, { sets, isCounted }: Entry) {
  if (isOpen(entry)) entry.sets = mergeSets(sets, entry.sets, false);
  else if (isCounted && !entry.isCounted) entry.sets = sets.flatMap(() => entry.sets.slice(0, 1));
  else return;
  entry.isCounted ||= isCounted;
}

/** "Paused bench: same", and "day 2: squat, same", which is done as what the day above begins with */
function repeatAbove({ last, facts }: Now, entries: readonly Entry[], as: string) {
  const day = facts.findLast(({ is }) => is === 'work')?.head;
  // "Then triset: face pulls, curls, same as Monday" is done as what Monday ends with.
  const [weekday] = readWeekdays(as);
  const named = weekday ? listWork(facts.filter(({ head }) => head?.weekdays.includes(weekday))) : [];
  const above = named.at(-1) ?? last.at(-1) ?? listWork(facts.filter(({ head }) => head === day))[0];
  for (const entry of entries)
    if (above && isOpen(entry))
      Object.assign(entry, { sets: structuredClone(above.sets), isCounted: above.isCounted });
}

const AS_ABOVE =
  /(?<!\p{L})(?:same|mism[oa]s?)\s+(?:weights?|dumbbells?|(?:kettle)?bells?|kbs?|dbs?|ones|pesos?|pesas|mancuernas)(?!\p{L}|\s+(?:for|on|in|across|en|para)\s+(?:all|every|each|tod[oa]s|cada)(?!\p{L}))/iu;

/** "Renegade rows, same dumbbells" and "squat, same weight as Monday" */
function weighAsAbove({ facts }: Now, { text }: PlanLine, entries: readonly Entry[]) {
  if (!AS_ABOVE.test(text)) return;
  const above = listWork(facts).toReversed();
  for (const entry of entries) {
    if (entry.sets.some((set) => has(set, 'WEIGHT'))) continue;
    const same = above.filter(({ exerciseName }) => exerciseName === entry.exerciseName);
    const load = [...same, ...above].flatMap(({ sets }) => sets).find((set) => has(set, 'WEIGHT'));
    const weights = Object.entries(load?.target ?? {}).filter(([code]) => code.startsWith('WEIGHT'));
    if (weights.length > 0)
      entry.sets = mergeSets(entry.sets, [{ target: Object.fromEntries(weights) }], false);
  }
}
