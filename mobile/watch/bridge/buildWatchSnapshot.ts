import { waterGlassMl } from '@corvanta/shared/src/goals/water';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { buildWatchRoutine, buildWatchWorkoutState } from '@corvanta/shared/src/watch/buildWatchWorkoutState';
import { WATCH_CONTRACT_VERSION, WATCH_WORKSPACE_KEYS } from '@corvanta/shared/src/watch/watchContract';
import type { WatchGoal, WatchLiveRest, WatchSnapshot } from '@corvanta/shared/src/watch/WatchSnapshot';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { optional } from '#/db/optional';
import { activeWorkoutStore, restStore } from '#/features/training/active-workout/activeWorkoutStore';
import { getVoiceIdentity } from '#/features/voice/app-state/voiceIdentity';
import { readVoiceGoals } from '#/features/voice/app-state/voiceLists';
import { getWatchVoiceState } from '#/features/voice/watch/voiceState';
import { chosenLanguage, getT } from '#/lib/localization/chosenLanguage';
import { getCurrentMeasurementSystem } from '#/lib/session/measurementSystem';
import type { WorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { foodNotes, toWatchNote } from '../food-notes/foodNotes';

/** What the watch shows beside the person's records of today. */
export interface SnapshotSources {
  routines: readonly Workout[];
  workspaces: readonly Pick<WorkspaceMeta, 'key' | 'label' | 'accent'>[];
}

/** What the watch shows while nobody is signed in. */
export const buildEmptySnapshot = (): WatchSnapshot => ({
  contractVersion: WATCH_CONTRACT_VERSION,
  sentAtMs: Date.now(),
  language: chosenLanguage.getSnapshot(),
  measurementSystem: getCurrentMeasurementSystem(),
  workout: null,
  routines: [],
  water: null,
  goals: [],
  voice: null,
  foodVoiceLogs: [],
  workspaces: [],
});

/** Everything that the watch shows, as it stands now. */
export async function buildWatchSnapshot({ routines, workspaces }: SnapshotSources): Promise<WatchSnapshot> {
  const t = getT();
  const today = todayIso();
  const measurementSystem = getCurrentMeasurementSystem();
  const [goals, daily] = await Promise.all([readGoals(), optional.getLocalDailyActivityByDate(today)]);
  // Read last: a set that was ticked meanwhile is in it.
  const workout = activeWorkoutStore.getSnapshot();
  return {
    ...buildEmptySnapshot(),
    workout: workout && buildWatchWorkoutState(workout, { rest: getWatchLiveRest(), t }),
    routines: routines.flatMap((one) => buildWatchRoutine(one, t) ?? []),
    water: {
      date: today,
      drunkMl: daily?.activity.waterMl ?? 0,
      glassMl: Math.round(waterGlassMl(measurementSystem)),
    },
    goals,
    voice: getWatchVoiceState(),
    foodVoiceLogs: foodNotes.getSnapshot().map(toWatchNote),
    workspaces: workspaces.flatMap(({ key, label, accent }) =>
      WATCH_WORKSPACE_KEYS.some((shown) => shown === key) ? { key, label: t(label), accent } : [],
    ),
  };
}

async function readGoals(): Promise<WatchGoal[]> {
  const identity = getVoiceIdentity();
  const goals = identity ? await readVoiceGoals(identity.creatorProfileId) : [];
  return goals.flatMap(({ id, name, type, unit, target, today, loggable }) =>
    loggable ? { goalInstanceId: id, name, measurementType: type, unit, target, value: today } : [],
  );
}

/** Null when no rest runs, and once it is over. */
function getWatchLiveRest(nowMs = Date.now()): WatchLiveRest | null {
  const rest = restStore.getSnapshot();
  if (!rest || rest.endsAtMs <= nowMs) return null;
  return { endsAtMs: rest.endsAtMs, totalSeconds: Math.round((rest.endsAtMs - rest.startedAtMs) / 1000) };
}
