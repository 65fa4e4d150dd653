import { useEffect, useState } from 'react';
import { keyboardTools } from '#/components/amount-keyboard/keyboardTools';
import { workoutSources } from '#/features/training/active-workout/workoutSources';
import { liveHeartRate } from '#/features/training/workout-views/liveHeartRate';
import { useMaxHeartRate } from '#/hooks/records/useMaxHeartRate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useIsAdmin } from '#/lib/session/useIsAdmin';
import { useWorkoutInProgress } from '#/shell/navigation/workoutInProgress';
import { HeartRateConnectSheet } from './HeartRateConnectSheet';
import { useHeartRateSession } from './heartRateSession';
import { heartRateSettings, useHeartRateSettings } from './heartRateSettings';
import { setHeartRateSimulatorAdmin } from './heartRateSimulator';
import { currentHeartRate, useCurrentHeartRate } from './heartRateState';

/** Brings the monitor's beats to the workout, and offers the monitor where a set asks for a heart rate. */
export function HeartRateHost() {
  const { t } = useLocalization();
  const { enabled } = useHeartRateSettings();
  const isAdmin = useIsAdmin();
  const [isConnecting, setConnecting] = useState(false);
  useHeartRateSession(useWorkoutInProgress());
  useShownReading(enabled);
  useEffect(() => setHeartRateSimulatorAdmin(isAdmin), [isAdmin]);
  useEffect(() => workoutSources.fill({ heartRate: heartRateForSet }), []);
  useEffect(
    () =>
      enabled
        ? keyboardTools.fill({
            heartRateMonitor: {
              label: t('Monitor'),
              icon: 'heart-outline',
              open: () => setConnecting(true),
            },
          })
        : undefined,
    [enabled, t],
  );
  return <HeartRateConnectSheet visible={isConnecting} onClose={() => setConnecting(false)} />;
}

function heartRateForSet(): number | null {
  const { enabled, autoFillSets } = heartRateSettings.getSnapshot();
  return enabled && autoFillSets ? (currentHeartRate.getSnapshot()?.bpm ?? null) : null;
}

function useShownReading(enabled: boolean) {
  const bpm = useCurrentHeartRate()?.bpm;
  const maxBpm = useMaxHeartRate()?.bpm ?? null;
  useEffect(
    () => (enabled && bpm !== undefined ? liveHeartRate.fill({ reading: { bpm, maxBpm } }) : undefined),
    [bpm, enabled, maxBpm],
  );
}
