import type { DailyMetrics } from '@corvanta/shared/src/health/DailyActivity';
import { isWaterGoal, WATER_ACCENT, waterAmountLabel, waterGlassMl } from '@corvanta/shared/src/goals/water';
import { distanceUnitLabel, distanceValue } from '@corvanta/shared/src/activity/runFigures';
import { loggedSeconds, recordedDistance } from '@corvanta/shared/src/goals/today/workoutsOfDay';
import { formatDuration } from '@corvanta/shared/src/units/formatDuration';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { toast } from '#/components/toast/toast';
import type { IconName } from '#/components/type/Icon';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { usePastActivities } from '#/features/activity/activity-history/usePastActivities';
import { useEnergyUnit } from '#/features/food/diary/useNutritionIdentity';
import { drinkWater } from '#/features/goals/goal-records/drinkWater';
import { useLocalGoalInstancesState } from '#/features/goals/goal-records/useGoals';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const LOOKS = {
  energy: { icon: 'flame-outline', color: '#F97316' },
  distance: { icon: 'map-outline', color: '#0EA5E9' },
  water: { icon: 'water-outline', color: WATER_ACCENT },
} as const;
const WORKOUTS_LOOK = { icon: 'barbell-outline', color: '#8B5CF6' } as const;

export interface VitalTile {
  key: 'workouts' | keyof typeof LOOKS;
  icon: IconName;
  color: string;
  value: string;
  label: string;
  /** What a press does, in words. */
  hint?: string;
  onPress?: () => void;
}

interface DayVitals {
  day: string;
  metrics: DailyMetrics;
  logs: readonly Workout[];
  onOpenWorkouts: () => void;
}

/** The figures of a day. Where nothing was counted, a water goal says enough. */
export function useVitalTiles({ day, metrics, logs, onOpenWorkouts }: DayVitals): VitalTile[] {
  const { t } = useLocalization();
  const { authData, measurementSystem } = useAuth();
  const energyUnit = useEnergyUnit();
  const { instances, loaded } = useLocalGoalInstancesState();
  const awaitsSync = useAwaitsFirstSync();
  const profileId = authData?.userInfo.creatorProfileId;
  const { activities } = usePastActivities();
  const { activeEnergyKcal, waterMl } = metrics;
  // Without the phone's health data, only what was recorded is known.
  const distanceMeters =
    metrics.distanceMeters ||
    recordedDistance(
      activities.map(({ activity }) => activity),
      day,
    );
  const tiles: VitalTile[] = [];
  if (logs.length > 0) {
    tiles.push({
      key: 'workouts',
      ...WORKOUTS_LOOK,
      value: formatDuration(loggedSeconds(logs)),
      label: logs.length === 1 ? t('1 workout') : t('{count} workouts', { count: logs.length }),
      hint: t('Shows the workouts of the day'),
      onPress: onOpenWorkouts,
    });
  }
  if (activeEnergyKcal) {
    tiles.push({
      key: 'energy',
      ...LOOKS.energy,
      value: wholeText(activeEnergyKcal),
      label: energyUnit,
    });
  }
  if (distanceMeters) {
    tiles.push({
      key: 'distance',
      ...LOOKS.distance,
      value: distanceValue(distanceMeters, measurementSystem).toFixed(1),
      label: t(distanceUnitLabel(measurementSystem)),
    });
  }
  const isBare = tiles.length === 0 && typeof metrics.steps !== 'number';
  if (isBare && (!loaded || awaitsSync || instances.some(isWaterGoal))) return tiles;
  const drink = async () => {
    if (!profileId) return;
    try {
      await drinkWater(profileId, day, Math.round(waterGlassMl(measurementSystem)));
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('The water was not saved'), t('Please try again.'));
    }
  };
  tiles.push({
    key: 'water',
    ...LOOKS.water,
    value: t(waterAmountLabel(waterMl ?? 0, measurementSystem)),
    label: t('Water'),
    hint: t('Adds a glass'),
    onPress: () => void drink(),
  });
  return tiles;
}
