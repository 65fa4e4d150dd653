import { buildActivitySplitStats } from '@corvanta/shared/src/activity/activityStats';
import { resolveActivity } from '@corvanta/shared/src/activity/activityTypes';
import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { distanceValue, paceSecPerKm } from '@corvanta/shared/src/activity/runFigures';
import { toSplitRows } from '@corvanta/shared/src/activity/splitRows';
import { useMemo } from 'react';
import { useAuth } from '#/lib/session/useAuth';
import { useActivityColor } from '../useActivityColor';
import { SummarySplitsChart } from './SummarySplitsChart';

interface ActivitySplitsProps {
  activity: FitnessActivity;
  isOwner: boolean;
}

/** Below this, nobody sees that there were any. */
const STOPS = 1.02;

/** An activity's kilometres or miles, and what came after the last whole one. */
export function ActivitySplits({ activity, isOwner }: ActivitySplitsProps) {
  const { measurementSystem } = useAuth();
  const color = useActivityColor(activity);
  const { units, whole, last, averagePace } = useMemo(
    () => toSplitRows(activity, isOwner),
    [activity, isOwner],
  );
  if (whole.length === 0) return null;
  const movingPace = paceSecPerKm(activity.distanceMeters ?? 0, activity.durationSeconds);
  const mode = resolveActivity(activity.activityId).metric;
  const rows = whole.map((split, place) => ({ label: String(place + 1), paceSecPerKm: split.paceSecPerKm }));
  const hasStops = averagePace > STOPS * movingPace;
  const shownPace = hasStops ? averagePace : movingPace;
  if (last) {
    const label = distanceValue(last.distanceM, units).toFixed(2);
    rows.push({ label, paceSecPerKm: last.paceSecPerKm });
  }
  return (
    <SummarySplitsChart
      splits={rows}
      averagePace={shownPace}
      hasStops={hasStops}
      units={measurementSystem}
      mode={mode}
      stats={buildActivitySplitStats(activity, measurementSystem, { mode, averagePace: shownPace })}
      color={color}
    />
  );
}
