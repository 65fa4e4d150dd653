/*
 * Turns the rows of an imported program into items that each need an exercise of the catalogue,
 * keeps track of what is chosen for them, and writes the choices back into the program. Groups are
 * plain values: a change returns new groups, and the ones passed in stay as they were. What ties a
 * group to its row is an id made of week, day and exercise order. So rows have to be cleaned and
 * renumbered before the groups are built, and the choices must be applied to a program that still
 * has those numbers.
 */
import { groupBy } from '../../utils/groupBy.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { CanonicalProgram, ImportedDay, ImportedEntry } from './CanonicalProgram.ts';
import { isChoice } from './choiceSlots.ts';
import { cloneProgram } from './cloneProgram.ts';
import { fitToExercise } from './fitToExercise.ts';
import type { Occurrence } from './places.ts';

/** An exercise of the catalogue, as it was chosen. */
export interface ExerciseMatchChoice {
  exerciseCode: string;
  exerciseName: string;
  exerciseThumbnailUrl: string | null;
  publishStatusCode: string | null;
  creatorProfileId: string | null;
  /**
   * Measurement codes such as WEIGHT or REPS. Null counts as an empty list when the choice is
   * applied.
   */
  exerciseMeasurements: string[] | null;
}

/**
 * Tells how the search for an item went. Whether the item is settled doesn't depend on it, see
 * `isExerciseMatchItemResolved`.
 */
export type MatchStatus = 'pending' | 'loading' | 'matched' | 'needs-review' | 'error';

/** A name of the source that needs an exercise. */
export interface ExerciseMatchItem {
  /**
   * Made by `toMatchItemId`, for example "1:2:3:alternate:0" for the first substitute of the third
   * row on day 2 of week 1.
   */
  id: string;
  type: 'primary' | 'alternate' | 'choice-option';
  sourceExerciseName: string;
  /** Items with the same one share what is chosen. */
  normalizedName: string;
  customName: string | null;
  occurrences: Occurrence[];
  /**
   * Anything but null settles the item.
   */
  selectedMatch: ExerciseMatchChoice | null;
  /**
   * Also holds a find that was too uncertain to be selected, so that it can be offered while
   * `selectedMatch` is still null.
   */
  proposedMatch: ExerciseMatchChoice | null;
  status: MatchStatus;
  errorMessage: string | null;
  /**
   * A removed item keeps its `selectedMatch`, so code that reads the selection has to look at this
   * mark first.
   */
  deleted: boolean;
  /**
   * Counts as resolved without a selection, and its code takes no part in the search for
   * duplicates.
   */
  skipMatching: boolean;
  /**
   * This and the next three fields are copied from the row, so its substitutes and options carry
   * the same values as the row itself.
   */
  choiceGroupId: string | null;
  choiceGroupName: string | null;
  choiceSlotNumber: number | null;
  choiceSlotLabel: string | null;
}

/**
 * What belongs to one row of a day: the row, its substitutes, and the options if it is a choice.
 */
export interface ExerciseMatchGroup {
  /**
   * Its id is the key by which the whole group finds its row again when the choices are applied.
   */
  primaryMatch: ExerciseMatchItem;
  alternateMatches: ExerciseMatchItem[];
  choiceOptionMatches: ExerciseMatchItem[];
}

type Groups = readonly ExerciseMatchGroup[];

/**
 * Makes names comparable: null becomes an empty text, long dashes become hyphens, and runs of
 * white space become one space. " Push–Up" and "push-up" both give "push-up".
 */
const plain = (text: string | null | undefined) =>
  (text ?? '').normalize('NFKC').toLowerCase().replaceAll(/[–—]/g, '-').replaceAll(/\s+/g, ' ').trim();

/** One group for each row of a day: the same exercise twice is two rows, and each can be changed alone. */
export function buildExerciseMatchGroups({ programWeeks }: CanonicalProgram): ExerciseMatchGroup[] {
  // A missing week or day number becomes null here. `applyExerciseMatchSelections` does the same,
  // and the ids of both would no longer agree if one of them changed.
  return programWeeks.flatMap(({ weekNumber = null, workoutProgramDays }) =>
    (workoutProgramDays ?? []).flatMap(({ dayNumber = null, workoutTitle = null, workoutData }) =>
      (workoutData ?? []).map((entry): ExerciseMatchGroup => {
        const { exerciseOrder } = entry;
        const occurrence: Occurrence = { weekNumber, dayNumber, exerciseOrder, workoutTitle };
        // Makes an item of this row. `place` counts within the type, so the first substitute and
        // the first option both have 0 and differ by their type.
        const item = (type: ExerciseMatchItem['type'], name: string, place: number): ExerciseMatchItem => ({
          id: toMatchItemId({ weekNumber, dayNumber, exerciseOrder }, type, place),
          type,
          sourceExerciseName: name,
          normalizedName: plain(name),
          customName: null,
          occurrences: [occurrence],
          selectedMatch: null,
          proposedMatch: null,
          status: 'pending',
          errorMessage: null,
          deleted: false,
          // A choice consists of its options, so the row itself isn't matched.
          skipMatching: type === 'primary' && Boolean(entry.choiceOptions?.length),
          choiceGroupId: entry.choiceGroupId ?? null,
          choiceGroupName: entry.choiceGroupName ?? null,
          choiceSlotNumber: entry.choiceSlotNumber ?? null,
          choiceSlotLabel: entry.choiceSlotLabel ?? null,
        });
        return {
          primaryMatch: item('primary', entry.exerciseName ?? '', 0),
          alternateMatches: (entry.alternateExerciseNames ?? []).map((name, index) =>
            item('alternate', name, index),
          ),
          choiceOptionMatches: (entry.choiceOptions ?? []).map(({ name }, index) =>
            item('choice-option', name, index),
          ),
        };
      }),
    ),
  );
}

/** Names an item by the row that it stands for, and by its place among those of its type. */
export const toMatchItemId = (
  row: { weekNumber: number | null; dayNumber: number | null; exerciseOrder: number },
  type: ExerciseMatchItem['type'] = 'primary',
  place = 0,
) => [row.weekNumber, row.dayNumber, row.exerciseOrder, type, place].join(':');

/** It stands for the row itself, and not for what may take its place. */
export const isPrimaryItem = (itemId: string) => itemId.endsWith(':primary:0');

/**
 * The order is that of the program, with a row before its substitutes and options. The automatic
 * search goes through the names in this order.
 */
export const getAllExerciseMatchItems = (groups: Groups): ExerciseMatchItem[] =>
  groups.flatMap(({ primaryMatch, alternateMatches, choiceOptionMatches }) => [
    primaryMatch,
    ...alternateMatches,
    ...choiceOptionMatches,
  ]);

/**
 * An item with the status 'error' or 'needs-review' is resolved too once it is removed, and a
 * selection made by hand replaces that status anyway.
 */
export const isExerciseMatchItemResolved = ({ deleted, skipMatching, selectedMatch }: ExerciseMatchItem) =>
  deleted || skipMatching || selectedMatch !== null;

/**
 * Gives null for an unknown id, and for null, as no item has that as its id.
 */
export function findExerciseMatchTarget(groups: Groups, itemId: string | null) {
  for (const group of groups) {
    const item = getAllExerciseMatchItems([group]).find(({ id }) => id === itemId);
    if (item) return { group, item };
  }
  return null;
}

/**
 * The one way in which items are changed here. `change` must return the item itself, or a changed
 * copy, since the old groups may still be in use.
 */
const changeItems = (
  groups: Groups,
  change: (item: ExerciseMatchItem) => ExerciseMatchItem,
): ExerciseMatchGroup[] =>
  groups.map(({ primaryMatch, alternateMatches, choiceOptionMatches }) => ({
    primaryMatch: change(primaryMatch),
    alternateMatches: alternateMatches.map(change),
    choiceOptionMatches: choiceOptionMatches.map(change),
  }));

/**
 * Also clears the error of an earlier search, so that no message stays beside a settled item.
 */
const matched = (item: ExerciseMatchItem, match: ExerciseMatchChoice): ExerciseMatchItem => ({
  ...item,
  selectedMatch: match,
  proposedMatch: match,
  status: 'matched',
  errorMessage: null,
});

/**
 * Tells whether `item` may take over what was found for `of`. Rows and substitutes share by
 * normalized name, so a choice for "Press" also reaches an open "press". Options neither give nor
 * take, and an item that is settled or removed is left alone.
 */
const isOpenTwin = (item: ExerciseMatchItem, of: ExerciseMatchItem) =>
  of.type !== 'choice-option' &&
  item.type !== 'choice-option' &&
  item.normalizedName === of.normalizedName &&
  !isExerciseMatchItemResolved(item);

/** Applies the person's choice, also to rows of the same name that have none yet. */
export function setProgramExerciseMatchSelection(
  groups: Groups,
  itemId: string,
  match: ExerciseMatchChoice,
): ExerciseMatchGroup[] {
  // Looked up before anything changes, because the twins are compared with it. For an unknown id
  // the items stay as they are.
  const target = findExerciseMatchTarget(groups, itemId)?.item;
  return changeItems(groups, (item) => {
    if (!target) return item;
    // The chosen item is set even if it already has a match, unlike its twins. Taking back
    // `deleted` here brings a removed item back, while a removed twin counts as resolved and stays
    // away.
    if (item.id === itemId) return matched({ ...item, deleted: false }, match);
    return isOpenTwin(item, target) ? matched(item, match) : item;
  });
}

/** Leaves a row, a substitute or an option out of the program. Choosing an exercise for it brings it back. */
export const removeExerciseMatchItem = (groups: Groups, itemId: string): ExerciseMatchGroup[] =>
  changeItems(groups, (item) => (item.id === itemId ? { ...item, deleted: true } : item));

/**
 * What a search gives. A match can be null, and then the confidence doesn't matter.
 */
interface FoundMatch {
  match: ExerciseMatchChoice | null;
  /** From 0 to 1. */
  confidence: number;
}

/** Below this the person is asked. */
const ACCEPTED_CONFIDENCE = 0.8;

/**
 * Looks up all open names one after another and reports each. `update` gets the groups at that moment, so that
 * choices made in the meantime stay.
 */
export async function runProgramExerciseAutoMatching(
  groups: Groups,
  matchExercise: (name: string) => Promise<FoundMatch>,
  update: (change: (groups: Groups) => ExerciseMatchGroup[]) => void,
): Promise<void> {
  // Names accepted during this run. `groups` is the state at the start and doesn't show them, so
  // without this set the second row of a name would be searched again. A name that failed or needs
  // review isn't added, and is tried again for its next row.
  const settled = new Set<string>();
  for (const item of getAllExerciseMatchItems(groups)) {
    const isShared = item.type !== 'choice-option';
    // Options are looked up one by one, even if a row of the same name was just settled.
    if (isExerciseMatchItemResolved(item) || (isShared && settled.has(item.normalizedName))) continue;
    // Changes this item in the current groups, unless it was settled or removed while the search
    // was running. A late answer can't overwrite the person's choice that way.
    const change = (fields: Partial<ExerciseMatchItem>) =>
      update((current) =>
        changeItems(current, (one) =>
          one.id === item.id && !isExerciseMatchItemResolved(one) ? { ...one, ...fields } : one,
        ),
      );
    change({ status: 'loading', errorMessage: null });
    try {
      // The search gets the name as the source wrote it. The normalized one serves for comparing
      // names here.
      const { match, confidence } = await matchExercise(item.sourceExerciseName);
      // The limit itself is enough: 0.8 is accepted, and 0.79 is left to the person.
      if (match && confidence >= ACCEPTED_CONFIDENCE) {
        // An accepted option must not count for rows of the same name, since `isOpenTwin` doesn't
        // pass its match on to them.
        if (isShared) settled.add(item.normalizedName);
        update((current) =>
          changeItems(current, (one) => {
            // The first half is needed for options, for which `isOpenTwin` is false. Both halves
            // leave out items that were settled in the meantime.
            const isMeant =
              (one.id === item.id && !isExerciseMatchItemResolved(one)) || isOpenTwin(one, item);
            return isMeant ? matched(one, match) : one;
          }),
        );
      } else {
        // The match may be null here, and then there is nothing to propose but the person is asked
        // all the same.
        change({ proposedMatch: match, status: 'needs-review' });
      }
    } catch (error) {
      // One failed search doesn't end the run: its item gets the message, and the loop goes on
      // with the next name.
      const message = error instanceof Error ? error.message : '';
      change({ status: 'error', errorMessage: message || 'Could not search for an exercise match.' });
    }
  }
}

/**
 * Removed and skipped items count towards the total and as resolved. With one matched row, one
 * removed row and one open row, the total is 3, with 2 resolved and 1 unresolved.
 */
export function getProgramImportMatchStats(groups: Groups) {
  const items = getAllExerciseMatchItems(groups);
  const open = items.filter((item) => !isExerciseMatchItemResolved(item));
  return {
    total: items.length,
    resolved: items.length - open.length,
    unresolved: open.length,
    needsReview: open.filter(({ status }) => status === 'needs-review').length,
    loading: items.filter(({ status }) => status === 'loading').length,
  };
}

export interface ExerciseCodeCollision {
  /**
   * The place and the code together, such as "1::2::PLANK" for a day.
   */
  id: string;
  exerciseCode: string;
  /**
   * The items to change. All that share the code are named, not just the later ones.
   */
  targetIds: string[];
  sourceExerciseNames: string[];
  occurrenceCount: number;
}

/**
 * Gives an empty text for items that don't count. Codes are normalized, so "plank" and "PLANK" are
 * the same exercise.
 */
const selectedCode = ({ deleted, skipMatching, selectedMatch }: ExerciseMatchItem) =>
  deleted || skipMatching ? '' : normalizeCode(selectedMatch?.exerciseCode);

/**
 * Finds codes that occur more than once within one place. `placeOf` sets the bounds: the same code
 * in two places is no collision.
 */
function findCollisions(
  items: readonly ExerciseMatchItem[],
  placeOf: (item: ExerciseMatchItem) => string,
): ExerciseCodeCollision[] {
  // Without this, the rows of a day that have no exercise yet would collide with each other under
  // the empty code.
  const known = items.filter((item) => selectedCode(item) !== '');
  return [...groupBy(known, (item) => `${placeOf(item)}::${selectedCode(item)}`)]
    .filter(([, same]) => same.length > 1)
    .map(([id, same]) => ({
      id,
      exerciseCode: same[0] ? selectedCode(same[0]) : '',
      targetIds: [...new Set(same.map((item) => item.id))],
      sourceExerciseNames: [...new Set(same.map(({ sourceExerciseName }) => sourceExerciseName))],
      occurrenceCount: same.length,
    }));
}

/** One exercise twice in a day. */
export const findPrimaryExerciseCodeCollisions = (groups: Groups) =>
  findCollisions(
    groups.map(({ primaryMatch }) => primaryMatch),
    ({ occurrences: [first] }) => `${first?.weekNumber ?? 'null'}::${first?.dayNumber ?? 'null'}`,
  );

/** One exercise twice in a choice. */
export const findChoiceOptionExerciseCodeCollisions = (groups: Groups) =>
  groups.flatMap(({ choiceOptionMatches, primaryMatch }) =>
    findCollisions(
      choiceOptionMatches,
      () => `${primaryMatch.id}::${primaryMatch.choiceSlotNumber ?? 'null-slot'}`,
    ),
  );

/**
 * The day's type decides, or else its title: "Rest" alone, or a title with "rest day" or "full
 * rest" in it. "Active Rest Day" counts, and "Rest-pause squats" doesn't.
 */
const isRestDay = ({ programDayType, workoutTitle }: ImportedDay) =>
  plain(programDayType) === 'rest' || /^rest$|rest day|full rest/.test(plain(workoutTitle));

/**
 * Looks for a target in the template and in the sets. A 0 is a value, while null, an empty text or
 * spaces aren't.
 */
const hasValue = ({ measurementTemplate, exerciseData }: ImportedEntry) =>
  [...(measurementTemplate ?? []), ...(exerciseData ?? []).flatMap((set) => set.setMeasurements ?? [])].some(
    ({ measurementValue }) => String(measurementValue ?? '').trim() !== '',
  );

/**
 * True if nothing in the row hints at a real exercise. Sets without values don't speak for it, as
 * a layout can produce them as well.
 */
function saysNothing(entry: ImportedEntry): boolean {
  return (
    !entry.exerciseCode?.trim() &&
    !entry.exerciseTempo?.trim() &&
    !entry.alternateExerciseNames?.length &&
    !entry.alternateExerciseCodes?.length &&
    entry.workoutDataType !== 'ExerciseList' &&
    !isChoice(entry) &&
    !hasValue(entry)
  );
}

/** Takes out the rows that a source's layout made, and that stand for nothing. */
export function removeNonExerciseUnknownRows(program: CanonicalProgram): CanonicalProgram {
  // The rows are filtered and renumbered in place below, which must not reach the caller's
  // program.
  const cleaned = cloneProgram(program);
  for (const day of cleaned.programWeeks.flatMap((week) => week.workoutProgramDays ?? [])) {
    // The name alone isn't enough on a training day, where an unknown exercise with targets is
    // kept for the person to match. On a rest day it goes even with targets.
    const isEmptyRow = (entry: ImportedEntry) =>
      plain(entry.exerciseName) === 'unknown exercise' && (isRestDay(day) || saysNothing(entry));
    day.workoutData = (day.workoutData ?? []).filter((entry) => !isEmptyRow(entry));
    // Closes the gaps: of rows 1, 2 and 3 without the second, the last becomes 2. Ids made before
    // this would point to other rows.
    day.workoutData.forEach((entry, index) => (entry.exerciseOrder = index + 1));
  }
  return cleaned;
}

/** Also a choice of which nothing is left. */
const isLeftOut = ({ primaryMatch, choiceOptionMatches: options }: ExerciseMatchGroup) =>
  primaryMatch.deleted || (options.length > 0 && options.every(({ deleted }) => deleted));

/** The program with the chosen exercises, without those that the person removed. */
export function applyExerciseMatchSelections(program: CanonicalProgram, groups: Groups): CanonicalProgram {
  // Works on a copy, so the same program and groups can be applied again after a failed attempt.
  const applied = cloneProgram(program);
  // Found by the id of the primary item, which is what `toMatchItemId` makes by default.
  const byRow = new Map(groups.map((group) => [group.primaryMatch.id, group]));
  for (const { weekNumber = null, workoutProgramDays } of applied.programWeeks) {
    for (const day of workoutProgramDays ?? []) {
      const rows = (day.workoutData ?? []).flatMap((entry) => {
        const group = byRow.get(
          toMatchItemId({ weekNumber, dayNumber: day.dayNumber ?? null, exerciseOrder: entry.exerciseOrder }),
        );
        // A row that no group stands for stays as it is.
        if (!group) return entry;
        return isLeftOut(group) ? [] : withMatches(entry, group);
      });
      // Nobody could start it, and the program would wait for it.
      if (rows.length === 0 && day.workoutData?.length) day.programDayType = 'Rest';
      // Renumbered after the groups were looked up by the old order. The ids of the groups no
      // longer fit the result if a row was left out.
      day.workoutData = rows.map((entry, index) => ({ ...entry, exerciseOrder: index + 1 }));
    }
  }
  return applied;
}

/**
 * Puts the chosen exercises into a row. Substitutes and options are replaced as a whole, so the
 * ones that were removed or have no match disappear.
 */
function withMatches(entry: ImportedEntry, { primaryMatch, ...others }: ExerciseMatchGroup): ImportedEntry {
  const chosen = (items: readonly ExerciseMatchItem[]) =>
    items.flatMap(({ deleted, selectedMatch }) => (deleted || !selectedMatch ? [] : selectedMatch));
  const alternates = chosen(others.alternateMatches);
  const options = chosen(others.choiceOptionMatches);
  // Null for a choice whose row wasn't matched. The row then keeps its own name and code, and the
  // first remaining option decides on the measurements.
  const match = primaryMatch.selectedMatch;
  return fitToExercise(
    {
      ...entry,
      ...(match && { exerciseCode: match.exerciseCode, exerciseName: match.exerciseName }),
      alternateExerciseCodes: alternates.map(({ exerciseCode }) => exerciseCode),
      alternateExerciseNames: alternates.map(({ exerciseName }) => exerciseName),
      choiceOptions: options.map(({ exerciseCode, exerciseName }) => ({
        name: exerciseName,
        code: exerciseCode,
      })),
    },
    (match ?? options[0])?.exerciseMeasurements ?? [],
  );
}
