import { resolveRecoveryActivity } from '@corvanta/shared/src/training/workout/recoveryActivities';
import { formatDuration } from '@corvanta/shared/src/training/measurements/measurementDuration';
import { getRecoverySeconds } from '@corvanta/shared/src/training/workout/recoveryEntries';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { RecoveryZivArt } from '#/components/ziv/RecoveryZivArt';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { startRecovery, stopRecovery } from '#/features/training/active-workout/recordRecovery';
import { useRecoveryTimerStart } from '#/features/training/active-workout/recoveryTimers';
import { useSetMeasurement } from '#/features/training/active-workout/WorkoutEntries';
import { MeasurementInput } from '#/components/amount-keyboard/MeasurementInput';
import { toSetFieldId } from '#/components/amount-keyboard/setFieldId';
import { useNow } from '#/hooks/useNow';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { SpecialCardFrame, type SpecialCardProps } from './SpecialCardFrame';

/** A sauna, a cold plunge or the like, with the timer that measures it. */
export function RecoveryCard({ workoutData: entry, editable = true }: SpecialCardProps) {
  const { t } = useLocalization();
  const isTraining = useEntriesHolder().purpose === 'log';
  const entryKey = getWorkoutEntryKey(entry);
  const startedAtMs = useRecoveryTimerStart(editable && isTraining ? entryKey : undefined);
  const activity = resolveRecoveryActivity(entry);
  const seconds = getRecoverySeconds(entry);
  if (!activity) return null;
  const start = () => {
    haptics.light();
    startRecovery(entryKey);
  };
  const stop = () => {
    haptics.success();
    return stopRecovery(entryKey);
  };
  const isRunning = startedAtMs !== null;
  return (
    <SpecialCardFrame
      workoutData={entry}
      editable={editable}
      icon="leaf-outline"
      title={t(activity.label)}
      canBeDone={!isRunning}
    >
      <View style={styles.row}>
        <RecoveryZivArt activity={activity} size={72} />
        <View style={styles.time}>
          {isRunning && <RunningTime startedAtMs={startedAtMs} />}
          {!isRunning && editable && <TypedTime entryKey={entryKey} />}
          {!editable && <Text variant="number">{formatDuration(seconds)}</Text>}
        </View>
        {isRunning && <Button icon="stop" haptic="none" title={t('Stop')} onPress={stop} />}
        {!isRunning && editable && isTraining && (
          <Button
            icon="play"
            haptic="none"
            variant={seconds > 0 ? 'secondary' : 'primary'}
            title={seconds > 0 ? t('Go on') : t('Start')}
            onPress={start}
          />
        )}
      </View>
    </SpecialCardFrame>
  );
}

function RunningTime({ startedAtMs }: { startedAtMs: number }) {
  const now = useNow(1000);
  return <Text variant="numberLarge">{formatDuration((now.getTime() - startedAtMs) / 1000)}</Text>;
}

/** People who looked at another clock type what it said. */
function TypedTime({ entryKey }: { entryKey: string }) {
  const editor = useExerciseEditor();
  const { measurementSystem } = useAuth();
  const { measurementValue, measurementPlaceholder } = useSetMeasurement(entryKey, 1, 'DURATION') ?? {};
  return (
    <MeasurementInput
      inputId={toSetFieldId(entryKey, 1, 'DURATION')}
      measurementCode="DURATION"
      measurementSystem={measurementSystem}
      value={measurementValue}
      placeholder={measurementPlaceholder}
      keyboardGroupId={entryKey}
      keyboardSetNumber={1}
      onChangeValue={(value) => editor?.handleUpdateSet(entryKey, 1, 'DURATION', value)}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingTop: spacing.sm },
  time: { flex: 1 },
});
