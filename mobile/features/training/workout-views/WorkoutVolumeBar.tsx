import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import {
  computeCompletedSetDisplayVolume,
  computeCompletedSetVolumeKg,
} from '@corvanta/shared/src/training/partner-session/completedVolume';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { convertKgToGymLbs } from '@corvanta/shared/src/units/pounds';
import { isAlike } from '@corvanta/shared/src/utils/isAlike';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useActiveWorkout } from '#/features/training/active-workout/useActiveWorkout';
import { useEntriesBy } from '#/features/training/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import type { PartnerLane } from './metrics/buildPartnerLanes';
import { plannedVolumeKg } from './metrics/liftedVolume';
import { PartnerLaneCollector } from './metrics/PartnerLaneCollector';
import { partnerSession } from './partnerPresence';
import { WorkoutMetricBar } from './metrics/WorkoutMetricBar';

/** The weight lifted so far, and below it what the partners of a live session have lifted. */
export function WorkoutVolumeBar() {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  const { measurementSystem } = useAuth();
  const entries = useEntriesBy(doneWorkOf);
  const startedAt = useActiveWorkout((workout) => workout?.workoutLogStartedAt);
  const { store } = partnerSession.use();
  const [latestLanes, setLanes] = useState<PartnerLane[]>([]);
  const [selfColor, setSelfColor] = useState<string | null>(null);
  // A partner's key press changes what they have typed, but seldom what they have lifted.
  const takeLanes = useCallback(
    (lanes: PartnerLane[]) => setLanes((before) => (isAlike(before, lanes) ? before : lanes)),
    [],
  );

  const lifted = computeCompletedSetDisplayVolume(entries, measurementSystem);
  if (lifted === 0 && !store) return null;
  // When a live session is over, its last lanes are still in the state.
  const lanes = store ? latestLanes : [];
  const isImperial = measurementSystem === 'imperial';
  const unit = isImperial ? 'lb' : 'kg';
  const goalKg = Math.max(1, plannedVolumeKg(entries), ...lanes.map((lane) => lane.volumeKg));
  return (
    <View style={styles.lanes}>
      <WorkoutMetricBar
        icon="barbell"
        color={(store && selfColor) ?? primary}
        label={t('Lifted')}
        value={toText(lifted)}
        unit={t('{unit} lifted', { unit })}
        progress={computeCompletedSetVolumeKg(entries) / goalKg}
      />
      {lanes.map(({ partnerId, name, color, volumeKg }) => (
        <WorkoutMetricBar
          key={partnerId}
          icon="person"
          color={color}
          label={name}
          value={toText(isImperial ? convertKgToGymLbs(volumeKg) : volumeKg)}
          unit={`${unit} · ${name}`}
          progress={volumeKg / goalKg}
        />
      ))}
      {store && (
        <PartnerLaneCollector
          ctx={{ store }}
          exercises={entries}
          sinceMs={Date.parse(startedAt ?? '') || 0}
          onLanes={takeLanes}
          onSelfColor={setSelfColor}
        />
      )}
    </View>
  );
}

const toText = (volume: number) => wholeText(volume);

/** What is typed into an open set lifts nothing yet. */
const doneWorkOf = (entry: WorkoutDataEntry) =>
  [getWorkoutEntryKey(entry), entry.exerciseData?.length, computeCompletedSetVolumeKg([entry])].join();

const styles = StyleSheet.create({ lanes: { gap: spacing.sm } });
