import { setGarminAiConsent } from '@corvanta/shared/src/api/client/setGarminAiConsent.generated';
import type { GarminAiConsent } from '@corvanta/shared/src/health/GarminStatus';
import { useRef } from 'react';
import type { AlertInfo } from '#/components/dialog/useAlertDialog';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { setGarminAiConsentCache } from '../garminAiConsent';
import { useGarminStatus } from './useGarminStatus';

/** Whether AI features may use the person's data. It moves at once, and back when it can't be saved. */
export function useAiConsent(showAlert: (alert: AlertInfo) => void) {
  const { t } = useLocalization();
  const { status, mutate } = useGarminStatus();
  const isGranted = status?.aiConsent.granted === true;
  const isSaving = useRef(false);

  const show = (changed: Partial<GarminAiConsent> | null | undefined) =>
    mutate(
      (answer) =>
        answer && {
          ...answer,
          data: { ...answer.data, aiConsent: { ...answer.data.aiConsent, ...changed } },
        },
      { revalidate: false },
    );

  const change = async (granted: boolean) => {
    if (isSaving.current) return;
    isSaving.current = true;
    const before = isGranted;
    void show({ granted });
    try {
      const answer = await setGarminAiConsent({ granted });
      setGarminAiConsentCache(answer.data?.granted ?? granted);
      void show(answer.data);
    } catch (failure) {
      const description = getErrorMessage(failure, t('Try again in a moment.'));
      showAlert({ title: t("That didn't save"), description });
      // Without a connection, reading anew gives what is shown.
      await show({ granted: before });
      // The server may have stored it, and only the answer got lost.
      const { granted: stored = before } = (await mutate())?.data.aiConsent ?? {};
      setGarminAiConsentCache(stored);
    } finally {
      isSaving.current = false;
    }
  };
  return { isGranted, change };
}
