import { startInterval, toggleInterval } from '@corvanta/shared/src/training/intervals/advanceInterval';
import type { IntervalLiveState } from '@corvanta/shared/src/training/intervals/intervalSession';
import { buildIntervalWorkoutSteps } from '@corvanta/shared/src/training/intervals/intervalSteps';
import {
  type IntervalTimerConfig,
  readStoredIntervalTimer,
  type StoredIntervalTimer,
  standaloneExercises,
} from '@corvanta/shared/src/training/intervals/standaloneTimer';
import {
  readStoredIntervalGroup,
  type StoredIntervalGroup,
  withTickedSteps,
} from '@corvanta/shared/src/training/intervals/storedGroup';
import type { FollowAlongVideoSource } from '@corvanta/shared/src/training/video-cues/followAlongForGroup';
import { getResolvedWorkoutExerciseCode } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { activeWorkoutStore } from '#/features/training/active-workout/activeWorkoutStore';
import { whenWorkoutKnown } from '#/features/training/active-workout/whenWorkoutKnown';
import { prefetchExerciseNameAudio } from '#/lib/voice-clips/exerciseNames';
import { prefetchVoiceClips } from '#/lib/voice-clips/voiceClips';
import { intervalSoundSettings } from '#/lib/workout-sounds/intervalSoundSettings';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { getT } from '#/lib/localization/chosenLanguage';
import { registerSignOutCleanup } from '#/lib/session/userChange';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { followAlongSession } from './follow-along/followAlongSession';
import { initIntervals } from './session/driveIntervals';
import {
  intervalSessionStore,
  type IntervalWorkoutSession,
  setIntervalState,
} from './session/intervalSessions';

/** The timer that runs without a workout. It outlives the app, and waits here while a group is led by the clock. */
const storedTimer = createPersistedExternalStore<StoredIntervalTimer | null>({
  initialValue: null,
  sanitize: readStoredIntervalTimer,
  ...deviceJson('cv-interval-timer'),
});

/**
 * The group of the open workout that is led by the clock. It is there again, paused, when the app is opened anew, and
 * waits here while the timer runs.
 */
const storedGroup = createPersistedExternalStore<StoredIntervalGroup | null>({
  initialValue: null,
  sanitize: readStoredIntervalGroup,
  ...deviceJson('cv-interval-group'),
});

/** Begins rounds of work and rest. Returns the id under which the screen finds them. */
export function startGenericIntervalSession(config: IntervalTimerConfig): string {
  pauseSession();
  const steps = buildIntervalWorkoutSteps(standaloneExercises(config), 'circuit');
  return openTimer({ config, state: startInterval({ steps }, 'circuit', [], Date.now()) });
}

function openTimer({ config, state }: StoredIntervalTimer): string {
  const sessionId = createUuidV4();
  prepareVoice([]);
  intervalSessionStore.set({
    sessionId,
    title: getT()('Interval Timer'),
    color: config.color,
    mode: state.mode,
    exercises: standaloneExercises(config),
    state,
    source: { kind: 'timer', config },
  });
  return sessionId;
}

interface PlayedGroup {
  groupId: number;
  title: string;
  color: string;
}

/** Opens a video that leads through the open workout. Only one thing at a time is heard. */
export function startFollowAlong(title: string, source: FollowAlongVideoSource): string {
  makeRoom();
  const sessionId = createUuidV4();
  const workoutId = activeWorkoutStore.getSnapshot()?.workoutId ?? null;
  followAlongSession.set({ sessionId, title, workoutId, source });
  const codes = source.cues.flatMap(({ exerciseCode }) => exerciseCode ?? []);
  prepareVoice(codes);
  return sessionId;
}

/** Fetches what will be said, while the person gets ready. */
export function prepareVoice(exerciseCodes: readonly string[]) {
  const { voice } = intervalSoundSettings.getSnapshot();
  void prefetchVoiceClips(voice);
  void prefetchExerciseNameAudio(exerciseCodes, voice);
}

/** Leads through a group of the open workout by the clock, from this state on. */
export function startGroupSession({ groupId, title, color }: PlayedGroup, state: IntervalLiveState): string {
  makeRoom();
  const workout = activeWorkoutStore.getSnapshot();
  const group = (workout?.workoutData ?? []).filter((entry) => entry.exerciseGroupId === groupId);
  prepareVoice(group.flatMap((entry) => getResolvedWorkoutExerciseCode(entry) ?? []));
  const sessionId = createUuidV4();
  const exercises = group.map((exercise) => ({ entryKey: getWorkoutEntryKey(exercise), exercise }));
  intervalSessionStore.set({
    sessionId,
    title,
    color,
    mode: state.mode,
    exercises,
    state: withTickedSteps(state, buildIntervalWorkoutSteps(exercises, state.mode)),
    source: { kind: 'workout', workoutId: workout?.workoutId ?? '', groupId },
  });
  return sessionId;
}

/** Ends what is led by the clock. The timer or the group that had to wait for it comes back, paused. */
export function endIntervalSession() {
  const isTimer = intervalSessionStore.getSnapshot()?.source.kind === 'timer';
  if (isTimer) storedTimer.set(null);
  else storedGroup.set(null);
  intervalSessionStore.set(null);
  const [timer, group] = [storedTimer.getSnapshot(), storedGroup.getSnapshot()];
  if (timer) openTimer(timer);
  else if (group) void resumeGroup(group);
}

/** For something else that is led by the clock: a timer is paused, and a group of the workout ends, or it would run twice. */
export function makeRoom() {
  if (intervalSessionStore.getSnapshot()?.source.kind === 'workout') endIntervalSession();
  else {
    storedGroup.set(null);
    pauseSession();
  }
}

function pauseSession() {
  const state = intervalSessionStore.getSnapshot()?.state;
  if (state?.isRunning) setIntervalState(toggleInterval(state, Date.now()));
}

/** To be called once at start: a stored timer goes on, and no session outlives its workout or its person. */
export function startIntervals() {
  initIntervals();
  intervalSessionStore.subscribe(() => {
    const session = intervalSessionStore.getSnapshot();
    const open = session?.state.isComplete ? null : session;
    if (session?.source.kind === 'timer') {
      storedTimer.set(open && { config: session.source.config, state: session.state });
    }
    if (session?.source.kind === 'workout') storedGroup.set(open && toStoredGroup(open, session.source));
  });
  activeWorkoutStore.subscribe(() => {
    const source = intervalSessionStore.getSnapshot()?.source;
    const isOver =
      source?.kind === 'workout' && source.workoutId !== activeWorkoutStore.getSnapshot()?.workoutId;
    if (isOver) endIntervalSession();
  });
  registerSignOutCleanup(async () => {
    storedTimer.set(null);
    storedGroup.set(null);
    intervalSessionStore.set(null);
    followAlongSession.set(null);
  });
  const stored = storedTimer.getSnapshot();
  const group = storedGroup.getSnapshot();
  // Of the two, the one that runs had the other wait.
  if (group && !stored?.state.isRunning) void resumeGroup(group);
  else if (stored) openTimer(stored);
}

const toStoredGroup = (
  { title, color, state }: IntervalWorkoutSession,
  { workoutId, groupId }: Extract<IntervalWorkoutSession['source'], { kind: 'workout' }>,
): StoredIntervalGroup => ({ workoutId, groupId, title, color, state });

/** The workout is read from the database first. Another session may have begun by then. */
async function resumeGroup(group: StoredIntervalGroup) {
  const presence = await whenWorkoutKnown();
  if (intervalSessionStore.getSnapshot()) return;
  const workoutId = activeWorkoutStore.getSnapshot()?.workoutId;
  if (presence === 'open' && workoutId === group.workoutId) {
    // Nobody trained while the app was closed.
    startGroupSession(group, { ...group.state, isRunning: false, runningStartedAt: null });
    return;
  }
  storedGroup.set(null);
  endIntervalSession();
}
