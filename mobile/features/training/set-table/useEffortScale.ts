import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import type { EffortScale } from '#/features/training/amount-keyboard/EffortScaleToggle';
import { changeUserSettings, getUserSetting, useUserSetting } from '#/lib/session/userSettings';

/** Whether effort is given as RPE or as repetitions in reserve: one of the person's progression settings. */
export const useEffortScale = (): [EffortScale, (effortScale: EffortScale) => void] => [
  toRecord(useUserSetting('workoutProgression')).effortScale === 'RIR' ? 'RIR' : 'RPE',
  changeEffortScale,
];

function changeEffortScale(effortScale: EffortScale) {
  const workoutProgression = { ...toRecord(getUserSetting('workoutProgression')), effortScale };
  void changeUserSettings({ workoutProgression });
}
