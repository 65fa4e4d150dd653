import {
  getWorkoutMeasurementToggleState,
  type MeasurementToggleState,
} from '@corvanta/shared/src/training/measurements/measurementToggles';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { type EffortScale, EffortScaleToggle } from '#/components/amount-keyboard/EffortScaleToggle';
import { useLocalization } from '#/lib/localization/useLocalization';
import { haveSameFields } from '#/utils/haveSameItems';
import { isWeightMeasurementCode } from '../measurementCodes';
import { MeasurementToggleSwitchRow } from './MeasurementToggleSwitchRow';

interface MeasurementSheetProps {
  entryKey: string;
  effortScale: EffortScale;
  onEffortScaleChange: ((effortScale: EffortScale) => void) | undefined;
  visible: boolean;
  onClose: () => void;
}

/** What the sets of the exercise record. */
export function MeasurementSheet({
  entryKey,
  effortScale,
  onEffortScaleChange,
  visible,
  onClose,
}: MeasurementSheetProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const editor = useExerciseEditor();
  const state = useEntryPart(entryKey, (entry) => (entry ? toSwitches(entry) : NO_SWITCHES), haveSameFields);
  const toggle = (code: string) => () => editor?.handleToggleMeasurement(entryKey, code);
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('What you log')}>
      <View style={styles.switches}>
        <MeasurementToggleSwitchRow
          label={t('Time')}
          checked={state.isIntervalEnabled}
          onToggle={toggle('DURATION')}
          isLocked={state.isIntervalEnabled && !state.canTurnOffInterval}
          lockedReason={t('A set needs something to log.')}
          colors={colors}
        />
        <MeasurementToggleSwitchRow
          label={t('Reps')}
          checked={state.hasReps}
          onToggle={toggle('REPS')}
          isIndented={state.isIntervalEnabled}
          colors={colors}
        />
        <MeasurementToggleSwitchRow
          label={t('Effort')}
          checked={state.isRpeEnabled}
          onToggle={toggle('RPE')}
          isLocked={state.isRpeEnabled && !state.canTurnOffRpe}
          lockedReason={t('A set needs something to log.')}
          colors={colors}
        />
        {state.isRpeEnabled && onEffortScaleChange && (
          <View style={styles.scale}>
            <EffortScaleToggle effortScale={effortScale} onChange={onEffortScaleChange} />
          </View>
        )}
        <MeasurementToggleSwitchRow
          label={t('Heart rate')}
          checked={state.hasHeartRate}
          onToggle={toggle('HEART_RATE')}
          isLocked={state.hasHeartRate && !state.canTurnOffHeartRate}
          lockedReason={t('A set needs something to log.')}
          colors={colors}
        />
        {state.hasWeight && (
          <MeasurementToggleSwitchRow
            label={t('Weight of one side')}
            checked={state.isPerSide}
            onToggle={() => editor?.handleSetPerSide(entryKey, !state.isPerSide)}
            colors={colors}
          />
        )}
      </View>
    </BottomSheet>
  );
}

function toSwitches(entry: WorkoutDataEntry): Switches {
  const toggles = getWorkoutMeasurementToggleState(entry);
  const { currentMeasurementCodes } = toggles;
  return {
    isIntervalEnabled: toggles.isIntervalEnabled,
    isRpeEnabled: toggles.isRpeEnabled,
    canTurnOffInterval: toggles.canTurnOffInterval,
    canTurnOffRpe: toggles.canTurnOffRpe,
    canTurnOffHeartRate: toggles.canTurnOffHeartRate,
    hasReps: currentMeasurementCodes.includes('REPS'),
    hasHeartRate: currentMeasurementCodes.includes('HEART_RATE'),
    hasWeight: currentMeasurementCodes.some(isWeightMeasurementCode),
    isPerSide: entry.isWeightPerSide === true,
  };
}

type Switches = Pick<
  MeasurementToggleState,
  'isIntervalEnabled' | 'isRpeEnabled' | 'canTurnOffInterval' | 'canTurnOffRpe' | 'canTurnOffHeartRate'
> & { hasReps: boolean; hasHeartRate: boolean; hasWeight: boolean; isPerSide: boolean };

const NO_SWITCHES: Switches = {
  isIntervalEnabled: false,
  isRpeEnabled: false,
  canTurnOffInterval: false,
  canTurnOffRpe: false,
  canTurnOffHeartRate: false,
  hasReps: false,
  hasHeartRate: false,
  hasWeight: false,
  isPerSide: false,
};

const styles = StyleSheet.create({
  switches: { paddingVertical: spacing.sm, paddingHorizontal: spacing.xs },
  scale: { paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
});
