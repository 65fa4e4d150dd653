import { dailyActivityIdFor } from '@corvanta/shared/src/health/dailyActivityIdFor';
import type { SyncedTable } from '@corvanta/shared/src/sync/protocol';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import type { Device } from './startDevice';

/** One kind of record and how a person changes it. Each change leaves its own mark in the record. */
export interface RecordKind {
  table: SyncedTable;
  /** Only a few ids, so that both devices change the same records. */
  ids: readonly string[];
  write: (device: Device, id: string, mark: string, now: number) => Promise<void>;
  remove?: (device: Device, id: string) => Promise<void>;
  markOf: (payload: Record<string, unknown>) => unknown;
  /** After its deletion, only an edit on a device that hasn't heard of it brings the record back. */
  isMadeOnce?: boolean;
  /** The goal that an entry belongs to and goes with. */
  goalOf?: (id: string) => string;
  /** The app may delete it by itself when it is no longer useful. */
  mayVanish?: boolean;
}

const idsOf = (name: string, count = 4) => Array.from({ length: count }, (_, index) => `${name}-${index}`);
const iso = (now: number) => new Date(now).toISOString();

/** A screen saves the whole record that it holds, of a deleted workout too, but not the server's version. */
async function saveWorkout(device: Device, workout: Workout, syncAction?: string) {
  const [row] = await device.database.fetchRaw<{ payload: string }>(
    'SELECT payload FROM workouts WHERE workout_id = ?',
    [workout.workoutId ?? ''],
  );
  const { serverUpdatedAt: _version, ...held } = JSON.parse(row?.payload ?? '{}') as Workout;
  await device.saveLocalWorkout({ ...held, ...workout }, syncAction ? { syncAction } : {});
}

const goalOfEntry = (id: string) => `goal-${Number(id.at(-1))}`;

const DAYS = ['2026-03-01', '2026-03-02', '2026-03-03'];

const doneSets = [{ exerciseCode: 'SQUAT', exerciseData: [{ setCompleted: true }] }];

export const recordKinds: readonly RecordKind[] = [
  {
    table: 'workouts',
    ids: idsOf('log', 6),
    write: (device, workoutId, workoutTitle, now) =>
      saveWorkout(device, {
        workoutId,
        workoutTitle,
        workoutType: 'Log',
        // Some changes finish the log, and of some finished ones only the title is left.
        workoutData: /[02468]3$/.test(workoutTitle) ? [] : doneSets,
        ...(workoutTitle.endsWith('3') && { workoutLogEndedAt: iso(now) }),
      }),
    remove: (device, id) => device.markLocalWorkoutDeleted(id),
    markOf: ({ workoutTitle }) => workoutTitle,
  },
  {
    table: 'workouts',
    ids: idsOf('template'),
    write: (device, workoutId, workoutTitle) =>
      saveWorkout(device, { workoutId, workoutTitle, workoutType: 'Template', workoutData: [] }),
    remove: (device, id) => device.markLocalWorkoutDeleted(id),
    markOf: ({ workoutTitle }) => workoutTitle,
  },
  {
    table: 'workouts',
    ids: idsOf('empty'),
    mayVanish: true,
    write: (device, workoutId, workoutSlug, now) =>
      saveWorkout(
        device,
        {
          workoutId,
          workoutSlug,
          workoutType: 'Log',
          workoutLogStartedAt: iso(now),
          workoutData: [],
          ...(workoutSlug.endsWith('3') && { workoutLogEndedAt: iso(now) }),
        },
        'start',
      ),
    remove: (device, id) => device.markLocalWorkoutDeleted(id),
    markOf: ({ workoutSlug }) => workoutSlug,
  },
  {
    table: 'quick_tasks',
    ids: idsOf('task'),
    write: (device, quickTaskId, title) => device.upsertLocalQuickTask({ quickTaskId, title }),
    remove: (device, id) => device.deleteLocalQuickTask(id),
    markOf: ({ title }) => title,
  },
  {
    table: 'weight_log',
    ids: idsOf('weight'),
    write: (device, id, notes, now) =>
      device.upsertLocalWeightLog({ id, notes, weightKg: 70, recordedAt: iso(now) }),
    remove: (device, id) => device.deleteLocalWeightLog(id),
    markOf: ({ notes }) => notes,
  },
  {
    table: 'user_program_progress',
    ids: idsOf('program', 3),
    write: (device, workoutProgramId, nextWorkoutId) =>
      device.saveLocalProgramProgress({ workoutProgramId, nextWorkoutId }),
    remove: (device, id) => device.markLocalProgramProgressDeleted(id),
    markOf: ({ nextWorkoutId }) => nextWorkoutId,
  },
  {
    table: 'daily_activities',
    ids: DAYS.map((day) => dailyActivityIdFor('profile', day)),
    write: (device, id, source) => {
      const activityDate = DAYS.find((day) => dailyActivityIdFor('profile', day) === id) ?? '';
      return device.upsertDailyMetricsForDates('profile', [{ activityDate, metrics: { source } }]);
    },
    markOf: ({ source }) => source,
  },
  {
    table: 'goal_instances',
    ids: idsOf('goal', 9),
    isMadeOnce: true,
    write: (device, goalInstanceId, name) =>
      device.upsertLocalGoalInstance({ goalInstanceId, name, measurementType: 'COUNTER', cadence: 'DAILY' }),
    remove: (device, id) => device.deleteLocalGoalInstance(id),
    markOf: ({ name }) => name,
  },
  {
    table: 'goal_progress',
    ids: idsOf('entry', 9),
    write: (device, creatorGoalProgressId, note) =>
      device.localGoalProgress.upsert({
        creatorGoalProgressId,
        goalInstanceId: goalOfEntry(creatorGoalProgressId),
        entryDate: '2026-03-01',
        value: 1,
        note,
      }),
    remove: (device, id) => device.deleteLocalGoalProgress(id),
    markOf: ({ note }) => note,
    goalOf: goalOfEntry,
  },
];

export const goalKind = recordKinds.find(({ table }) => table === 'goal_instances') as RecordKind;
