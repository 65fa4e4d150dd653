import { elapsedMs, type SessionDraft } from '@corvanta/shared/src/activity/recording/SessionDraft';
import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { useEffect } from 'react';
import { WayBackPill } from '#/components/pill/WayBackPill';
import { toast } from '#/components/toast/toast';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useWorkoutInProgress } from '#/shell/navigation/workoutInProgress';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useHeartRateSession } from '../heart-rate/heartRateSession';
import { navigateToActivityRecorder } from '../launcher/navigateToActivityRecorder';
import { useActiveRunDraft } from '../recording/activeRunDraft';
import { pauseRunningSessions, sessionDrafts } from '../recording/sessionDrafts';
import { shownRecorders } from '../run-recorder/shownRecorder';
import { shownSession } from './shownSession';

/** Shows the way back to a session from every other screen, and pauses it when a workout or a run begins. */
export function SessionsHost() {
  const { t } = useLocalization();
  const { isAuthenticated } = useAuth();
  const drafts = Object.values(useExternalStore(sessionDrafts));
  const shownId = useExternalStore(shownSession);
  const run = useActiveRunDraft();
  const isTraining = useWorkoutInProgress();
  const isElsewhere = isTraining || run?.phase === 'recording';
  const running = drafts.find(({ phase }) => phase === 'recording');
  const draft = running ?? drafts.at(-1);
  useHeartRateSession(running !== undefined);
  useEffect(() => {
    if (isElsewhere && pauseRunningSessions()) {
      toast.info(t('Your session is paused'), t('It waits for you in Cardio.'));
    }
  }, [isElsewhere, t]);
  // A run has a pill of its own, and its recorder has other things in the pill's place.
  const isCovered = useExternalStore(shownRecorders) > 0 || run !== null;
  if (!draft || !isAuthenticated || isCovered || shownId === draft.activityId) return null;
  return <WayBack draft={draft} />;
}

function WayBack({ draft }: { draft: SessionDraft }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const now = useNow(1000);
  const { phase, activityId } = draft;
  return (
    <WayBackPill
      icon={phase === 'recording' ? 'timer' : 'pause'}
      text={
        phase === 'finished'
          ? t('Save your session')
          : formatTimerDisplay(Math.floor(elapsedMs(draft, now.getTime()) / 1000))
      }
      accessibilityLabel={t('Back to your session')}
      onPress={() => navigateToActivityRecorder(navigation, activityId)}
    />
  );
}
