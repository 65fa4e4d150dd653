/*
 * Reads a workout that is under way into settings, has a plan made for the rest of it, merges that
 * plan in, and can take the merge back. It all rests on one division: entries with logged work or
 * without a countable exercise are kept, and the others may be replaced. The plan goes into the
 * merge together with its own equipment check. Undoing needs the entries from before and after the
 * merge, which are matched by entry key; nothing is stored here, so the caller has to hold both.
 */
import { GYM_WEIGHT_CODES } from '../measurements/measurementGroups.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import { settleEntries } from '../workout/arrangeEntries.ts';
import { withLoadsChosenNow } from '../progression/chosenLoads.ts';
import { withDerivedLoads } from '../progression/derivedLoads.ts';
import { hasProgress } from '../workout/log/loggedProgress.ts';
import { withOrderedSets } from '../workout/sets/cellLocks.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import type { Workout } from '../workout/Workout.ts';
import { exerciseCodeOf, isCountableWorkoutExercise } from '../workout/workoutDataTypes.ts';
import { getWorkoutEntryKey } from '../workout/workoutEntries.ts';
import { availableEquipment, hasEquipment, isInSplit } from './filterCandidates.ts';
import type { OptimGrouping, OptimWorkoutNotice } from './generateOptimUserWorkout.ts';
import { isOptimHomeEquipmentCode } from './homeEquipment.ts';
import { getExerciseBuckets, type MuscleBucket } from './muscleBuckets.ts';
import { buildOptimProfile, type OptimExerciseProfile } from './profiles.ts';
import { measurementValue } from './readSet.ts';
import {
  buildCatalogByCode,
  buildWorkoutDataFromOptim,
  type CatalogByCode,
  maxExerciseGroupId,
} from './workoutFromOptim.ts';
import {
  type ExercisePreferences,
  type MakeOptions,
  makeWorkout,
  type Person,
  type WorkoutSources,
} from './makeWorkout.ts';
import type { WorkoutWishes } from './workoutWishes.ts';

/** Rebuilds the rest of a workout. What was done stays as it is, and so do notes and videos between the exercises. */

type Entries = readonly WorkoutDataEntry[];

/**
 * One set with progress protects the whole entry, along with its sets that are still to do.
 * Missing or null data counts as no sets.
 */
export const hasProtectedWork = ({ exerciseData }: WorkoutDataEntry) =>
  (exerciseData ?? []).some(hasProgress);

/**
 * Notes have no sets to log, so they would be replaced if logged work alone decided.
 */
const isKept = (entry: WorkoutDataEntry) => hasProtectedWork(entry) || !isCountableWorkoutExercise(entry);

export type GearPreset = 'bodyweight' | 'home' | 'full';

export interface QuickEditSettings {
  /**
   * Estimated from the replaceable entries alone. Sets still to do in a kept exercise aren't in
   * it.
   */
  remainingMinutes: number;
  grouping: OptimGrouping;
  warmupSets: boolean;
  cardio: boolean;
  cooldown: boolean;
  gearPreset: GearPreset;
  /**
   * Includes notes, so this and replaceableCount add up to the number of entries.
   */
  keptCount: number;
  replaceableCount: number;
  completedSetCount: number;
  trainedBuckets: MuscleBucket[];
}

/** The workout read back into the settings that would have made it. */
export function interpretQuickEditSettings(entries: Entries, catalog: CatalogByCode): QuickEditSettings {
  const replaceable = entries.filter((entry) => !isKept(entry));
  const sets = entries.flatMap(({ exerciseData }) => exerciseData ?? []);
  const kinds = new Set(entries.map((entry) => kindOf(entry, catalog)));
  // A tick is needed here, while a logged value is enough to keep an entry. Warm-ups alone don't
  // make a muscle trained.
  const trained = entries.filter(({ exerciseData }) =>
    exerciseData?.some((set) => set.setCompleted && set.setType !== 'warmup'),
  );
  const seconds = replaceable
    .flatMap(({ exerciseData }) => exerciseData ?? [])
    .reduce((sum, set) => sum + estimateSetSeconds(set), 0);
  return {
    remainingMinutes: Math.round(seconds / 60),
    grouping: interpretGrouping(entries),
    warmupSets: sets.some(({ setType }) => setType === 'warmup'),
    cardio: kinds.has('cardio'),
    cooldown: kinds.has('mobility'),
    gearPreset: interpretGearPreset(entries, catalog),
    keptCount: entries.length - replaceable.length,
    replaceableCount: replaceable.length,
    completedSetCount: sets.filter(({ setCompleted }) => setCompleted).length,
    trainedBuckets: [
      ...new Set(
        trained.flatMap((entry) => [...getExerciseBuckets(catalog.get(exerciseCodeOf(entry)) ?? {})]),
      ),
    ],
  };
}

type ExerciseKind = 'cardio' | 'mobility' | 'core' | 'strength' | 'unknown';

function kindOf(entry: WorkoutDataEntry, catalog: CatalogByCode): ExerciseKind {
  // An exercise that isn't in the catalog has no profile. The merge treats it differently from
  // known strength exercises, so it needs a kind of its own.
  const profile = profileOf(exerciseCodeOf(entry), catalog);
  if (!profile) return 'unknown';
  // The order matters: an exercise for cardio or mobility stays that, even if its primary bucket
  // is the core.
  if (profile.isCardio) return 'cardio';
  if (profile.isMobility) return 'mobility';
  return profile.primaryBucket === 'core' ? 'core' : 'strength';
}

function profileOf(exerciseCode: string, catalog: CatalogByCode): OptimExerciseProfile | null {
  const item = catalog.get(exerciseCode);
  // The code comes last, so the one that was looked up wins over one in the item.
  return item ? buildOptimProfile({ exerciseName: '', ...item, exerciseCode }) : null;
}

/**
 * In seconds. unknownSet is used only where neither a duration nor repetitions can be read.
 */
const SECONDS = { perRep: 4, unknownSet: 30, usualRest: 60 } as const;

/**
 * A duration wins over repetitions. Ten repetitions with a rest of 90 make 10 * 4 + 90 = 130. A
 * done set has no plan to fall back on, so without a logged rest it gets the usual 60, whatever
 * was planned.
 */
export function estimateSetSeconds(set: ExerciseSet): number {
  const reps = measurementValue(set, ['REPS']);
  const work =
    measurementValue(set, ['DURATION', 'HOLD_DURATION']) ??
    (reps === null ? SECONDS.unknownSet : reps * SECONDS.perRep);
  return work + (measurementValue(set, ['REST']) ?? SECONDS.usualRest);
}

/**
 * Counts entries, not groups: two supersets of two (4) outweigh one circuit of three (3). A tie
 * goes to supersets.
 */
function interpretGrouping(entries: Entries): OptimGrouping {
  const count = (type: WorkoutDataEntry['exerciseGroupType']) =>
    entries.filter((entry) => typeof entry.exerciseGroupId === 'number' && entry.exerciseGroupType === type)
      .length;
  const [supersets, circuits] = [count('SUPERSET'), count('CIRCUIT')];
  if (supersets + circuits === 0) return 'straight';
  return supersets < circuits ? 'circuits' : 'supersets';
}

function interpretGearPreset(entries: Entries, catalog: CatalogByCode): GearPreset {
  // The catalog can't tell what such an exercise needs, so a gym weight in its template or its
  // sets is taken as the sign of a full gym.
  const isLoadedAndUnknown = (entry: WorkoutDataEntry) =>
    !catalog.has(exerciseCodeOf(entry)) &&
    [
      ...(entry.measurementTemplate ?? []),
      ...(entry.exerciseData ?? []).flatMap((set) => set.setMeasurements ?? []),
    ].some(({ measurementCode }) => GYM_WEIGHT_CODES.has(normalizeCode(measurementCode)));
  if (entries.some(isLoadedAndUnknown)) return 'full';
  const codes = entries
    .flatMap((entry) => (catalog.get(exerciseCodeOf(entry))?.exerciseEquipment?.required ?? []).flat())
    .map(normalizeCode)
    .filter(Boolean);
  if (codes.length === 0) return 'bodyweight';
  // One code that isn't for the home is enough: a dumbbell curl alone gives 'home', and together
  // with a barbell squat 'full'.
  return codes.every(isOptimHomeEquipmentCode) ? 'home' : 'full';
}

/** What is still planned comes first again, and what was done doesn't come twice. */
export function getQuickEditExercisePreferences(
  entries: Entries,
  catalog: CatalogByCode,
): ExercisePreferences {
  const planned = entries.filter((entry) => !isKept(entry));
  // Repeats and entries without a code drop out, and the rest stay in the order of the workout.
  const codes = (list: Entries) => [...new Set(list.map(exerciseCodeOf).filter(Boolean))];
  return {
    excludedExerciseCodes: codes(entries.filter(isKept)),
    selectedCardioExerciseCodes: codes(planned.filter((entry) => kindOf(entry, catalog) === 'cardio')),
    startingExerciseCodes: codes(planned),
  };
}

/** Today's work as a finished workout, so that what it has tired counts. Null before the first set is done. */
export function buildQuickEditSessionHistory(entries: Entries, nowIso: string): Workout | null {
  const workoutData = entries.flatMap((entry) => {
    // Of an exercise with one of three sets done, only that one counts as work.
    const exerciseData = (entry.exerciseData ?? []).filter((set) => set.setCompleted);
    return exerciseData.length > 0 ? { ...entry, exerciseData } : [];
  });
  return workoutData.length > 0 ? { workoutType: 'Log', workoutLogEndedAt: nowIso, workoutData } : null;
}

interface QuickEditPlan {
  workoutData: WorkoutDataEntry[];
  notices: OptimWorkoutNotice[];
  /** Whether there still is what the exercise needs. */
  isPossible: (entry: WorkoutDataEntry) => boolean;
}

/** The exercises for the time that is left, to be merged into the workout. */
export function generateQuickEditWorkout(
  entries: Entries,
  wishes: WorkoutWishes,
  { exercises, completedWorkouts }: WorkoutSources,
  person: Person,
  options: MakeOptions,
): QuickEditPlan {
  const catalog = buildCatalogByCode(exercises);
  const today = buildQuickEditSessionHistory(entries, options.now.toISOString());
  const preferences = getQuickEditExercisePreferences(entries, catalog);
  // Exercises that are asked for by name are made whatever the split, which would then change nothing.
  const fitsSplit = (code: string) => {
    // A code without a profile can't be matched to a split, so it isn't asked for by name.
    const profile = profileOf(code, catalog);
    return profile !== null && isInSplit(profile, options.split);
  };
  // Today's work joins the history in a new array, for this call only. The preferences come after
  // the options, so they replace any that the options hold.
  const { inputs, result, notices } = makeWorkout(
    wishes,
    { exercises, completedWorkouts: today ? [...completedWorkouts, today] : completedWorkouts },
    person,
    {
      ...options,
      preferences: {
        ...preferences,
        startingExerciseCodes: preferences.startingExerciseCodes.filter(fitsSplit),
      },
    },
  );
  const { workoutData } = buildWorkoutDataFromOptim(result, catalog);
  const nowMs = options.now.getTime();
  // Taken from the inputs of the plan itself, so that isPossible judges by the same equipment.
  const available = availableEquipment(inputs);
  return {
    workoutData: workoutData.map((entry) => withLoadsChosenNow(entry, nowMs)),
    notices,
    isPossible: (entry) => {
      const profile = profileOf(exerciseCodeOf(entry), catalog);
      // Without a profile nothing is known of its needs, so it is let through.
      return profile === null || hasEquipment(profile, available);
    },
  };
}

/**
 * The workout with its rest made anew. What was done keeps its place. So does an exercise that the new plan has, too,
 * and the person's own choice of cardio, stretches and the like where the plan has one of that kind, as long as there is
 * the equipment for it.
 */
export function mergeQuickEditWorkout(
  entries: Entries,
  { workoutData: generated, isPossible }: Pick<QuickEditPlan, 'workoutData' | 'isPossible'>,
  catalog: CatalogByCode,
  /** Whoever asks for strength gets its weights and repetitions. */
  isForGoal = false,
): WorkoutDataEntry[] {
  // Group ids of the plan may equal those in the workout, and gatherGroups would then pull old and
  // new together. With 2 as the highest id here, the plan's 1 becomes 3.
  const offset = maxExerciseGroupId(entries);
  // isUsed keeps a plan entry from filling two places. It is set by fill, so all places have to be
  // filled before the leftovers are picked.
  const pool = generated.map((entry) => ({
    entry:
      typeof entry.exerciseGroupId === 'number'
        ? { ...entry, exerciseGroupId: entry.exerciseGroupId + offset }
        : entry,
    code: exerciseCodeOf(entry),
    kind: kindOf(entry, catalog),
    isUsed: false,
  }));
  const fill = (entry: WorkoutDataEntry): WorkoutDataEntry | null => {
    if (isKept(entry)) return entry;
    const code = exerciseCodeOf(entry);
    const same = pool.find((one) => !one.isUsed && one.code === code);
    if (same) {
      same.isUsed = true;
      return inPlaceOf(entry, same.entry, isForGoal);
    }
    const kind = kindOf(entry, catalog);
    // An unknown exercise takes the place of a strength exercise, as no plan entry would otherwise
    // match it.
    const sameKind = pool.find((one) => !one.isUsed && one.kind === (kind === 'unknown' ? 'strength' : kind));
    // Used entries are searched too. The second of two bench presses gets its content from the
    // plan's only one, and uses up another strength exercise for its place.
    const repeated = pool.find((one) => one.code === code);
    // Null leaves the place to a leftover. It is given when the plan has no unused entry of the
    // kind, and, for exercises that the plan lacks, when it is a known strength exercise or its
    // equipment is missing.
    if (!sameKind || (!repeated && (kind === 'strength' || !isPossible(entry)))) return null;
    sameKind.isUsed = true;
    // The group is that of the plan entry whose place is taken, so its partners there don't lose a
    // member.
    return {
      ...(repeated ? inPlaceOf(entry, repeated.entry, isForGoal) : entry),
      ...groupOf(sameKind.entry),
    };
  };
  const places = entries.map(fill);
  const leftovers = pool.filter(({ isUsed }) => !isUsed).map(({ entry }) => entry);
  // Gaps take the leftovers from the front, in the plan's order, and close when none is left.
  // shift empties the list as it goes, so only what found no gap is appended below.
  const filled = places.flatMap((place) => place ?? leftovers.shift() ?? []);
  // Gathering has to follow the filling, since the old places can tear a new group apart.
  return settleEntries(gatherGroups([...filled, ...leftovers]));
}

/**
 * It is the same exercise, so it stays the same entry and keeps what the person noted. Less time makes no weight heavier
 * than it was written.
 */
function inPlaceOf(
  entry: WorkoutDataEntry,
  generated: WorkoutDataEntry,
  isForGoal: boolean,
): WorkoutDataEntry {
  const writtenKg = topKg(entry);
  // A written 50 against a planned 70 keeps the written sets. The plan's are taken from 70 up, and
  // also when no weight is written, which topKg gives as 0.
  if (!isForGoal && writtenKg > 0 && writtenKg < topKg(generated)) {
    const [own, planned] = [splitSets(entry), splitSets(generated)];
    // The plan's warm-ups belong to its heavier weight, so their loads are derived anew from the
    // written one.
    const warmups =
      own.warmups.length > 0 ? own.warmups : withDerivedLoads(planned.warmups, writtenKg, {}, []);
    // Working sets go from the end. None are added: two written sets stay two where the plan has
    // three.
    return {
      ...withOrderedSets(entry, [
        ...(planned.warmups.length > 0 ? warmups : []),
        ...own.others.slice(0, planned.others.length),
      ]),
      ...groupOf(generated),
    };
  }
  // Only fields with a value are laid over the plan's, or an undefined one would wipe out what is
  // there.
  const { entryKey, collabId, exerciseNotes } = entry;
  return {
    ...generated,
    ...(entryKey && { entryKey }),
    ...(collabId && { collabId }),
    ...(exerciseNotes && { exerciseNotes }),
  };
}

/**
 * The leading 0 covers entries without sets, for which Math.max would give -Infinity. Warm-ups
 * count as well.
 */
const topKg = ({ exerciseData = [] }: WorkoutDataEntry) =>
  Math.max(0, ...exerciseData.map((set) => measurementValue(set, ['WEIGHT', 'BODYWEIGHT_PLUS_WEIGHT']) ?? 0));

const splitSets = ({ exerciseData = [] }: WorkoutDataEntry) => ({
  warmups: exerciseData.filter(({ setType }) => setType === 'warmup'),
  others: exerciseData.filter(({ setType }) => setType !== 'warmup'),
});

/**
 * Gives nulls for missing fields, so that spreading it over an entry also clears a group that it
 * had.
 */
const groupOf = ({
  exerciseGroupId = null,
  exerciseGroupType = null,
  exerciseGroupName = null,
}: WorkoutDataEntry) => ({ exerciseGroupId, exerciseGroupType, exerciseGroupName });

/** The members of a group are done in turns, so the later ones follow the first. */
const gatherGroups = (entries: Entries): WorkoutDataEntry[] =>
  entries.flatMap((entry) => {
    if (typeof entry.exerciseGroupId !== 'number') return entry;
    const members = entries.filter((one) => one.exerciseGroupId === entry.exerciseGroupId);
    // The first member brings the whole group, and the later ones add nothing. A group at places 1
    // and 3 with a single exercise at 2 comes out as 1, 3, 2.
    return members[0] === entry ? members : [];
  });

/** Undoes a quick edit. Sets that were logged since stay, and so does what was added. */
export function takeBackQuickEdit(
  before: Entries,
  edited: Entries,
  now: WorkoutDataEntry[],
): WorkoutDataEntry[] {
  const keysOf = (entries: Entries) => new Set(entries.map(getWorkoutEntryKey));
  const [beforeKeys, editedKeys] = [keysOf(before), keysOf(edited)];
  // Another workout may be open by now.
  if (!now.some((entry) => editedKeys.has(getWorkoutEntryKey(entry)))) return now;
  const restored = before.flatMap((entry) => {
    const key = getWorkoutEntryKey(entry);
    // The edit had left it out, so it comes back as it was.
    if (!editedKeys.has(key)) return entry;
    const current = now.find((one) => getWorkoutEntryKey(one) === key);
    // The edit had kept it, but it was removed since, and stays away.
    if (!current) return [];
    // Logged sets come from the current entry, as the old one lacks the later ones, while the
    // group is the old one. With nothing logged, the old entry returns whole, including sets that
    // the edit cut.
    return hasProtectedWork(entry) || hasProtectedWork(current) ? { ...current, ...groupOf(entry) } : entry;
  });
  const since = now.filter((entry) => {
    const key = getWorkoutEntryKey(entry);
    // An entry that wasn't there before stays if it was added after the edit, or if it came with
    // the edit and has logged work.
    return !beforeKeys.has(key) && (!editedKeys.has(key) || hasProtectedWork(entry));
  });
  return settleEntries([...restored, ...since]);
}
