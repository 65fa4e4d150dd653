import { useEffect } from 'react';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { setBackgroundPlaybackEnabled } from '#/lib/workout-sounds/workoutAudioMode';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import {
  onBackgroundTick,
  startBackgroundAudio,
  stopBackgroundAudio,
} from '#/platform/audio/backgroundAudio';
import { getActiveRunDraftSnapshot, useActiveRunDraft } from '../recording/activeRunDraft';
import { prepareRunCoach } from './runCoachPack';
import { processVoiceCueDraftUpdate } from './runVoiceCues';

const OWNER = 'guided-run';
const LOOK_MS = 250;

/** A coach's cues follow the clock, not the way. This keeps the app awake for them while a guided run is recorded. */
export function GuidedRunAudioBootstrap() {
  const { t } = useLocalization();
  const { isRestoring, authData } = useAuth();
  const draft = useActiveRunDraft();
  const ownerId = draft?.phase === 'recording' ? draft.guidedRun?.ownerId : undefined;
  const isActive = !isRestoring && ownerId !== undefined && ownerId === authData?.userInfo.userId;

  useEffect(() => {
    if (isRestoring) return;
    void prepareRunCoach();
    return onAppPhaseChange((phase) => phase === 'active' && void prepareRunCoach());
  }, [isRestoring]);

  const title = t('Guided run');
  useEffect(() => {
    if (!isActive) return;
    const look = () => processVoiceCueDraftUpdate(getActiveRunDraftSnapshot());
    setBackgroundPlaybackEnabled(true);
    startBackgroundAudio(OWNER, title);
    const stopTicks = onBackgroundTick(look);
    look();
    const timer = setInterval(look, LOOK_MS);
    return () => {
      clearInterval(timer);
      stopTicks();
      stopBackgroundAudio(OWNER);
      setBackgroundPlaybackEnabled(false);
    };
  }, [isActive, title]);
  return null;
}
