import type { EatenEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { rollupDays } from '@corvanta/shared/src/food/nutrition-stats/dayTotals';
import { useMemo } from 'react';
import { observeLocalEatenEntries } from '#/db/nutrition/nutritionTables';
import { useLocalActiveTargetState, useLocalWeightLogs } from '#/features/food/diary/useLocalNutrition';
import { usePerson } from '#/features/food/targets/usePerson';
import { useLocalRecords } from '#/features/food/diary/useLocalRecords';

const NO_ENTRIES: EatenEntry[] = [];

/** The whole diary, with what it is compared with. */
export function useDiaryStatistics() {
  const live = useMemo(() => observeLocalEatenEntries(), []);
  const failure = '[useDiaryStatistics] diary observation failed';
  const { value: entries, ready } = useLocalRecords<EatenEntry[]>(live, NO_ENTRIES, failure);
  const { target, ready: isTargetRead } = useLocalActiveTargetState();
  const weightLogs = useLocalWeightLogs();
  const days = useMemo(() => rollupDays(entries), [entries]);
  const person = usePerson();
  const diary = useMemo(
    () => ({ entries, days, weightLogs, target, person }),
    [entries, days, weightLogs, target, person],
  );
  return { diary, ready: ready && isTargetRead };
}
