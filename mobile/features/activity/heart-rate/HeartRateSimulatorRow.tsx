import { ThemedSwitch } from '#/components/inputs/ThemedSwitch';
import { ListItem } from '#/components/kit/ListItem';
import { useLocalization } from '#/lib/localization/useLocalization';
import {
  startHeartRateSimulator,
  stopHeartRateSimulator,
  useHeartRateSimulatorEnabled,
} from './heartRateSimulator';
import { useCurrentHeartRate } from './heartRateState';

/** Lets administrators see a workout with a heart rate. */
export function HeartRateSimulatorRow() {
  const { t } = useLocalization();
  const isRunning = useHeartRateSimulatorEnabled();
  const reading = useCurrentHeartRate();
  return (
    <ListItem
      icon="heart-outline"
      title={t('Heart rate simulator')}
      subtitle={
        isRunning
          ? t('{bpm} bpm · Simulated monitor connected', { bpm: reading?.bpm ?? '--' })
          : t('Admin only · Simulated readings are used in workout logging')
      }
      right={
        <ThemedSwitch
          accessibilityLabel={t('Heart rate simulator')}
          value={isRunning}
          onValueChange={(next) => (next ? startHeartRateSimulator() : stopHeartRateSimulator())}
        />
      }
    />
  );
}
