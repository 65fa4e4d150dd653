import { deleteGarminData } from '@corvanta/shared/src/api/client/deleteGarminData.generated';
import { disconnectWearable } from '@corvanta/shared/src/api/client/disconnectWearable.generated';
import { GARMIN_CONNECT_NAME, GARMIN_PROVIDER_ID } from '@corvanta/shared/src/health/garminNames';
import { useState } from 'react';
import { useSWRConfig } from 'swr';
import type { AlertInfo } from '#/components/dialog/useAlertDialog';
import { useRefreshActivities } from '#/hooks/records/useRefreshActivities';
import type { QueryKey } from '#/lib/api/apiQuery';
import { getWearableHealthDailyQueryKey } from '#/lib/api/hooks/useGetWearableHealthDaily.generated';
import { getApiErrorDetails } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { setGarminAiConsentCache } from '../garminAiConsent';
import { connectGarmin } from './connectGarmin';
import { deletionSummary } from './deletionSummary';
import { useGarminStatus } from './useGarminStatus';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const [{ url: DAILY_HEALTH }] = getWearableHealthDailyQueryKey();
const isDailyHealth = (key: unknown) => Array.isArray(key) && (key as QueryKey)[0].url === DAILY_HEALTH;

type Task = 'connect' | 'disconnect' | 'delete';

/** How the person stands with their watch's service, and what they can do about it: one thing at a time. */
export function useGarminConnection(showAlert: (alert: AlertInfo) => void) {
  const { t } = useLocalization();
  const { status, hasFailed, mutate } = useGarminStatus();
  const { mutate: changeCached } = useSWRConfig();
  const refreshActivities = useRefreshActivities();
  const [running, setRunning] = useState<Task | null>(null);

  const explain = (failure: unknown): AlertInfo => {
    const { status: code, message } = getApiErrorDetails(failure);
    if (code === 409) {
      return {
        title: t('Your deletion is still finishing'),
        description: t(
          'Your Garmin data is still being deleted. You can connect again once it finishes, usually within a few minutes.',
        ),
      };
    }
    if (code === 426) {
      return {
        title: t('Update Corvanta to connect Garmin'),
        description: t(
          'This version of the app is too old to connect {name}. Update Corvanta from the App Store or Google Play, then connect again.',
          { name: GARMIN_CONNECT_NAME },
        ),
      };
    }
    return {
      title: t("We couldn't reach {name}", { name: GARMIN_CONNECT_NAME }),
      description: message || t('Check your connection and try again in a moment.'),
    };
  };

  const start = async (task: Task, work: () => Promise<void>) => {
    if (running) return;
    setRunning(task);
    try {
      await work();
    } catch (failure) {
      showAlert(explain(failure));
    }
    await mutate().catch(reportUnexpected);
    // What was read before is no longer true, and after a deletion nobody may see it.
    void changeCached(isDailyHealth, undefined);
    refreshActivities();
    setRunning(null);
  };

  const connect = async () => {
    const outcome = await connectGarmin();
    await mutate().catch(reportUnexpected);
    if (outcome === 'connected') {
      haptics.success();
      showAlert({
        title: t("You're connected to Garmin"),
        description: t(
          'New activities and health data start flowing in from today. Check below for what Garmin is sharing.',
        ),
      });
    }
    if (outcome === 'incomplete') {
      showAlert({
        title: t("Garmin didn't finish connecting"),
        description: t(
          'We came back from {name} without a connection. Give it another try, and make sure you tap Agree at the end.',
          { name: GARMIN_CONNECT_NAME },
        ),
      });
    }
  };
  const disconnect = async () => {
    await disconnectWearable(GARMIN_PROVIDER_ID);
  };
  const deleteAll = async () => {
    const { data: deletion } = await deleteGarminData();
    if (!deletion) return;
    // The consent went with the data that it was for.
    setGarminAiConsentCache(false);
    const { title, description } = deletionSummary(deletion);
    showAlert({ title: t(title), description: t(description) });
  };

  return {
    status,
    hasFailed,
    retry: () => mutate(),
    running,
    connect: () => start('connect', connect),
    disconnect: () => start('disconnect', disconnect),
    deleteAll: () => start('delete', deleteAll),
  };
}
