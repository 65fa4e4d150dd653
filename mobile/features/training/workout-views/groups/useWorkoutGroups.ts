import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { useMemo } from 'react';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useEntriesBy } from '#/features/training/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { listWorkoutGroups, type WorkoutGroup } from './workoutGroups';

export interface WorkoutGroups {
  all: readonly WorkoutGroup[];
  /** The group of an entry. */
  groupOf: (entryKey: string) => WorkoutGroup | undefined;
}

/** The groups of the open workout. Typing doesn't change them. */
export function useWorkoutGroups(): WorkoutGroups {
  const { t } = useLocalization();
  const { info, success, warning, secondary } = useThemeColors();
  const entries = useEntriesBy(groupingOf);
  return useMemo(() => {
    const all = listWorkoutGroups(entries, [info, success, warning, secondary], t);
    const byKey = new Map(all.flatMap((group) => group.entryKeys.map((key) => [key, group] as const)));
    return { all, groupOf: (entryKey) => byKey.get(entryKey) };
  }, [entries, info, secondary, success, t, warning]);
}

const groupingOf = (entry: WorkoutDataEntry) =>
  [getWorkoutEntryKey(entry), entry.exerciseGroupId, entry.exerciseGroupType, entry.exerciseGroupName].join();
