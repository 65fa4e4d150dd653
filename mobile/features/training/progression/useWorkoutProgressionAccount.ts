import {
  mergeWorkoutProgressionAccount,
  readProgressionAccount,
  type WorkoutProgressionAccount,
} from '@corvanta/shared/src/training/progression/progressionAccount';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { useMemo } from 'react';
import { changeUserSettings, getUserSetting, useUserSetting } from '#/lib/session/userSettings';

/** What the signed-in person settled about progression. `save` resolves to false when the server refuses the change. */
export function useWorkoutProgressionAccount() {
  const stored = useUserSetting('workoutProgression');
  const account = useMemo(() => readProgressionAccount(stored), [stored]);
  return { account, save: saveProgressionAccount };
}

export const getProgressionAccount = () => readProgressionAccount(getUserSetting('workoutProgression'));

export const saveProgressionAccount = (patch: WorkoutProgressionAccount) =>
  changeUserSettings({
    workoutProgression: {
      ...toRecord(getUserSetting('workoutProgression')), // a newer version of the app may know more
      ...mergeWorkoutProgressionAccount(getProgressionAccount(), patch),
    },
  });
