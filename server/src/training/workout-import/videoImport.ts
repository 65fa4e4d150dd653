import { randomUUID } from 'node:crypto';
import type { WorkoutUrlImportEntryConversionStatusEnum } from '@corvanta/shared/src/api/valueSets/workoutUrlImportEntryConversionStatusEnum.generated';
import type { WorkoutUrlImportEntrySourceEnum } from '@corvanta/shared/src/api/valueSets/workoutUrlImportEntrySourceEnum.generated';
import {
  detectVideoImportUrl,
  type VideoLink,
} from '@corvanta/shared/src/training/workout-import/detectVideoImportUrl';
import type { WorkoutUrlImportEntry } from '@corvanta/shared/src/training/workout-import/WorkoutUrlImportEntry';
import { settleEntries } from '@corvanta/shared/src/training/workout/arrangeEntries';
import { createVideoEntry } from '@corvanta/shared/src/training/workout/createVideoEntry';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import type { ServerModule } from '../../context.ts';
import { badInput, readRecord, readText } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { toStarterTemplate } from '../workouts/starterTemplates.ts';
import { STARTER_TEMPLATES, type StarterTemplate } from '../workouts/starterTemplates.table.ts';

type Stage = [workerStage: string, conversionStatus: WorkoutUrlImportEntryConversionStatusEnum];

/** What an import goes through, a second each. The workout is there before its pictures are. */
const STAGES: readonly Stage[] = [
  ['queued', 'NotStarted'],
  ['downloading', 'InProgress'],
  ['metadata', 'InProgress'],
  ['ocr', 'InProgress'],
  ['cleaning', 'InProgress'],
  ['audio', 'InProgress'],
  ['workouts', 'InProgress'],
  ['assets', 'InProgress'],
  ['converting', 'Transcribed'],
  ['preparing-thumbnails', 'Completed'],
  ['thumbnails', 'Completed'],
  ['complete', 'Completed'],
];
const STAGE_MS = 1000;

/** The stage in which an import fails that finds nothing. */
const CONVERTING = STAGES.findIndex(([stage]) => stage === 'converting');

const SOURCES: Record<VideoLink['platform'], WorkoutUrlImportEntrySourceEnum> = {
  YouTube: 'YOUTUBE',
  TikTok: 'TIKTOK',
  Instagram: 'INSTAGRAM',
};

/**
 * Makes workouts of linked videos. This server can't watch them: it takes the time that it would need, and then makes
 * one of the starter workouts, the same for the same link. To see an import fail, paste an Instagram link.
 */
export const videoImport: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS video_imports (
      import_id TEXT PRIMARY KEY,
      user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      url TEXT NOT NULL,
      started_at INTEGER NOT NULL,
      workout_id TEXT,
      UNIQUE (user_id, url)
    ) STRICT;`,

  routes: (api, context) => {
    const { database, now } = context;
    const rows = openSyncRows(context);
    const findByUrl = database.prepare('SELECT * FROM video_imports WHERE user_id = ? AND url = ?');
    const findById = database.prepare('SELECT * FROM video_imports WHERE user_id = ? AND import_id = ?');
    const begin = database.prepare(
      `INSERT INTO video_imports (import_id, user_id, url, started_at) VALUES (?, ?, ?, ?)
       ON CONFLICT (user_id, url) DO UPDATE SET started_at = excluded.started_at, workout_id = NULL`,
    );
    const keepWorkout = database.prepare('UPDATE video_imports SET workout_id = ? WHERE import_id = ?');

    const makeWorkout = (userId: string, importId: string, url: string) => {
      const workoutId = randomUUID();
      const template = toStarterTemplate(findVideoWorkout(url), workoutId, now());
      const workout = {
        ...template,
        workoutSourceUrl: url,
        workoutData: settleEntries([createVideoEntry(url, 0), ...(template.workoutData ?? [])]),
      };
      inTransaction(context, () => {
        rows.put(userId, 'workouts', workoutId, JSON.stringify(workout));
        keepWorkout.run(workoutId, importId);
      });
      return workoutId;
    };

    const toEntry = (row: Record<string, unknown>): WorkoutUrlImportEntry => {
      const url = String(row.url);
      const importId = String(row.import_id);
      const platform = detectVideoImportUrl(url)?.platform ?? 'YouTube';
      const passed = Math.floor((now() - Number(row.started_at)) / STAGE_MS);
      const isFailed = platform === 'Instagram' && passed >= CONVERTING;
      const index = isFailed ? CONVERTING : clamp(passed, 0, STAGES.length - 1);
      const [workerStage, conversionStatus] = STAGES[index] ?? ['queued', 'NotStarted'];
      const entry = { workoutImportEntryId: importId, source: SOURCES[platform], workerStage };
      if (isFailed) {
        return {
          ...entry,
          conversionStatus: 'Failed',
          errorMessage: 'No exercises were found in this video.',
        };
      }
      const isDone = conversionStatus === 'Completed';
      const workoutId = typeof row.workout_id === 'string' ? row.workout_id : undefined;
      return {
        ...entry,
        conversionStatus,
        conversionProgress: Math.round((index / (STAGES.length - 1)) * 100),
        createdWorkoutIds: isDone ? [workoutId ?? makeWorkout(String(row.user_id), importId, url)] : [],
        thumbnailJobs: isDone ? [{ state: workerStage === 'complete' ? 'Completed' : 'Running' }] : [],
      };
    };

    serve(api, 'submitWorkoutUrlImport', (request) => {
      const { userId } = authenticate(request);
      const link = detectVideoImportUrl(readText(readRecord(request.body), 'url'));
      if (!link) throw badInput('url', 'is no link to a video on YouTube, TikTok or Instagram');
      const { retry = 'False' } = request.query as { retry?: string };
      const existing = findByUrl.get(userId, link.url);
      const entry = existing && toEntry(existing);
      const isGone = entry?.createdWorkoutIds?.some((id) => !rows.findLive(userId, 'workouts', id));
      const isWanted = retry === 'Force' || retry === 'Restart' || (retry === 'True' && entry?.errorMessage);
      if (!entry || isGone || isWanted) begin.run(randomUUID(), userId, link.url, now());
      return answer(toEntry(findByUrl.get(userId, link.url) ?? {}));
    });
    serve(api, 'getWorkoutUrlImport', (request) => {
      const { workoutImportEntryId } = request.params as { workoutImportEntryId: string };
      const row = findById.get(authenticate(request).userId, workoutImportEntryId);
      if (!row) throw new Refusal(404, 'This import is not there.', 'unknown_import');
      return answer(toEntry(row));
    });
  },
};

/** What this server sees in a video. */
export function findVideoWorkout(url: string): StarterTemplate {
  const template = STARTER_TEMPLATES[hashOf(url) % STARTER_TEMPLATES.length];
  if (!template) throw new Error('There are no starter workouts.');
  return template;
}

const hashOf = (text: string) => Buffer.from(text).reduce((sum, byte) => sum + byte, 0);
