import { buildMuscleRecoverySelectionSections } from '@corvanta/shared/src/training/training-stats/muscleRecovery';
import { addDaysYmd, todayIso } from '@corvanta/shared/src/utils/localDay';
import { useMemo, useState } from 'react';
import { useTrainingStats } from '#/features/training/training-stats/useTrainingStats';
import { useNow } from '#/hooks/useNow';

const MINUTE_MS = 60_000;
/** So far back a muscle's last day is looked for. */
const DAYS = 90;

/** How rested the person's muscle groups are by now. */
export function useMuscleRecovery() {
  const [sinceIso] = useState(() => addDaysYmd(todayIso(), -DAYS));
  const { workouts, exercises, isLoading } = useTrainingStats({ sinceIso });
  const nowMs = useNow(10 * MINUTE_MS).getTime();
  const sections = useMemo(
    () => buildMuscleRecoverySelectionSections({ workouts, exercises, nowMs }),
    [exercises, nowMs, workouts],
  );
  return { sections, isUntrained: workouts.length === 0, isReading: isLoading };
}
