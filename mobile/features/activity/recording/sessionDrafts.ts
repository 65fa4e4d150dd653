import {
  pauseAfterRestart,
  pauseIfForgotten,
  pauseSession,
  type SessionDraft,
} from '@corvanta/shared/src/activity/recording/SessionDraft';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { ownValue } from '@corvanta/shared/src/utils/ownValue';
import { useStorePart } from '#/hooks/useStorePart';
import { createSureSave } from '#/lib/retry/createSureSave';
import { registerSignOutCleanup } from '#/lib/session/userChange';
import { getT } from '#/lib/localization/chosenLanguage';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { keepTicking } from '#/lib/workout-sounds/keepTicking';
import { onAppPhaseChange } from '#/platform/app-state/appState';

type SessionDrafts = Readonly<Record<string, SessionDraft>>;

const PULSE_MS = 15_000;

const storage = personalJson<SessionDrafts>('cv-session-drafts', readDrafts);

/** The person's sessions under way, one for each activity. They go on while their screens are closed. */
const drafts = createPersonalStore<SessionDrafts>(
  {},
  {
    ...storage,
    // What is read was left by an app that ended, or by a person who has gone.
    load: async (personId) =>
      changeEach(await storage.load(personId), (draft) => pauseAfterRestart(draft, Date.now())),
  },
);
const keepSurely = createSureSave(drafts.whenKept);

export const sessionDrafts = { getSnapshot: drafts.getSnapshot, subscribe: drafts.subscribe };
export const whenSessionDraftsRead = drafts.whenRead;

export const useSessionDraft = (activityId: string): SessionDraft | undefined =>
  useStorePart(drafts, (all) => ownValue(all, activityId));

/** What the device refuses is tried again, and the person is told. */
const change = (next: (all: SessionDrafts) => SessionDrafts) => void drafts.update(next).catch(keepSurely);

export const putSessionDraft = (draft: SessionDraft) =>
  change((all) => ({ ...all, [draft.activityId]: draft }));

export const changeSessionDraft = (activityId: string, next: (draft: SessionDraft) => SessionDraft) =>
  change((all) => {
    const draft = all[activityId];
    return draft ? { ...all, [activityId]: next(draft) } : all;
  });

export const clearSessionDraft = (activityId: string) =>
  change((all) => Object.fromEntries(Object.entries(all).filter(([id]) => id !== activityId)));

const changeEach = (all: SessionDrafts, next: (draft: SessionDraft) => SessionDraft): SessionDrafts =>
  Object.fromEntries(Object.entries(all).map(([id, draft]) => [id, next(draft)]));

const isRecording = ({ phase }: SessionDraft) => phase === 'recording';
const isAnyRunning = () => Object.values(drafts.getSnapshot()).some(isRecording);

/** Tells whether there was any. */
function changeRunning(next: (draft: SessionDraft) => SessionDraft): boolean {
  if (!isAnyRunning()) return false;
  change((all) => changeEach(all, (draft) => (isRecording(draft) ? next(draft) : draft)));
  return true;
}

/** For what nobody does beside a session. Tells whether any was running. */
export const pauseRunningSessions = (now = Date.now()) => changeRunning((draft) => pauseSession(draft, now));

/** When the person left the app; null while they look at it. */
let leftAt: number | null = null;

let beatAt = 0;

/** Notes that the app still lives: up to here a session counts if it ends. */
function beat(now = Date.now()) {
  beatAt = now;
  const awaySince = leftAt ?? now;
  changeRunning((draft) => pauseIfForgotten({ ...draft, aliveAt: now }, awaySince, now));
}

function startPulse() {
  const t = getT();
  return keepTicking({
    owner: 'session',
    title: t('Recording your activity'),
    everyMs: PULSE_MS,
    // With the display off, the phone ticks more often.
    onTick: () => Date.now() - beatAt >= PULSE_MS && beat(),
  });
}

let stopPulse: (() => void) | undefined;
drafts.subscribe(() => {
  if (isAnyRunning()) {
    stopPulse ??= startPulse();
    return;
  }
  stopPulse?.();
  stopPulse = undefined;
});

onAppPhaseChange((phase) => {
  if (phase !== 'active') leftAt ??= Date.now();
  beat();
  if (phase === 'active') leftAt = null;
});

registerSignOutCleanup(() => {
  pauseRunningSessions();
});

function readDrafts(stored: unknown): SessionDrafts {
  const found = Object.entries(isRecord(stored) ? stored : {}).filter(
    ([activityId, draft]) =>
      isRecord(draft) &&
      draft.activityId === activityId &&
      typeof draft.id === 'string' &&
      typeof draft.startedAt === 'string' &&
      [draft.accumMs, draft.segmentStartTs, draft.aliveAt].every(Number.isFinite),
  );
  return Object.fromEntries(found) as SessionDrafts;
}
