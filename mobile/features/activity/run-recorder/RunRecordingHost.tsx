import { elapsedSecondsForDraft } from '@corvanta/shared/src/activity/recording/runDraft';
import type { RunTrackingDraft } from '@corvanta/shared/src/activity/recording/RunTrackingDraft';
import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { useEffect } from 'react';
import { WayBackPill } from '#/components/pill/WayBackPill';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useHeartRateSession } from '../heart-rate/heartRateSession';
import { getActiveRunDraftSnapshot, onActiveRunDraft, useActiveRunDraft } from '../recording/activeRunDraft';
import { initRunRecoveryPin, releaseRunRecoveryPin } from '../recording/runRecoveryPin';
import { takeUpRunRecording } from '../recording/runTracker';
import { useRouteGuidance } from '../route-guidance/useRouteGuidance';
import { GuidedRunAudioBootstrap } from '../run-cues/GuidedRunAudioBootstrap';
import { processVoiceCueDraftUpdate } from '../run-cues/runVoiceCues';
import { shownRecorders } from './shownRecorder';

/** Keeps a recording going whatever is on screen, and shows the way back to it. */
export function RunRecordingHost() {
  const userId = useAuth().authData?.userInfo.userId;
  const draft = useActiveRunDraft();
  const isShown = useExternalStore(shownRecorders) > 0;
  const hasDraft = draft !== null;
  useEffect(() => {
    if (userId) void takeUpRunRecording();
  }, [userId]);
  useEffect(() => {
    if (!hasDraft) return;
    void initRunRecoveryPin();
    return releaseRunRecoveryPin;
  }, [hasDraft]);
  useHeartRateSession(hasDraft && draft.phase !== 'finished');
  useRouteGuidance();
  useEffect(() => onActiveRunDraft(() => processVoiceCueDraftUpdate(getActiveRunDraftSnapshot())), []);
  return (
    <>
      <GuidedRunAudioBootstrap />
      {draft && userId && !isShown && <WayBack draft={draft} />}
    </>
  );
}

function WayBack({ draft }: { draft: RunTrackingDraft }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const now = useNow(1000);
  const time = formatTimerDisplay(elapsedSecondsForDraft(draft, now.getTime()));
  return (
    <WayBackPill
      icon={draft.phase === 'recording' ? 'navigate' : 'pause'}
      text={draft.phase === 'finished' ? t('Save your recording') : time}
      accessibilityLabel={t('Back to your recording')}
      onPress={() => navigation.navigate('RecordActivity')}
    />
  );
}
