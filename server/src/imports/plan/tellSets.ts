/*
 * Gives a line of sets that stands alone to entries the days already hold, and builds a new entry
 * where none is meant. `tellSets` first deals with main-lift and rest-only lines, then narrows the
 * candidates from `meant` to `asked` and puts rewritten entries in the place of old ones. With
 * nobody meant, it looks for a subject in the line, the day's title and the plan's titles. The
 * days are changed in place, and `isSubject` and `begunIn` stay on entries for later lines to
 * find, so lines have to be told in written order.
 */
import type { ImportedSet } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { hasTag, joinLines, listTexts, withoutTags } from '../marks/MarkedLine.ts';
import type { Mark, MarkedLine } from '../marks/tags.ts';
import { findSame } from '../names/findSame.ts';
import { holdsName } from '../names/isCalled.ts';
import { COMPOUNDS, IS_BODYWEIGHT } from '../names/lifts.ts';
import { saysTools } from '../names/saysTools.ts';
import { takesWeight } from '../names/takesWeight.ts';
import { isEmpty } from '../work/entries.ts';
import { restBehindPart } from '../work/restBehindPart.ts';
import { addEntry, isWalk, leaveGroup } from './addEntry.ts';
import type { IsExercise, Reading } from '../values/Reading.ts';
import { OF_REPS, readCount, readTimes } from '../values/readAmounts.ts';
import { isOneWay, isRun } from '../values/measures.ts';
import { readWork } from '../work/readWork.ts';
import { FAR, findSubject } from './findSubject.ts';
import type { PlanDay } from './PlanDay.ts';
import { sayAgain } from './sayAgain.ts';
import { openGroup, readPauses } from './telling/readGroup.ts';
import { inGroup } from './telling/inGroup.ts';
import { ACTIVITY } from './telling/tellWork.ts';
import { isCountedPart } from './withoutParts.ts';
import { fitAims } from './rules/fitAims.ts';
import { createSetsCheck } from './rules/createSetsCheck.ts';
import type { PlanEntry, PlanLine, Told } from './Told.ts';

export interface Context {
  reading: Reading;
  isExercise: IsExercise;
  /** Of the plan, which may name its only lift. */
  titles: readonly string[];
}

const isBarbellLift = (name: string) =>
  COMPOUNDS.test(name) && !IS_BODYWEIGHT.test(name) && !/pulldown|pushdown/i.test(name);

type Said = Pick<MarkedLine, 'text' | 'marks'>;

type Sets = Extract<Told, { is: 'sets' }>;

/** "Leg press 40 kg" */
const isOnlyLoaded = ({ setMeasurements, setType }: ImportedSet) =>
  !setType && (setMeasurements ?? []).every(({ measurementCode }) => measurementCode === 'WEIGHT');
/**
 * Of a lift with parts only the first is looked at, and missing or empty `exerciseData` counts as
 * lacking. A set with nothing but WEIGHT still lacks aims; one with a second measurement code
 * doesn't.
 */
const lacksAims = (entry: PlanEntry) =>
  ((!isActivity(entry) && entry.parts?.[0]) || entry).exerciseData?.every(
    (set) => isEmpty(set) || isOnlyLoaded(set),
  ) ?? true;

const hasAims = (line: Said) => hasTag(line, 'reps', 'time', 'distance') || isCountedPart(line);

const isAround = ({ group }: PlanEntry) => group?.type === 'WARMUP' || group?.type === 'COOLDOWN';

const isMeasured = (line: Said) =>
  (hasTag(line, 'time', 'distance') && !hasTag(line, 'reps')) || isCountedPart(line);

export const isActivity = ({ exerciseName }: PlanEntry) => ACTIVITY.test(exerciseName ?? '');

/** Beside a front squat, "squat" is the other one. */
export function createNameCheck(days: readonly PlanDay[], name: string): (entry: PlanEntry) => boolean {
  const isSame = findSame(
    days.flatMap(({ entries }) => entries.map(({ exerciseName }) => exerciseName ?? '')),
    name,
  );
  const isKnown = days.some(({ entries }) => entries.some(({ exerciseName }) => isSame(exerciseName ?? '')));
  // "The chair" is how "getting up from the chair" was written.
  return ({ exerciseName, line }) =>
    isKnown
      ? isSame(exerciseName ?? '')
      : listTexts(line, 'exercise')
          .slice(0, 1)
          .some((written) => holdsName(written, name));
}

/**
 * Passed to `weeks` to get the key `begunIn`. Keys are compared as text, so the number must be the
 * same for each line: weeks 3 and 4 give "3,4".
 */
const MOST_WEEKS = 52;
const OF_GYM = /(?<!\p{L})(?:gym|gimnasio|strength|fuerza|pesas|weights|yoga|pilates|core)(?!\p{L})/iu;

/** Gives sets that stand alone to the exercises that they are said of, or to the one that the day or the plan is called by. */
export function tellSets(
  days: readonly PlanDay[],
  { line, of, group, weeks, isOfMain, mainLifts }: Sets,
  context: Context,
  isLifted = false,
) {
  const { reading, isExercise, titles } = context;
  if (isOfMain) {
    for (const day of days) tellMainLift(day, line, context, mainLifts);
    return;
  }
  // A line without marks ends here too, because `every` is true of an empty list. A rest with
  // `weeks` goes on to the code below, which tells it for those weeks.
  if (line.marks.every(({ tag }) => tag === 'rest') && !weeks) {
    const [seconds] = readTimes(line.marks[0]?.text ?? '', reading);
    if (seconds)
      for (const { entries } of days) for (const last of entries.slice(-1)) restBehindPart(last, seconds);
    return;
  }
  // Has to come before `all` is gathered, which would otherwise still hold the walks that this
  // takes out.
  if (weeks && isMeasured(line) && !hasTag(line, 'sets', 'rounds')) for (const day of days) endTurns(day);
  const all = days.flatMap((day) => day.entries.flatMap((entry) => (entry.isOfEach ? [] : { day, entry })));
  const named = of ? all.filter(({ entry }) => of.some((text) => entry.line.text.startsWith(text))) : [];
  const open = all.filter(({ entry }) => lacksAims(entry));
  const begunIn = weeks?.(MOST_WEEKS).join();
  // "200 m easy" and below it "8x50 m" of the same day
  const isBehind = ({ begunIn: own }: PlanEntry) => isMeasured(line) && own !== undefined && own === begunIn;
  // "Week 1: 5 km" makes an entry with the key "1". "Week 2: 6 km" has the key "2" and so rewrites
  // it, while another distance for week 1 has the same key and becomes an entry of its own if
  // nothing else on the day can take it.
  const subjects = weeks ? all.filter(({ entry }) => entry.isSubject && !isBehind(entry)) : [];
  const isOfWeek =
    weeks !== undefined &&
    (!isMeasured(line) || all.some(({ entry }) => isActivity(entry) && !isBehind(entry)));
  // "5 min to cool down" comes behind what the week does.
  const ways = line.marks.filter(({ tag }) => tag === 'time' || tag === 'distance');
  // One amount with a kind is extra work, so nobody is meant and a subject is looked for. With two
  // amounts the usual choice below applies.
  const isFurther = hasTag(line, 'kind') && isMeasured(line) && named.length === 0 && ways.length < 2;
  // Goes from the surest to the widest: entries that are named or are subjects, then those that
  // lack aims, and at last all. Below entries that have their sets, "3x10" without weeks is said
  // of none of them and goes on to the search for a subject, while "RPE 8" is said of all.
  const meant = isFurther
    ? []
    : named.length + subjects.length > 0
      ? [...named, ...subjects]
      : open.length > 0 && !isMeasured(line)
        ? open
        : hasAims(line) && !isOfWeek
          ? []
          : all;
  // Beside "chin-ups 5x10", "week 1: 65% x 5" is said of the day's main lift.
  const isOfLift =
    weeks !== undefined &&
    named.length + subjects.length + open.length === 0 &&
    hasAims(line) &&
    listTexts(line, 'load').some((load) => load.includes('%'));
  if (isOfLift && days.some(({ entries }) => entries.length > 1)) {
    for (const day of days) tellMainLift(day, line, context);
    return;
  }
  // "Week 2: 75%" is said of bench presses, and not of flyes and planks.
  const isShare = line.marks.every(
    ({ tag, text }) => ['load', 'step'].includes(tag) && /^[\d.,\s-]+%/.test(text),
  );
  // "Week 1: 4x6 @ 70%" is none for the abs behind the squats.
  const hasShare = weeks !== undefined && listTexts(line, 'load').some((load) => load.includes('%'));
  const lifts = meant.filter(({ entry: { exerciseName } }) => isBarbellLift(exerciseName ?? ''));
  // "From week 3 on 8 kg dumbbells" is nothing for planks and jumps.
  const isWeight = !of && line.marks.every(({ tag, text }) => tag === 'load' && !text.includes('%'));
  const isHeld = ({ entry }: (typeof meant)[number]) =>
    !hasTag(entry.line, 'time') && takesWeight(entry, saysTools(line.text));
  const held = isWeight ? meant.filter(isHeld) : [];
  const isRound = hasTag(line, 'rounds') && !hasAims(line);
  // Has to run before `turned` is filtered: it puts exercises in a circuit by changing the very
  // objects that `meant` holds.
  if (isRound) goInRounds(days, line, reading);
  // `goInRounds` reads the rest as the pause of the circuit; left in, it would be said of each
  // exercise as well.
  const told = isRound ? withoutTags(line, 'rest') : line;
  // Who goes round twice doesn't warm up twice.
  const turned = isRound ? meant.filter(({ entry }) => entry.group?.type === 'CIRCUIT') : [];
  const regular = isRound ? meant.filter(({ entry }) => !isAround(entry)) : [];
  // Where "@ RPE 7" stands beside the first lifts alone, "week 2: RPE 8" is said of them.
  const isEffort = weeks !== undefined && line.marks.every(({ tag }) => tag === 'effort');
  const felt = isEffort ? meant.filter(({ entry }) => hasTag(entry.line, 'effort')) : [];
  // Nobody has four repetitions left on the bike.
  const left = isEffort && OF_REPS.test(line.text) ? meant.filter(({ entry }) => !isOneWay(entry)) : [];
  // A day without entries doesn't count against it. If a day begins with an entry that has no
  // effort of its own, `felt` is passed over.
  const areFirst = days.every(({ entries: [first] }) => !first || felt.some(({ entry }) => entry === first));
  // The first list with anything in it wins, and `meant` is the default. With two of five entries
  // in `lifts`, a percentage goes to those two; with none, to all five.
  const [asked = meant] = [
    isShare || hasShare ? lifts : [],
    held,
    turned,
    regular,
    areFirst ? felt : [],
    left,
  ].filter((some) => some.length > 0);
  // "3 sets" over several exercises leaves out runs and those that the check turns down. Said of a
  // single one it skips both tests.
  const isCount = told.marks.every(({ tag }) => tag === 'sets' || tag === 'of') && asked.length > 1;
  const everyone = asked.map(({ entry }) => entry);
  const isCounted = named.length > 0 ? () => true : createSetsCheck(everyone, line.text);
  for (const { day, entry } of asked)
    // Whoever goes for a walk on Wednesday does so once.
    if (
      isCount ? !isRun(entry) && isCounted(entry) : !isRound || day.entries.length > 1 || !isActivity(entry)
    )
      sayOfFirst(day.entries, entry, hasShare, (first) => ({
        ...sayAgain(weeks ? withoutWeek(first) : first, fitAims(told, first, everyone), context),
        ...(weeks && { ofWeek: listTexts(told, 'note') }),
        ...(weeks && !of && open.length > 0 && { isSubject: true }),
      }));
  // Even if the conditions above let nobody through, the line was said of somebody and must not
  // make a new entry.
  if (meant.length > 0) return;
  for (const day of days) {
    const isMoved = isMeasured(line);
    const moved =
      isMoved && !OTHER_WAY.test(line.text) ? day.entries.find(isActivity)?.exerciseName : undefined;
    const isGym =
      (OF_GYM.test(day.head.title) || day.entries.some((entry) => !isActivity(entry)) || isLifted) &&
      !listTexts(line, 'distance').some((way) => FAR.test(way));
    // The texts go from nearest to widest. Rests are cut from the line first, so that a walk
    // between two runs isn't taken for the subject.
    const subject =
      moved ?? findSubject([withoutRests(line), day.head.title, ...titles], isMoved, isExercise, isGym);
    const last = day.entries.at(-1);
    // Without a subject, sets are said of the last exercise. A time or distance, or a day without
    // entries, leaves the text as a note instead.
    if (!subject && last && !isMoved) day.entries[day.entries.length - 1] = sayAgain(last, line, context);
    else if (!subject) day.notes.push(line.text.trim());
    if (!subject) continue;
    // The subject is put in front of the line as if it had been written there, so its mark starts
    // at 0: "run" gets 0 to 3.
    const mark: Mark = { tag: 'exercise', text: subject, start: 0, end: subject.length };
    const [entry] = readWork(
      joinLines({ text: subject, marks: [mark] }, line),
      reading,
      isExercise,
      group?.rounds,
    );
    const fields = group && {
      group,
      exerciseGroupId: String(group.id),
      exerciseGroupName: group.name,
      exerciseGroupType: group.type,
    };
    if (!entry) continue;
    // What ends each session has to stay last, so it is taken out, the new entry is added, and it
    // is put back behind. Warm-ups keep their place.
    const behind = day.entries.filter(({ isOfEach, group: own }) => isOfEach && own?.type !== 'WARMUP');
    day.entries = day.entries.filter((one) => !behind.includes(one));
    addEntry(day.entries, {
      ...entry,
      ...(begunIn && { begunIn }),
      isSubject: true,
      writtenAs: line.text.trim(),
      ...fields,
    });
    for (const one of behind) addEntry(day.entries, one);
  }
}

/** "Week 6: 25 min without a break" is run by who ran and walked in turn before. */
function endTurns(day: PlanDay) {
  const walk = day.entries.find((entry) => isWalk(entry) && entry.group?.type === 'CIRCUIT');
  const others = day.entries.filter((entry) => entry !== walk && entry.group?.id === walk?.group?.id);
  const [run] = others;
  // Only a walk and one activity that share a circuit are undone. With a third member, or a
  // partner that is no activity, the day stays as it is.
  if (!walk || !run || others.length > 1 || !isActivity(run)) return;
  day.entries = day.entries.filter((entry) => entry !== walk);
  leaveGroup(run);
}

/** "Week 7: 3x3 heavy" is over in week 8. */
const withoutWeek = (entry: PlanEntry): PlanEntry => ({
  ...entry,
  line: {
    ...entry.line,
    marks: entry.line.marks.filter(({ tag, text }) => tag !== 'note' || !entry.ofWeek?.includes(text)),
  },
});

/** "5x10 @ 50%" behind the main sets stays in all weeks. */
function sayOfFirst(
  entries: PlanEntry[],
  entry: PlanEntry,
  hasShare: boolean,
  say: (first: PlanEntry) => PlanEntry,
) {
  // A share is said of the first part alone: of the parts 5x5 and 5x10, the 5x5 is rewritten and
  // the 5x10 is added behind it as it was. Without a share or without parts, `first` is the whole
  // entry.
  const [first = entry, ...others] = hasShare && !isActivity(entry) ? (entry.parts ?? []) : [];
  const again = [say(first)];
  for (const other of structuredClone(others)) addEntry(again, other);
  entries.splice(entries.indexOf(entry), 1, ...again);
}

/** The main lift of "Day 1 - Squat" is the squat, and otherwise what comes first. */
function tellMainLift(day: PlanDay, line: PlanLine, context: Context, lifts: readonly string[] = []) {
  const checks = lifts.map((lift) => createNameCheck([day], lift));
  // "Squat*", "bench*" and below "*main lifts: 3x10"
  const named = day.entries.filter((entry) =>
    checks.length > 0 ? checks.some((isNamed) => isNamed(entry)) : (entry.isSubject ?? lacksAims(entry)),
  );
  if (named.length > 1 || lifts.length > 0) {
    for (const entry of named)
      day.entries[day.entries.indexOf(entry)] = {
        ...sayAgain(entry, line, context),
        isSubject: true,
        isMain: true,
      };
    // Lifts that were asked for but aren't on this day change nothing; the first exercise doesn't
    // stand in for them.
    return;
  }
  const subject = findSubject([day.head.title], false, context.isExercise);
  const main = subject ? day.entries.find(createNameCheck([day], subject)) : day.entries[0];
  if (main) {
    // `true` limits the change to the first part of a lift, so lighter sets behind it stay.
    sayOfFirst(day.entries, main, true, (first) => ({ ...sayAgain(first, line, context), isMain: true }));
  } else if (subject) {
    const mark: Mark = { tag: 'exercise', text: subject, start: 0, end: subject.length };
    const named = joinLines({ text: subject, marks: [mark] }, line);
    const lifts = readWork(named, context.reading, context.isExercise);
    // A lift that only the title names goes to the top, ahead of what the day lists.
    day.entries.unshift(...lifts.map((entry) => ({ ...entry, isMain: true })));
  }
}

const OTHER_WAY = /(?<!\p{L})(?:bike|swim|row|erg|bici|nadar|remo)/iu;

/** Who walks back between two runs runs. */
const withoutRests = ({ text, marks }: PlanLine) =>
  marks.filter(({ tag }) => tag === 'rest').reduce((left, { text: rest }) => left.replace(rest, ' '), text);

/** "Weeks 3 and 4: go through the list twice, with 3 min between" */
function goInRounds(days: readonly PlanDay[], line: PlanLine, reading: Reading) {
  // Without a readable count it is 1, which opens no new circuit but still passes the pauses to
  // known ones.
  const rounds = readCount(listTexts(line, 'rounds').join(' '), reading) ?? 1;
  const { pauses } = readPauses(line, reading);
  const known = new Set(
    days.flatMap(({ entries }) => entries.flatMap(({ group }) => (group?.type === 'CIRCUIT' ? group : []))),
  );
  for (const group of known) Object.assign(group, pauses);
  // A circuit that is known on one day keeps new ones from being opened on the others.
  for (const { entries } of rounds > 1 && known.size === 0 ? days : []) {
    const once = entries.filter(
      ({ group, isOfEach, exerciseData }) =>
        !group &&
        !isOfEach &&
        (exerciseData?.length ?? 0) < 2 &&
        // Who marches on the spot to warm up does so once.
        exerciseData?.[0]?.setType !== 'warmup',
    );
    if (once.length < 2) continue;
    const group = { ...openGroup('CIRCUIT', 'Circuit', rounds), ...pauses };
    // Changed in place, because `tellSets` already holds these objects in `meant` and looks for
    // the group on them.
    for (const entry of once) Object.assign(entry, inGroup(entry, group));
  }
}
