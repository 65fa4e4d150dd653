import { isWaterGoal, waterAmountLabel, waterGlassMl, WATER_ACCENT } from '@corvanta/shared/src/goals/water';
import { distanceUnitLabel, distanceValue } from '@corvanta/shared/src/recording/runFigures';
import { loggedSeconds } from '@corvanta/shared/src/today/workoutsOfDay';
import { formatDuration } from '@corvanta/shared/src/units/formatDuration';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { toast } from '#/components/toast/toast';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { addWaterForDate } from '#/db/dailyActivities';
import { useEnergyUnit } from '#/features/food/diary/useNutritionIdentity';
import { syncWaterGoalFromMl } from '#/features/goals/goal-records/syncWaterGoalFromMl';
import { useLocalGoalInstancesState } from '#/features/goals/goal-records/useGoals';
import { StepsHistorySheet } from '#/features/goals/steps-path/StepsHistorySheet';
import { StepsPathCard } from '#/features/goals/steps-path/StepsPathCard';
import { useWalkingFriends } from '#/features/goals/steps-path/useWalkingFriends';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { TodayWorkoutsSheet } from './TodayWorkoutsSheet';
import { useDailyMetrics } from './useDailyMetrics';
import { useWorkoutsCompletedOn } from './useDayWorkouts';

const TILES = {
  workouts: { icon: 'barbell-outline', color: '#8B5CF6' },
  energy: { icon: 'flame-outline', color: '#F97316' },
  distance: { icon: 'map-outline', color: '#0EA5E9' },
  water: { icon: 'water-outline', color: WATER_ACCENT },
} as const satisfies Record<string, { icon: IconName; color: string }>;

interface Tile {
  key: keyof typeof TILES;
  value: string;
  label: string;
  /** What a press does, in words. */
  hint?: string;
  onPress?: () => void;
}

/** What the body did on a day. A press on the water drinks a glass. */
export function TodayVitals({ day }: { day: string }) {
  const { t } = useLocalization();
  const { authData, measurementSystem } = useAuth();
  const energyUnit = useEnergyUnit();
  const { metrics, ready } = useDailyMetrics(day);
  const { logs } = useWorkoutsCompletedOn(day);
  const [openSheet, setOpenSheet] = useState<'workouts' | 'steps' | null>(null);
  const close = () => setOpenSheet(null);
  const isToday = day === todayIso();
  const friends = useWalkingFriends(isToday && typeof metrics.steps === 'number');
  const profileId = authData?.userInfo.creatorProfileId;
  const hasWaterGoal = useLocalGoalInstancesState().instances.some(isWaterGoal);
  if (!ready) return <VitalsSkeleton />;

  const { activeEnergyKcal, distanceMeters, waterMl } = metrics;
  const drink = async () => {
    if (!profileId) return;
    const glass = Math.round(waterGlassMl(measurementSystem));
    try {
      await addWaterForDate(profileId, day, glass);
      await syncWaterGoalFromMl(profileId, day, (waterMl ?? 0) + glass);
    } catch {
      toast.error(t('The water was not saved'), t('Please try again.'));
    }
  };
  const tiles: Tile[] = [];
  if (logs.length > 0) {
    tiles.push({
      key: 'workouts',
      value: formatDuration(loggedSeconds(logs)),
      label: logs.length === 1 ? t('1 workout') : t('{count} workouts', { count: logs.length }),
      hint: t('Shows the workouts of the day'),
      onPress: () => setOpenSheet('workouts'),
    });
  }
  if (activeEnergyKcal) {
    tiles.push({
      key: 'energy',
      value: Math.round(activeEnergyKcal).toLocaleString(),
      label: t('{unit} moved', { unit: energyUnit }),
    });
  }
  if (distanceMeters) {
    tiles.push({
      key: 'distance',
      value: distanceValue(distanceMeters, measurementSystem).toFixed(1),
      label: t(distanceUnitLabel(measurementSystem)),
    });
  }
  tiles.push({
    key: 'water',
    value: t(waterAmountLabel(waterMl ?? 0, measurementSystem)),
    label: t('Water'),
    hint: t('Adds a glass'),
    onPress: () => void drink(),
  });
  // The water goal below says the same.
  if (tiles.length === 1 && hasWaterGoal && typeof metrics.steps !== 'number') return null;
  return (
    <>
      {typeof metrics.steps === 'number' && (
        <StepsPathCard
          ownerId={profileId ?? null}
          day={day}
          isToday={isToday}
          steps={metrics.steps}
          friends={friends}
          onOpenHistory={() => setOpenSheet('steps')}
        />
      )}
      <Card padding="p-2" style={styles.card}>
        {tiles.map(({ key, ...tile }) => (
          <VitalTile key={key} {...tile} {...TILES[key]} tile={key} />
        ))}
      </Card>
      <TodayWorkoutsSheet visible={openSheet === 'workouts'} workouts={logs} onClose={close} />
      <StepsHistorySheet visible={openSheet === 'steps'} onClose={close} />
    </>
  );
}

interface VitalTileProps extends Omit<Tile, 'key'> {
  tile: Tile['key'];
  icon: IconName;
  color: string;
}

function VitalTile({ tile, icon, color, value, label, hint, onPress }: VitalTileProps) {
  const content = (
    <>
      <Icon name={icon} size={18} color={color} />
      <Text variant="numberSmall" numberOfLines={1} adjustsFontSizeToFit>
        {value}
      </Text>
      <View style={styles.label}>
        <Text variant="caption" color="textSecondary" numberOfLines={1}>
          {label}
        </Text>
        {tile === 'water' && <Icon name="add" size={12} color={color} />}
      </View>
    </>
  );
  return onPress ? (
    <PressableOpacity
      accessibilityLabel={`${label}: ${value}`}
      accessibilityHint={hint}
      haptic="selection"
      onPress={onPress}
      style={styles.tile}
    >
      {content}
    </PressableOpacity>
  ) : (
    <View accessible accessibilityLabel={`${label}: ${value}`} style={styles.tile}>
      {content}
    </View>
  );
}

const VitalsSkeleton = () => (
  <View aria-busy testID="today-vitals-loading">
    <Bone height={84} borderRadius={16} />
  </View>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row' },
  tile: { flex: 1, minHeight: 68, alignItems: 'center', justifyContent: 'center', gap: 2 },
  label: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
