import {
  getWorkoutMeasurementToggleState,
  type MeasurementToggleState,
} from '@corvanta/shared/src/measurements/measurementToggles';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { type EffortScale, EffortScaleToggle } from '#/features/training/amount-keyboard/EffortScaleToggle';
import { useLocalization } from '#/lib/localization/useLocalization';
import { haveSameFields } from '#/utils/haveSameItems';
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
      </View>
    </BottomSheet>
  );
}

function toSwitches(entry: Parameters<typeof getWorkoutMeasurementToggleState>[0]): Switches {
  const { isIntervalEnabled, isRpeEnabled, canTurnOffInterval, canTurnOffRpe, ...rest } =
    getWorkoutMeasurementToggleState(entry);
  const hasReps = rest.currentMeasurementCodes.includes('REPS');
  return { isIntervalEnabled, isRpeEnabled, canTurnOffInterval, canTurnOffRpe, hasReps };
}

type Switches = Pick<
  MeasurementToggleState,
  'isIntervalEnabled' | 'isRpeEnabled' | 'canTurnOffInterval' | 'canTurnOffRpe'
> & { hasReps: boolean };

const NO_SWITCHES: Switches = {
  isIntervalEnabled: false,
  isRpeEnabled: false,
  canTurnOffInterval: false,
  canTurnOffRpe: false,
  hasReps: false,
};

const styles = StyleSheet.create({
  switches: { paddingVertical: spacing.sm, paddingHorizontal: spacing.xs },
  scale: { paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
});
