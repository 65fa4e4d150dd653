import { getActivity } from '@corvanta/shared/src/activity/catalogue';
import { DEFAULT_DANCE_STYLE } from '@corvanta/shared/src/activity/danceStyles';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { startSession } from '@corvanta/shared/src/activity/recording/SessionDraft';
import { useEffect, useState } from 'react';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useLoaded } from '#/hooks/useLoaded';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CountdownView } from './screen/CountdownView';
import { LiveSession } from './screen/LiveSession';
import { SaveSession } from './screen/SaveSession';
import { showSession } from './shownSession';
import {
  pauseRunningSessions,
  putSessionDraft,
  sessionDrafts,
  useSessionDraft,
  whenSessionDraftsRead,
} from '../recording/sessionDrafts';

/** Records an activity by its time. Leaving the screen lets it run on. */
export function SessionRecorder({ activityId }: { activityId: string }) {
  const { t } = useLocalization();
  const draft = useSessionDraft(activityId);
  // A session may lie on the device. Nothing begins before that is known, nor once this one has ended.
  const { value: isNew = false } = useLoaded(async () => {
    await whenSessionDraftsRead();
    return !Object.hasOwn(sessionDrafts.getSnapshot(), activityId);
  });
  useEffect(() => showSession(activityId), [activityId]);
  const [hasStarted, setStarted] = useState(false);
  const start = () => {
    setStarted(true);
    const now = Date.now();
    pauseRunningSessions(now); // of other activities
    const id = [activityId, now.toString(36), Math.random().toString(36).slice(2, 8)].join('-');
    putSessionDraft({
      ...startSession(activityId, id, now),
      ...(activityId === 'dance' && { styles: [DEFAULT_DANCE_STYLE] }),
    });
  };
  const label = getActivity(activityId)?.label ?? phrase('Activity');
  return (
    <ThemedBackground>
      <ScreenHeader title={t(label)} />
      {isNew && !hasStarted && <CountdownView activityId={activityId} title={t(label)} onDone={start} />}
      {draft && (draft.phase === 'finished' ? <SaveSession draft={draft} /> : <LiveSession draft={draft} />)}
    </ThemedBackground>
  );
}
