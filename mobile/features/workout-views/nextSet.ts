import type { WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import { getWorkoutEntryKey, isMatchingWorkoutEntry } from '@corvanta/shared/src/workout/workoutEntries';
import { useWorkoutEntries } from '#/features/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getExerciseDisplayName } from './entryMedia';
import { anchorAfterLog, tabletopExerciseIndex } from './tabletop/chooseExercise';
import { nextOpenSet } from './tabletop/openSet';

/** The exercise to go on with after a set of this one; null when the workout is done. */
export function nextEntryKey(entries: readonly WorkoutDataEntry[], entryKey: string | null): string | null {
  const entry = findNextEntry(entries, entryKey);
  return entry ? getWorkoutEntryKey(entry) : null;
}

function findNextEntry(entries: readonly WorkoutDataEntry[], entryKey: string | null) {
  const logged = entries.findIndex((entry) => isMatchingWorkoutEntry(entry, entryKey ?? ''));
  const index = tabletopExerciseIndex(entries, logged < 0 ? 0 : anchorAfterLog(entries, logged));
  return index === null ? undefined : entries[index];
}

/** The set to do after one of this exercise, in a line: "Barbell Squat · Set 2". */
export function useNextSetLine(entryKey: string | null): string {
  const { t } = useLocalization();
  return useWorkoutEntries((entries) => {
    const next = findNextEntry(entries, entryKey);
    const number = nextOpenSet(next?.exerciseData ?? [])?.number;
    return [next && getExerciseDisplayName(next, t), number && `${t('Set')} ${number}`]
      .filter(Boolean)
      .join(' · ');
  });
}
