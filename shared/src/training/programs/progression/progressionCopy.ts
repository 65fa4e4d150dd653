/*
 * Copies the sets of one program day from a source week into later weeks, or explains in a phrase
 * why that can't be done. The source is checked alone first, then against each destination: the
 * same exercises, equally often, in the same order, grouped and tracked alike. Writing starts only
 * after every check has passed, and it pairs exercises by their position, so it relies on those
 * checks.
 */
import { type Phrase, phrase } from '../../../localization/phrase.ts';
import { getWorkoutMeasurementSchema } from '../../measurements/measurementSchema.ts';
import type { SetMeasurement } from '../../measurements/WorkoutDataEntry.ts';
import type { ProgramWeek } from '../WorkoutProgram.ts';
import { progressionExerciseName } from './exerciseKey.ts';
import { alignProgressionExercises } from './progressionAlignment.ts';
import type { ProgressionEnrollment } from './progressionEnrollment.ts';
import {
  type ProgressionExercise,
  type ProgressionOccurrence,
  programProgressionOccurrences,
} from './progressionOccurrences.ts';
import { applyProgressionTargets } from './progressionSets.ts';

const weekName = ({ weekNumber }: ProgressionOccurrence) => phrase('Week {week}', { week: weekNumber });
const nameOf = ({ exercise }: ProgressionExercise) => progressionExerciseName(exercise);

const NO_SOURCE = phrase('Choose the week to copy from.');

/** Why a week's targets can't be copied at all. */
export function progressionSourceIssue(source: ProgressionOccurrence | null | undefined): Phrase | null {
  if (!source) return NO_SOURCE;
  const week = weekName(source);
  if (source.kind === 'unloaded') {
    return phrase("{week}'s exercises have not loaded, so there is nothing to copy yet.", { week });
  }
  if (source.kind !== 'training')
    return phrase('{week} has no workout on Day {day} to copy from.', { week, day: source.dayNumber });
  if (source.exercises.length === 0) return phrase("{week}'s workout has no exercises yet.", { week });
  // The first exercise with a problem decides the message. Sets must exist and each must hold a
  // list of measurements, even if that list is empty.
  for (const one of source.exercises) {
    const sets = one.exercise.exerciseData ?? [];
    if (!one.key) {
      return phrase('{exercise} has no exercise identity, so it cannot be matched in other weeks.', {
        exercise: nameOf(one),
      });
    }
    if (sets.length === 0)
      return phrase('{exercise} has no sets in {week}. Add its sets before copying.', {
        exercise: nameOf(one),
        week,
      });
    if (!sets.every((set) => Array.isArray(set.setMeasurements))) {
      return phrase("{exercise}'s sets in {week} are incomplete.", { exercise: nameOf(one), week });
    }
  }
  return null;
}

/** Why this week can't take the source's targets. */
export function progressionCopyIssue(
  source: ProgressionOccurrence,
  destination: ProgressionOccurrence,
): Phrase | null {
  const week = weekName(destination);
  const { kind, lockReason, weekNumber, dayNumber, exercises } = destination;
  // The source week itself is refused here too, since its number isn't higher.
  if (weekNumber <= source.weekNumber) {
    return phrase('Targets copy forward, to weeks after {source}.', { source: weekName(source) });
  }
  if (lockReason) return lockReason;
  if (kind === 'rest') return phrase('{week} rests on Day {day}.', { week, day: dayNumber });
  if (kind === 'empty' || kind === 'missing')
    return phrase('{week} has no workout on Day {day}.', { week, day: dayNumber });
  if (kind === 'unloaded') return phrase("{week}'s exercises have not loaded.", { week });
  // This has to come before the alignment, which lists exercises without a key among the extras
  // and would lead to a message about a surplus exercise instead.
  const unnamed = exercises.find((one) => !one.key);
  if (unnamed)
    return phrase('{exercise} in {week} has no exercise identity.', { exercise: nameOf(unnamed), week });

  const { cells, extras } = alignProgressionExercises(source, destination);
  for (const [index, one] of source.exercises.entries()) {
    const status = cells[index]?.status;
    if (status === 'absent')
      return phrase('{week} does not have {exercise}.', { week, exercise: nameOf(one) });
    // For example, a squat that the source uses twice and this week once is ambiguous in both
    // places, so it is reported here and not as absent.
    if (status !== 'match')
      return phrase('{week} uses {exercise} a different number of times.', { week, exercise: nameOf(one) });
  }
  const [extra] = extras;
  if (extra)
    return phrase('{week} also has {exercise}, which {source} does not.', {
      week,
      exercise: nameOf(extra),
      source: weekName(source),
    });
  // Both weeks now hold the same keys equally often, so only the order can differ. The alignment
  // would accept squat, row against row, squat, but copying goes by index and would give each the
  // other's sets.
  if (source.exercises.some(({ key }, index) => key !== exercises[index]?.key)) {
    return phrase('{week} has the same exercises in a different order.', { week });
  }
  if (groupingShape(source.exercises) !== groupingShape(exercises)) {
    return phrase('{week} groups its supersets or circuits differently.', { week });
  }
  const other = exercises.find((one, index) => isTrackedDifferently(source.exercises[index], one));
  return other
    ? phrase('{exercise} is tracked differently in {week}.', { exercise: nameOf(other), week })
    : null;
}

/** How exercises are grouped, whatever the numbers of their groups. */
function groupingShape(exercises: readonly ProgressionExercise[]): string {
  // Groups are renumbered by first appearance, so only the pattern counts. Group ids 7, 7, none, 3
  // with type T give 0:T|0:T|solo|1:T, the same as ids 1, 1, none, 2 would. The type is part of
  // the comparison.
  const groups: number[] = [];
  return exercises
    .map(({ exercise: { exerciseGroupId, exerciseGroupType } }) => {
      if (exerciseGroupId == null) return 'solo';
      if (!groups.includes(exerciseGroupId)) groups.push(exerciseGroupId);
      return `${groups.indexOf(exerciseGroupId)}:${exerciseGroupType ?? ''}`;
    })
    .join('|');
}

/**
 * The source is judged by the measurements in its sets, the destination by its measurement schema.
 * A destination that tracks nothing, or only rests, accepts whatever the source has.
 */
function isTrackedDifferently(
  source: ProgressionExercise | undefined,
  destination: ProgressionExercise,
): boolean {
  const ours = trackedCodes(
    (source?.exercise.exerciseData ?? []).flatMap((set) => set.setMeasurements ?? []),
  );
  const theirs = trackedCodes(getWorkoutMeasurementSchema(destination.exercise));
  return theirs !== '' && ours !== theirs;
}

/** Rests come along with the sets: an exercise isn't another one for having none. */
const trackedCodes = (measurements: readonly SetMeasurement[]) =>
  [...new Set(measurements.map((one) => one.measurementCode))]
    .filter((code) => code !== 'REST')
    .toSorted()
    .join();

interface CopyRequest {
  weeks: readonly ProgramWeek[];
  dayNumber: number;
  enrollment: ProgressionEnrollment;
  sourceWeekId: string;
  destinationWeekIds: readonly string[];
}

export type CopiedTargets =
  | { ok: false; reason: Phrase }
  | { ok: true; weeks: readonly ProgramWeek[]; copiedWeekIds: string[] };

/** Copies one week's sets of a day into other weeks: into all of them, or into none. */
export function copyProgressionTargets({
  weeks,
  dayNumber,
  enrollment,
  sourceWeekId,
  destinationWeekIds,
}: CopyRequest): CopiedTargets {
  const occurrences = programProgressionOccurrences({ weeks, dayNumber, enrollment });
  const find = (id: string) => occurrences.find(({ weekId }) => weekId === id);
  const source = find(sourceWeekId);
  if (!source) return { ok: false, reason: NO_SOURCE };
  const sourceIssue = progressionSourceIssue(source);
  if (sourceIssue) return { ok: false, reason: sourceIssue };
  // Ids that match no week drop out here; the request is refused only if none is left.
  const destinations = destinationWeekIds.flatMap((id) => find(id) ?? []);
  if (destinations.length === 0) return { ok: false, reason: phrase('Choose the weeks to copy to.') };
  // All destinations are checked before the first write, so one unsuitable week stops the copy for
  // the others as well.
  for (const destination of destinations) {
    const reason = progressionCopyIssue(source, destination);
    if (reason) return { ok: false, reason };
  }

  const copiedWeekIds: string[] = [];
  // Each write takes the result of the one before, so that changes to several exercises and weeks
  // add up. The caller's array is the starting point.
  let copied = weeks;
  for (const { weekId, exercises } of destinations) {
    const before = copied;
    for (const [index, { dataIndex, key }] of exercises.entries()) {
      // The checks above guarantee a partner at the same index; the condition covers the lookup,
      // which may be undefined by its type.
      const written = source.exercises[index]?.exercise;
      if (written) copied = applyProgressionTargets(copied, { weekId, dayNumber, dataIndex, key }, written);
    }
    // Compared by identity: a week is reported as copied only if one of its writes gave back a
    // different array.
    if (copied !== before) copiedWeekIds.push(weekId);
  }
  return { ok: true, weeks: copied, copiedWeekIds };
}
