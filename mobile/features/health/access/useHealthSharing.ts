import { updateCurrentUserInfo } from '@corvanta/shared/src/api/client/updateCurrentUserInfo.generated';
import { useRef, useState } from 'react';
import { refreshCurrentUser, updateUserInfo } from '#/lib/session/currentUser';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useUserSetting } from '#/lib/session/userSettings';

/** Whether others see workouts that come from other apps. It counts only once the server has confirmed it. */
export function useHealthSharing(onFailure: () => void) {
  const isShared = useUserSetting('shareHealthActivities') === true;
  const isSaving = useRef(false);
  /** What is on its way to the server. */
  const [wanted, setWanted] = useState<boolean | null>(null);

  async function saveSharing(shareHealthActivities: boolean) {
    if (isSaving.current) return;
    isSaving.current = true;
    setWanted(shareHealthActivities);
    try {
      const { data } = await updateCurrentUserInfo({ userPrivateMeta: { shareHealthActivities } });
      const { userPrivateMeta } = data ?? {};
      if (userPrivateMeta?.shareHealthActivities === shareHealthActivities)
        updateUserInfo({ userPrivateMeta });
      else onFailure();
    } catch {
      onFailure();
      // The server may have stored it, and only the answer got lost.
      await refreshCurrentUser().catch(reportUnexpected);
    }
    isSaving.current = false;
    setWanted(null);
  }
  return { isShared: wanted ?? isShared, isSaving: wanted !== null, saveSharing };
}
