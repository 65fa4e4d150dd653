/*
 * Chooses how to show the load of recent workouts. The workouts are reduced to a trend whose mode
 * decides the view: a line chart for "stock", a ticker for the other mode with points, and nothing
 * for "none". Both views get the same two text functions, so dates and weights read alike in
 * either.
 */
import { toVolumeTrend, type VolumePoint } from '@corvanta/shared/src/training/training-stats/volumeTrend';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useMemo } from 'react';
import { StatsSection } from '#/components/stats/StatsSection';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { chartDay } from './chartDay';
import { volumeText } from './metrics';
import { WorkoutStockChart } from './WorkoutStockChart';
import { WorkoutVolumeTicker } from './WorkoutVolumeTicker';

/** Whether a workout moves more than it used to. */
export function VolumeTrendCard({ workouts }: { workouts: readonly Workout[] }) {
  const { t, language } = useLocalization();
  const { measurementSystem } = useAuth();
  const trend = useMemo(() => toVolumeTrend(workouts), [workouts]);
  // Leaves out the whole section, title included. It also narrows the type, so that `points`
  // exists from here on.
  if (trend.mode === 'none') return null;
  // Language and measurement system are bound in here, so the charts need to know neither.
  const texts = {
    dateOf: ({ endedAtMs }: VolumePoint) => chartDay(new Date(endedAtMs), language),
    loadOf: ({ volumeKg }: VolumePoint) => volumeText(volumeKg, measurementSystem),
  };
  return (
    <StatsSection
      title={t('Load of a workout')}
      line={trend.mode === 'stock' ? t('Averaged over two weeks.') : t('What your last workouts moved.')}
    >
      {trend.mode === 'stock' ? (
        <WorkoutStockChart points={trend.points} {...texts} />
      ) : (
        <WorkoutVolumeTicker points={trend.points} {...texts} />
      )}
    </StatsSection>
  );
}
