import { todayIso } from '@corvanta/shared/src/utils/localDay';
import type { WatchSnapshot } from '@corvanta/shared/src/watch/WatchSnapshot';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { observeLocalDailyActivityByDate } from '#/db/dailyActivities';
import { localGoalProgress, observeLocalGoalInstances } from '#/db/goals/goalTables';
import { optional } from '#/db/optional';
import { where } from '#/db/record/clauses';
import type { Live } from '#/db/record/live';
import {
  activeWorkoutStore,
  getActiveEntries,
  restStore,
} from '#/features/training/active-workout/activeWorkoutStore';
import { programProgress } from '#/features/training/programs/programProgress';
import { playPlateClank } from '#/features/voice/dock/callSounds';
import { dock } from '#/features/voice/dock/dockState';
import {
  resetWatchVoiceState,
  setWatchVoiceState,
  subscribeWatchVoiceState,
} from '#/features/voice/watch/voiceState';
import { subscribeReconnect } from '#/lib/connectivity/connectivity';
import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { onUserChange, registerSignOutCleanup } from '#/lib/session/userChange';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import type { WatchTransport } from '#/platform/watch/createWatchTransport';
import { foodNotes } from '../food-notes/foodNotes';
import { processFoodNotes } from '../food-notes/processFoodNotes';
import { createWatchRequests } from '../requests/watchRequests';
import { buildEmptySnapshot, buildWatchSnapshot, type SnapshotSources } from './buildWatchSnapshot';
import { createActionMemory } from './createActionMemory';
import { createWatchRpcRouter } from './createWatchRpcRouter';
import { createWatchSnapshotPublisher } from './createWatchSnapshotPublisher';
import { readWatchRoutines } from './readWatchRoutines';

/** It outlives the bridge, which starts anew each day and with other units: a glass of water counts once all the same. */
const memory = createActionMemory();
onUserChange(memory.forget);

const logError = (error: unknown, tag: string) => console.warn(`[watch-bridge] ${tag}`, error);

/** Keeps the watch up to date and does what it asks for. Returns how to stop. */
export function startWatchBridge(
  transport: WatchTransport,
  workspaces: SnapshotSources['workspaces'],
): () => void {
  let routines: Promise<readonly Workout[]> | null = null;
  const buildSnapshot = async (): Promise<WatchSnapshot> =>
    buildWatchSnapshot({ workspaces, routines: await (routines ??= readWatchRoutines()) });
  const publisher = createWatchSnapshotPublisher({ transport, buildSnapshot, onError: logError });
  const router = createWatchRpcRouter({
    handlers: createWatchRequests(transport),
    memory,
    publishSnapshot: (options) => void publisher.publishNow(options),
    onWorkoutActionApplied: () => playPlateClank(),
    onError: logError,
  });
  const writeNotes = () => void processFoodNotes(transport).catch(reportUnexpected);
  const forgetRoutines = () => {
    routines = null;
    publisher.schedule();
  };

  setWatchVoiceState({ status: 'idle' });
  const stops = [
    transport.onMessage(async (text) => JSON.stringify(await router.handle(text))),
    transport.onStateChange(publisher.schedule),
    followWorkout(publisher),
    subscribeWatchVoiceState(publisher.schedule),
    foodNotes.subscribe(publisher.schedule),
    chosenLanguage.subscribe(publisher.schedule),
    follow(observeLocalDailyActivityByDate(todayIso()), publisher.schedule),
    follow(observeLocalGoalInstances(), publisher.schedule),
    follow(localGoalProgress.observeWhere([where('entry_date', '=', todayIso())]), publisher.schedule),
    follow(optional.observeLocalWorkoutsDetailed({ includeLogs: false }), forgetRoutines),
    follow(optional.observeFinishedLogs(), forgetRoutines),
    follow(programProgress, forgetRoutines),
    subscribeReconnect(writeNotes),
    onAppPhaseChange((phase) => phase === 'active' && writeNotes()),
    dock.subscribe(() => dock.getSnapshot().status === 'closed' && writeNotes()),
    // The watch stays with whoever wears it, and keeps nothing of the person who has left the phone.
    registerSignOutCleanup(() => {
      publisher.stop();
      return transport.updateApplicationContext(JSON.stringify(buildEmptySnapshot()));
    }),
    publisher.stop,
    resetWatchVoiceState,
  ];
  void publisher.publishNow();
  writeNotes();
  return () => {
    for (const stop of stops) stop();
  };
}

const follow = <Value>(live: Live<Value>, onChange: () => void) => live.subscribe(onChange, reportUnexpected);

/**
 * The watch names exercises by their place, so it hears at once when they have moved. While somebody types it waits for a
 * pause.
 */
function followWorkout({ schedule, publishNow }: ReturnType<typeof createWatchSnapshotPublisher>) {
  const readOrder = () => getActiveEntries().map(getWorkoutEntryKey).join('\n');
  let order = readOrder();
  const stops = [
    restStore.subscribe(schedule),
    activeWorkoutStore.subscribe(() => {
      const before = order;
      order = readOrder();
      if (order === before) schedule();
      else void publishNow();
    }),
  ];
  return () => stops.forEach((stop) => stop());
}
