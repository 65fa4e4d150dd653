import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { optional } from '#/db/optional';
import { getSyncedLogsVersion } from '#/db/workouts/getSyncedLogsVersion';
import { createPauses } from '#/lib/turns/createPauses';
import { buildLoggedExerciseUsageFromWorkouts, type RecentExerciseEntry } from './recentExercises';

const PAGE = 50;
const LATEST = 5;
const SYNCED_LOGS = { includeTemplates: false, onlySynced: true, onlyCompleted: true, limit: PAGE } as const;

let known: { version: string; usage: RecentExerciseEntry[] } | undefined;

/** What all finished workouts hold. They are read again only after one has changed. */
export async function loadLoggedUsage(): Promise<RecentExerciseEntry[]> {
  const version = await getSyncedLogsVersion();
  if (known?.version !== version) {
    known = { version, usage: buildLoggedExerciseUsageFromWorkouts(await readFinishedLogs(), Infinity) };
  }
  return known.usage;
}

/** What the last few finished workouts hold, without reading all the others. */
export const loadLatestUsage = async (): Promise<RecentExerciseEntry[]> =>
  buildLoggedExerciseUsageFromWorkouts(
    await optional.queryLocalWorkouts({ ...SYNCED_LOGS, sortBy: 'workoutLogEndedAt', limit: LATEST }),
  );

/** Reads a few logs at a time, because the person may be typing. */
async function readFinishedLogs(): Promise<Workout[]> {
  const logs: Workout[] = [];
  const pause = createPauses();
  for (let offset = 0; ; offset += PAGE) {
    const page = await optional.queryLocalWorkouts({ ...SYNCED_LOGS, offset });
    if (page.length === 0) return logs;
    logs.push(...page);
    await pause();
  }
}
