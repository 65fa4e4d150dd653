import { workoutStatChips } from '@corvanta/shared/src/training/workout-summary/workoutStatChips';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useMemo } from 'react';
import { StatStripCard } from '#/components/rows/StatStripCard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

/** What a finished workout came to. */
export function LogFigures({ workout }: { workout: Workout }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const items = useMemo(
    () => workoutStatChips(workout, measurementSystem, 0).map((chip) => ({ ...chip, label: t(chip.label) })),
    [measurementSystem, t, workout],
  );
  return <StatStripCard layout="grid" maxPerRow={items.length === 4 ? 2 : 3} items={items} />;
}
