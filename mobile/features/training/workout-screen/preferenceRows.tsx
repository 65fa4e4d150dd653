import { useState } from 'react';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import {
  getStoredAutoStartTimerSync,
  setStoredAutoStartTimer,
} from '#/features/training/active-workout/workoutPreferences';
import { chooseProgressionMode } from '#/features/training/progression/progressionMode';
import { useWorkoutProgressionAccount } from '#/features/training/progression/useWorkoutProgressionAccount';
import { displayLock } from '#/features/training/workout-views/displayLock';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PreferenceRowProps {
  paddingHorizontal?: number;
}

export function SmartTargetsRow(props: PreferenceRowProps) {
  const { t } = useLocalization();
  const { account } = useWorkoutProgressionAccount();
  return (
    <SettingsSwitchRow
      title={t('Smart targets')}
      value={account.mode !== 'last-sets'}
      onValueChange={(isOn) => void chooseProgressionMode(isOn ? 'auto-progression' : 'last-sets')}
      {...props}
    />
  );
}

export function TimerStartRow(props: PreferenceRowProps) {
  const { t } = useLocalization();
  const [startsTimer, setStartsTimer] = useState(getStoredAutoStartTimerSync);
  const change = (isOn: boolean) => {
    setStartsTimer(isOn);
    void setStoredAutoStartTimer(isOn);
  };
  return (
    <SettingsSwitchRow
      title={t('Start the timer with each workout')}
      value={startsTimer}
      onValueChange={change}
      {...props}
    />
  );
}

export function ScreenOnRow(props: PreferenceRowProps) {
  const { t } = useLocalization();
  return (
    <SettingsSwitchRow
      title={t('Keep the screen on')}
      value={useExternalStore(displayLock)}
      onValueChange={(isOn) => void displayLock.set(isOn)}
      {...props}
    />
  );
}
