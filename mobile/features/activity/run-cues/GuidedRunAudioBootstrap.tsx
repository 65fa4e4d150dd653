import { useEffect } from 'react';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { keepTicking } from '#/lib/workout-sounds/keepTicking';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { getActiveRunDraftSnapshot, useActiveRunDraft } from '../recording/activeRunDraft';
import { prepareRunCoach } from './runCoachPack';
import { processVoiceCueDraftUpdate } from './runVoiceCues';
import { voiceCueSetting } from './voiceCueSetting';

const LOOK_MS = 250;

/**
 * A coach's cues follow the clock, not the way. This keeps the app awake for them while a guided run is recorded, and for
 * the voice of any other recording: with the display off, a phone lets only such an app be heard.
 */
export function GuidedRunAudioBootstrap() {
  const { t } = useLocalization();
  const { isRestoring, authData } = useAuth();
  const draft = useActiveRunDraft();
  const voice = useExternalStore(voiceCueSetting);
  const coach = draft?.guidedRun;
  const isHeard = coach ? coach.ownerId === authData?.userInfo.userId : voice === 'on';
  const isActive = !isRestoring && draft?.phase === 'recording' && isHeard;

  useEffect(() => {
    if (isRestoring) return;
    // At the start, other things are more urgent: see `RunCoachHost`.
    return onAppPhaseChange((phase) => phase === 'active' && void prepareRunCoach());
  }, [isRestoring]);

  const title = coach ? t('Guided run') : t('Recording your activity');
  useEffect(() => {
    if (!isActive) return;
    const look = () => processVoiceCueDraftUpdate(getActiveRunDraftSnapshot());
    look();
    return keepTicking({ owner: 'guided-run', title, everyMs: LOOK_MS, onTick: look });
  }, [isActive, title]);
  return null;
}
