import { getActivity } from '@corvanta/shared/src/activity/catalogue';
import { formatDanceStyles } from '@corvanta/shared/src/activity/danceStyles';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { SessionDraft } from '@corvanta/shared/src/activity/recording/SessionDraft';
import {
  toDanceSession,
  toStudioSession,
  toSwimSession,
} from '@corvanta/shared/src/activity/recording/toRecordedSession';
import { useGoBack } from '#/components/header/ScreenHeaderButton';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reporter } from '#/lib/reporting/reporter';
import { setTrainSection } from '#/shell/navigation/trainSection';
import {
  danceSessions,
  studioSessions,
  swimSessions,
  syncRecordedDance,
  syncRecordedStudioSession,
  syncRecordedSwimSession,
} from '#/features/activity/finished-recordings/recordedSessions';
import { clearSessionDraft } from '../recording/sessionDrafts';

/** Keeps a finished session and leaves; it is sent when there is a connection. */
export function useSaveSession() {
  const { t } = useLocalization();
  const { guard, isBusy: isSaving } = useSubmitGuard();
  const goBack = useGoBack();

  const save = (draft: SessionDraft) =>
    guard(async () => {
      try {
        await keep(draft);
      } catch (error) {
        reporter.captureException(error, { tags: { feature: 'session-recorder' } });
        toast.error(t('Your session could not be saved'), t('It is still here. Please try again.'));
        return;
      }
      // Only now, since the device has the session.
      clearSessionDraft(draft.activityId);
      haptics.success();
      if (draft.activityId === 'dance')
        toast.success(t('Session saved'), formatDanceStyles(draft.styles ?? []));
      else {
        const activity = getActivity(draft.activityId)?.label ?? phrase('Activity');
        toast.success(t('{activity} saved', { activity }));
      }
      setTrainSection('cardio'); // there it stands, wherever the recorder was opened from
      goBack();
    });
  return { save, isSaving };
}

/** Resolves when the device has it. */
async function keep(draft: SessionDraft): Promise<void> {
  switch (draft.activityId) {
    case 'dance':
      return void syncRecordedDance(await danceSessions.add(toDanceSession(draft)));
    case 'swimming':
      return void syncRecordedSwimSession(await swimSessions.add(toSwimSession(draft)));
    default:
      return void syncRecordedStudioSession(await studioSessions.add(toStudioSession(draft)));
  }
}
