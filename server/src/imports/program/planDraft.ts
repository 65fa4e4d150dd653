import type { AimsOfAll } from '../lines/aimsOfAll.ts';
import { EASIER_FIRST, readWeightChange } from '../lines/changeWeights.ts';
import { saysOnlyChange } from '../lines/saysOnlyChange.ts';
import type { MoreSets, WrittenEntry as Entry } from '../sets/exerciseLine.ts';
import { giveRests, restBehindPart, type GroupRest, restBehindGroups } from './giveRests.ts';
import { noteSteps } from './noteSteps.ts';
import type { StepOfMany } from '../lines/stepsOfMany.ts';
import { GOES_ON } from '../text/writeDeloads.ts';
import { fillWeeks } from './fillWeeks.ts';
import type { GrowingEffort } from '../lines/growingEffort.ts';
import type { Reading } from '../sets/Reading.ts';
import {
  type Block,
  type Day,
  daysOf,
  type ExerciseGroup,
  findDay,
  placeWeeks,
  saysNothing,
} from './Block.ts';
import { changeWeek, easeWeek } from './changeWeek.ts';
import { changeOwn, type OwnChanges } from './ownChanges.ts';
import { type SharedWork, toProgram } from './toProgram.ts';
import { readDayType, WEEKDAY_NAMES, type WeekHeader } from '../lines/planHeaders.ts';
import type { Rest } from '../lines/rests.ts';
import { ADDED, AS_WRITTEN, EASIER_BY, SAME, SAME_BEHIND, USES } from '../lines/weekWords.ts';
import type { TrainingMax } from '../lines/weightLists.ts';
import type { WorkOfEach } from '../lines/workOfEach.ts';

import {
  addEntry,
  addWords,
  changeDays,
  countsReps,
  dropTotal,
  endWarmUp,
  isCalled,
  isEmpty,
  isLoaded,
  isWarmUp,
  numbered,
  setEffort,
  setWeight,
  takeAims,
  toTemplate,
  withRest,
  withStep,
} from './planEntries.ts';

export type PlanDraft = ReturnType<typeof createPlanDraft>;

/** A plan while it is being read: its weeks, their days, and what else is said. */
export function createPlanDraft(isSpanish: boolean) {
  const blocks: Block[] = [];
  const intro: string[] = [];
  const about: string[] = [];
  const pauses: { seconds: number; days: readonly Day[] }[] = [];
  const groupRests: GroupRest[] = [];
  const restsAhead: { rests: readonly Rest[]; days: readonly Day[] }[] = [];
  const endings: { type: string; days: readonly Day[] }[] = [];
  const steps: StepOfMany[] = [];
  const ofEach: SharedWork[] = [];
  let firstEffort: number | undefined;
  /** Exercises whose sets have lines of their own. */
  const listed = new WeakSet<Entry>();
  const maxes: TrainingMax[] = [];
  const weights: TrainingMax[] = [];
  const aims: { told: AimsOfAll; days: readonly Day[] }[] = [];
  /** The days that the next exercises belong to: "Mon & Thu" are two. */
  let days: Day[] = [];

  const currentBlock = () => {
    const last = blocks.at(-1) ?? { from: 1, to: 1, title: '', notes: '', days: [], isUnannounced: true };
    if (blocks.length === 0) blocks.push(last);
    return last;
  };
  const openDays = (weekdays: readonly number[], title: string, isNumbered = false) => {
    const block = currentBlock();
    const again = block.days.filter(({ weekday }) => weekday && weekdays.includes(weekday));
    if (again.some((day) => days.includes(day))) {
      // "Mon PM"
      days = again;
      return;
    }
    // Monday comes again, so it is the next week.
    if (again.length > 0)
      blocks.push({ from: block.to + 1, to: block.to + 1, title: '', notes: '', days: [] });
    const places = weekdays.length > 0 ? weekdays : [undefined];
    days = places.map((weekday) => ({
      title: title.replace(/^\((.*)\)$/, '$1') || (weekday ? (WEEKDAY_NAMES[weekday - 1] ?? '') : ''),
      type: readDayType(title),
      ...(weekday && { weekday }),
      ...(isNumbered && { isNumbered }),
      notes: [],
      entries: [],
    }));
    currentBlock().days.push(...days);
  };

  /** "Same as week 1", or as the week before. */
  const findWeek = (line: string): Block | undefined => {
    if (!SAME.test(line) && !ADDED.test(line)) return undefined;
    const number = Number(/\b(?:w(?:ee)?k|semana|que\s+la)\s*(\d+)/i.exec(line)?.[1]);
    return blocks.find(({ from, to }) => number >= from && number <= to) ?? blocks.at(-1);
  };

  /** "As in week 1" is the same day of that week. */
  const findDayOfWeek = (wanted: string): Day | undefined => {
    const [, number, last] =
      /\b(?:(?:week|wk|semana)\s*(\d+)|(last\s+week|semana\s+pasada))/i.exec(wanted) ?? [];
    const week = last
      ? blocks.at(-2)
      : blocks.find(({ from, to }) => Number(number) >= from && Number(number) <= to);
    const place = currentBlock().days.findIndex((day) => days.includes(day));
    const [day] = days;
    return week?.days.find((one, index) => (day?.weekday ? one.weekday === day.weekday : index === place));
  };

  return {
    isOpenWeek: ({ from }: WeekHeader) => from !== undefined && blocks.at(-1)?.named === from,
    /** The only week so far is that of all others, too. */
    lastUntil(week: number) {
      const [only] = blocks;
      if (only?.isUnannounced && blocks.length === 1 && only.to === 1) only.to = Math.max(1, week);
    },
    openWeek({ from, to, rest }: WeekHeader) {
      // What is like an earlier week rests like it.
      restBehindGroups(groupRests);
      // What stands above "Week 1" belongs to it.
      const above = from === 1 && blocks.at(-1)?.isUnannounced ? (blocks.pop()?.days ?? []) : [];
      if (from && from > 2) this.lastUntil(from - 1);
      const end = blocks.at(-1)?.to ?? 0;
      // What is said of "Week 4" and of "Week 8" leaves those between them as they were.
      if (from && end > 0 && from > end + 1 && blocks[0]?.isUnannounced)
        this.openWeek({ from: end + 1, to: from - 1, rest: 'go on' });
      const before = blocks.at(-1);
      const model = findWeek(rest.replace(EASIER_FIRST, ''));
      const { isDeload, volume, way, by } = readWeightChange(rest);
      const setBackIn = by?.amount === -Infinity ? by.unit : undefined;
      const isEasier = !model && before !== undefined && Boolean(isDeload || volume || way || setBackIn);
      const regular = blocks.findLast((block) => !block.otherwise);
      const { since = regular?.from } = regular ?? {};
      if (regular && GOES_ON.test(rest)) {
        const copy = () => structuredClone(daysOf(regular));
        blocks.push({
          ...placeWeeks(before, from, to),
          named: from,
          title: '',
          notes: '',
          days: [],
          copy,
          since,
          paused: [...(regular.paused ?? []), ...(before?.setBack ? [before.setBack] : [])],
        });
        days = [];
        return;
      }
      const isChanged = !model && !isEasier && saysOnlyChange(rest);
      // What was said of these days so far holds for them as they are now.
      if (isChanged)
        for (const [index, day] of changeDays(above, rest).entries()) Object.assign(above[index] ?? {}, day);
      const added = ADDED.test(rest) ? readWeightChange(rest).by?.amount : undefined;
      // "+5 kg" and then "+10 kg" both begin at the week before them.
      const isFurther = added && before?.added && Math.abs(added) > Math.abs(before.added.amount);
      const base = (isFurther ? before?.added?.base : model && daysOf(model)) ?? [];
      const plain = rest.replace(/^\((.*)\)$/, '$1');
      blocks.push({
        ...placeWeeks(before, from, to),
        named: from,
        title: model || AS_WRITTEN.test(rest) ? '' : plain.replace(isDeload ? EASIER_BY : '', ''),
        notes: model || (isEasier && /rpe|rir/i.test(rest)) ? rest : '',
        days: model ? withStep(changeDays(base, rest), rest, from !== to, isSpanish) : above,
        ...(isChanged &&
          regular && { copy: () => changeWeek(daysOf(regular), rest, steps, isSpanish), since }),
        ...(added && { added: { amount: added, base } }),
        ...(isEasier && {
          otherwise: [],
          copy: () => easeWeek(before, rest, steps, isSpanish),
          setBack: setBackIn,
        }),
        ...(setBackIn && { since }),
        ...(!isEasier &&
          !isChanged &&
          before &&
          USES.test(rest) && { otherwise: [], copy: () => structuredClone(daysOf(before)) }),
      });
      // "Squat (TM 100)" goes on with the sets of week 1.
      days = above.length === 1 ? above : [];
    },
    /** "Squats 4x8, everything else the same" */
    openChangedWeek(week: WeekHeader, changes: OwnChanges) {
      this.openWeek({
        ...week,
        rest: SAME.test(changes.others) ? changes.others : `same, ${changes.others}`,
      });
      Object.assign(currentBlock(), { notes: week.rest, days: changeOwn(currentBlock().days, changes) });
    },
    listExercises: () =>
      blocks.flatMap(({ days: held }) =>
        held.flatMap(({ entries }) => entries.map(({ exerciseName }) => exerciseName ?? '')),
      ),
    /** "Same as week 1" below the name of a week that says nothing else. */
    copyWeek(line: string, changes?: OwnChanges): boolean {
      const open = blocks.at(-1);
      if (!open || open.days.length > 0 || blocks.length === 1) return false;
      blocks.pop();
      const model = findWeek(line) ?? (/^(?:de-?load|descarga)\b/i.test(line) ? blocks.at(-1) : undefined);
      blocks.push(open);
      if (model) {
        const copied = changeDays(model.days, changes?.others ?? line);
        Object.assign(open, { notes: line, days: changes ? changeOwn(copied, changes) : copied });
      }
      return model !== undefined;
    },
    openDays: (weekdays: readonly number[], title: string, name: string) =>
      openDays(weekdays, (SAME.test(title) ? '' : title.replace(SAME_BEHIND, '')) || name, /\d$/.test(name)),
    hasManyDays: () => blocks.flatMap((block) => block.days).length > 1,
    /** "On Thursdays warm up first" is said of the days that are there. */
    hasDoneDays: (weekdays: readonly number[]) =>
      weekdays.length > 0 &&
      weekdays.every((weekday) =>
        blocks.at(-1)?.days.some((day) => day.weekday === weekday && day.entries.length > 0),
      ),
    /** In a week of weekdays, "Push" is no day of its own. */
    hasWeekdays: () => blocks.at(-1)?.days.some(({ weekday }) => weekday) ?? false,
    /** It names the open weekday, unless that has begun. */
    nameOpenDay(title: string): boolean {
      if (!days.some(({ weekday }) => weekday)) return false;
      const isNew = days.length > 0 && days.every(({ entries }) => entries.length === 0);
      if (isNew) for (const day of days) Object.assign(day, { title, type: readDayType(title) });
      return isNew;
    },
    /** "Same as Monday" for a day that says nothing else. */
    copyDay(line: string): boolean {
      const wanted = SAME.exec(line.replace(/^[^:-]{2,20}\s?[-:]\s+/, ''))?.[1];
      const model = wanted && (findDay(currentBlock().days, wanted) ?? findDayOfWeek(wanted));
      if (!model || days.some(({ entries }) => entries.length > 0)) return false;
      for (const day of days) {
        day.entries = changeDays([model], line)[0]?.entries ?? [];
        // "…, but with less weight"
        if (/\bbut\b/i.test(wanted)) day.notes.push(line);
      }
      return true;
    },
    addEntries(entries: readonly Entry[], group: ExerciseGroup | undefined) {
      if (days.length === 0) {
        openDays([], '');
        for (const day of days) day.isUnannounced = true;
      }
      if (group?.pause) groupRests.push({ group, days });
      for (const day of days) {
        for (const entry of structuredClone(entries)) {
          const rested = group?.between ? withRest(entry, group.between) : entry;
          addEntry(day.entries, { ...rested, ...(group && toGroupFields(group)) });
        }
      }
    },
    /** Two circuits of a day are two, though both are called "3 rounds". */
    nameGroup(name: string): string {
      const ids = new Set(days.flatMap(({ entries }) => entries.map((entry) => entry.exerciseGroupId)));
      let [own, count] = [name, 1];
      while (ids.has(own.toLowerCase())) own = `${name} (${(count += 1)})`;
      return own;
    },
    /** Whether nothing is said yet of how often the exercise above is done. */
    lacksSets: () => days.some(({ entries }) => entries.at(-1)?.exerciseData?.every(isEmpty)),
    /** Says more of the exercise above: each of its sets in a line of its own, or all of them below its name. */
    addSets({ exerciseData, exerciseTempo, ...words }: MoreSets, isInGroup: boolean): boolean {
      const open = days.flatMap(({ entries }) => entries.at(-1) ?? []);
      for (const entry of open) {
        // "6x400 m" below "Warm-up: 10 min jog" is the work itself.
        if (!isInGroup && entry.exerciseGroupType === 'WARMUP' && !entry.exerciseData?.every(isEmpty))
          endWarmUp(entry);
        const known = entry.exerciseData ?? [];
        const isOutline =
          !listed.has(entry) &&
          !known.some((set) => isLoaded(set) || isWarmUp(set)) &&
          (known.every(isEmpty) || exerciseData?.some(isLoaded));
        const all = [...(isOutline ? [] : known), ...structuredClone(exerciseData ?? [])];
        entry.exerciseData = numbered(all.toSorted((a, b) => Number(isWarmUp(b)) - Number(isWarmUp(a))));
        listed.add(entry);
        entry.exerciseTempo ??= exerciseTempo ?? null;
        addWords(entry, words);
        entry.measurementTemplate = toTemplate(entry.exerciseData);
      }
      return open.length > 0;
    },
    /** What belongs to the open day, or to all of the plan. */
    addNote(line: string, isGeneral: boolean) {
      if (blocks.length === 0) intro.push(line);
      else if (!isGeneral && saysNothing(currentBlock()))
        currentBlock().notes = [currentBlock().notes, line].filter(Boolean).join('\n');
      else if (isGeneral || days.length === 0) about.push(line);
      else days.at(-1)?.notes.push(line);
    },
    /** Each set rests so long, unless the text says otherwise. */
    restEverywhere(seconds: number) {
      pauses.push({ seconds, days });
    },
    /** How hard the first week is, wherever no exercise says so. */
    beginWithEffort({ rpe, step }: GrowingEffort) {
      firstEffort = rpe;
      steps.push({ written: `+${step} rpe` });
    },
    /** What every session begins or ends with. */
    addToEach(entries: readonly Entry[], { isFirst, of }: WorkOfEach) {
      const isKnown = ofEach.some((one) => JSON.stringify(one.entries) === JSON.stringify(entries));
      if (!isKnown) ofEach.push({ entries, isFirst, of });
    },
    /** "Last set to failure on all" */
    endEachWith(type: string) {
      endings.push({ type, days });
    },
    /** So much more weight in each week, or each time, wherever one is told. */
    stepEachTime(step: StepOfMany) {
      steps.push(step);
    },
    /** What percentages are of, said once for all lifts. */
    knowMaxes(known: readonly TrainingMax[]) {
      maxes.push(...known);
    },
    /** What each lift begins with, said once for all days. */
    knowWeights(known: readonly TrainingMax[]) {
      weights.push(...known);
    },
    /** Said once for all exercises that tell no weight, or no repetitions, of their own. */
    aimEverywhere(told: AimsOfAll) {
      // Right below "Monday" it is said of that day.
      aims.push({ told, days: days.filter(({ entries }) => entries.length === 0) });
    },
    /** Rests of the exercises above that have none. */
    restAfter(rests: readonly Rest[], isForAll = false): boolean {
      const meant = isForAll ? blocks.flatMap((block) => block.days) : days;
      const [only] = rests;
      // "Rest 2 min" above all days
      if (only && rests.length === 1 && !only.names && blocks.length === 0) {
        pauses.push({ seconds: only.seconds, days });
        return true;
      }
      // "2 min after A, 1 min after B" are supersets.
      if (rests.every(({ names }) => /^(?:after\s+)?[a-f]\d?$/i.test(names ?? ''))) {
        for (const { names, seconds } of rests) {
          const name = `Superset ${names?.replace(/\d$/, '').slice(-1).toUpperCase()}`;
          groupRests.push({ group: { type: 'SUPERSET', name, pause: seconds }, days: meant });
        }
        return true;
      }
      // "Rest: 3', 2', 1'" is one for each exercise.
      if (rests.length > 1 && rests.every(({ names }) => !names)) {
        if (days.length === 0 || days.some(({ entries }) => entries.length !== rests.length)) return false;
        for (const day of days)
          day.entries = day.entries.map((entry, index) => withRest(entry, rests[index]?.seconds ?? 0));
        return true;
      }
      if (giveRests(meant, rests)) return true;
      // "Take 2 min between the big lifts" above them
      if (days.every(({ entries }) => entries.length === 0)) restsAhead.push({ rests, days });
      return false;
    },
    /** "Repeat 3 times" below exercises that stand with one set each. */
    repeatAll(rounds: number, pause: number | null): boolean {
      const once = days.flatMap(({ entries }) =>
        entries.filter((entry) => !entry.exerciseGroupId && entry.exerciseData?.length === 1),
      );
      const group: ExerciseGroup = { type: 'CIRCUIT', name: `${rounds}x`, ...(pause && { pause }) };
      for (const entry of once) {
        const [set] = entry.exerciseData ?? [];
        if (!set) continue;
        entry.exerciseData = numbered(Array.from({ length: rounds }, () => structuredClone(set)));
        Object.assign(entry, toGroupFields(group));
      }
      if (pause) groupRests.push({ group, days });
      return once.length > 1;
    },
    restBehindPart: (seconds: number) => restBehindPart(days, seconds),
    /** How the exercise above is done. */
    addRemark(line: string): boolean {
      const open = days.flatMap(({ entries }) => entries.at(-1) ?? []);
      for (const entry of open) addWords(entry, { exerciseNotes: line, writtenAs: line });
      return open.length > 0;
    },
    /** Whoever does two exercises in turn rests behind the last of them. */
    restAfterRounds(seconds: number, isOfLast = false, isForAll = false): boolean {
      const meant = isForAll ? blocks.flatMap((block) => block.days) : days;
      const held = meant.flatMap(({ entries }) => {
        const last = entries.at(-1)?.exerciseGroupId;
        return entries.filter(
          ({ exerciseGroupId: id, exerciseGroupType: type }) =>
            id && type !== 'SECTION' && (isOfLast ? id === last : !AT_FIXED_TIMES.test(id)),
        );
      });
      for (const { exerciseGroupName, exerciseGroupType } of held) {
        if (!exerciseGroupName || !exerciseGroupType) continue;
        groupRests.push({
          group: { name: exerciseGroupName, type: exerciseGroupType, pause: seconds },
          days: meant,
        });
      }
      return held.length > 0;
    },
    finish(length: { low: number; high: number } | undefined, reading: Reading) {
      restBehindGroups(groupRests);
      const all = fillWeeks(blocks);
      for (const entry of all.flatMap(({ entries }) => entries)) {
        dropTotal(entry);
        const max = maxes.find(({ name }) => isCalled(entry.exerciseName ?? '', name));
        if (max) entry.trainingMaxKg ??= max.kg;
        const weight = weights.find(({ name }) => isCalled(entry.exerciseName ?? '', name));
        if (weight && !entry.exerciseData?.some(isLoaded)) setWeight(entry, weight);
      }
      for (const { told, days: held } of aims) takeAims(held.length > 0 ? held : all, told);
      for (const { type, days: held } of endings) {
        // Said once it holds for the plan, and otherwise for the day above.
        for (const { entries } of endings.length > 1 ? held : all) {
          for (const entry of entries) {
            const last = entry.exerciseData?.at(-1);
            if (last && !last.setType && countsReps(last)) last.setType = type;
          }
        }
      }
      for (const entry of firstEffort ? all.flatMap(({ entries }) => entries) : [])
        setEffort(entry, firstEffort ?? 0);
      for (const { rests, days: held } of restsAhead) giveRests(held.length > 0 ? held : all, rests);
      // Said once, or once in each week, it holds for the plan, and otherwise for the day above.
      const isOfPlan =
        pauses.length === 1 ||
        (pauses.length === blocks.length && pauses.every(({ seconds }) => seconds === pauses[0]?.seconds));
      for (const pause of pauses) {
        const easier = blocks.flatMap(({ otherwise = [] }) => otherwise);
        for (const day of isOfPlan ? [...all, ...easier] : pause.days) {
          day.entries = day.entries.map((entry) => withRest(entry, pause.seconds));
        }
      }
      noteSteps(all, steps, { ...reading, isSpanish });
      return toProgram({ blocks, intro, about, ofEach, length, reading, isSpanish });
    },
  };
}

/** Who begins every minute has no other rest. */
const AT_FIXED_TIMES = /emom|e\d?mom|amrap|^every|^cada/;

const toGroupFields = ({ type, name }: ExerciseGroup) => ({
  exerciseGroupId: name.toLowerCase(),
  exerciseGroupName: name,
  exerciseGroupType: type,
});
