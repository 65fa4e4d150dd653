import { updateCurrentUserInfo } from '@corvanta/shared/src/api/client/updateCurrentUserInfo.generated';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { useCallback } from 'react';
import type { EffortScale } from '#/features/training/amount-keyboard/EffortScaleToggle';
import { updateUserInfo } from '#/lib/session/currentUser';
import { useAuth } from '#/lib/session/useAuth';
import { useLatest } from '#/hooks/useLatest';

/** Whether effort is given as RPE or as repetitions in reserve: one of the person's progression settings. */
export function useEffortScale(): [EffortScale, (effortScale: EffortScale) => void] {
  const meta = useAuth().authData?.userInfo.userPrivateMeta;
  const settings = isRecord(meta?.workoutProgression) ? meta.workoutProgression : {};
  const latest = useLatest({ meta, settings });
  const change = useCallback(
    (effortScale: EffortScale) => {
      const workoutProgression = { ...latest.current.settings, effortScale };
      updateUserInfo({ userPrivateMeta: { ...latest.current.meta, workoutProgression } });
      // The device goes on with the choice; the next change sends it again.
      updateCurrentUserInfo({ userPrivateMeta: { workoutProgression } }).catch(() => {});
    },
    [latest],
  );
  return [settings.effortScale === 'RIR' ? 'RIR' : 'RPE', change];
}
