import type { WorkoutUrlImportEntryConversionStatusEnum } from '../../api/valueSets/workoutUrlImportEntryConversionStatusEnum.generated.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { WorkoutUrlImportEntry } from './WorkoutUrlImportEntry.ts';

const STAGES: Readonly<Partial<Record<string, Phrase>>> = {
  queued: phrase('Waiting for a worker'),
  downloading: phrase('Downloading the video'),
  metadata: phrase('Video details are ready'),
  ocr: phrase('Reading on-screen text'),
  cleaning: phrase('Cleaning on-screen text'),
  audio: phrase('Transcribing speech'),
  workouts: phrase('Identifying exercises'),
  assets: phrase('Saving exercise images'),
  converting: phrase('Building your workout'),
  detecting: phrase('Identifying exercises'),
  extracting: phrase('Capturing exercise images'),
  matching: phrase('Matching exercises'),
  uploading: phrase('Saving video and images'),
  'preparing-thumbnails': phrase('Preparing exercise thumbnails'),
  thumbnails: phrase('Cleaning up exercise thumbnails'),
  'thumbnail-error': phrase('Workout ready; some thumbnails need another try'),
  complete: phrase('Your workout is ready'),
};

/** What the server does with a linked video at the moment. */
export const videoImportStageLabel = (stage: string | null | undefined): Phrase =>
  STAGES[stage ?? ''] ?? phrase('Processing the video');

export const failedVideoImportStatuses: ReadonlySet<WorkoutUrlImportEntryConversionStatusEnum> = new Set([
  'Invalid',
  'DeadLetter',
  'Failed',
  'Cancelled',
] as const);

/** What people follow of an import, in order. */
export const videoImportSteps: readonly Phrase[] = [
  phrase('Getting ready'),
  phrase('Downloading the video'),
  phrase('Finding exercises'),
  phrase('Capturing exercise images'),
  phrase('Matching exercises'),
  phrase('Building your workout'),
  phrase('Exercise images'),
];

const IMAGES = 6;
const STEP_OF_STAGE: Readonly<Partial<Record<string, number>>> = {
  downloading: 1,
  metadata: 1,
  detecting: 2,
  workouts: 2,
  ocr: 2,
  cleaning: 2,
  audio: 2,
  extracting: 3,
  matching: 4,
  uploading: 4,
  assets: 4,
  converting: 5,
};
const IMAGE_STAGES: readonly string[] = ['preparing-thumbnails', 'thumbnails'];
/** From this progress on, the exercises have been found and their pictures are taken. */
const CAPTURING = 31;

/** The step that an import has come to; as many as there are once it is finished. */
export function videoImportStepIndex(entry: WorkoutUrlImportEntry): number {
  const stage = entry.workerStage ?? '';
  if (entry.conversionStatus === 'Completed') {
    return IMAGE_STAGES.includes(stage) ? IMAGES : videoImportSteps.length;
  }
  if (entry.conversionStatus === 'Transcribed') return 5;
  if (stage === 'detecting' && (entry.conversionProgress ?? 0) >= CAPTURING) return 3;
  return STEP_OF_STAGE[stage] ?? 0;
}

export function videoImportStatusLabel(entry: WorkoutUrlImportEntry): Phrase {
  if (failedVideoImportStatuses.has(entry.conversionStatus)) return phrase('Import stopped');
  const index = videoImportStepIndex(entry);
  const step = videoImportSteps[index];
  if (!step) return phrase('Workout ready');
  const jobs = entry.thumbnailJobs ?? [];
  if (index !== IMAGES || jobs.length === 0) return step;
  const done = jobs.filter(({ state }) => state === 'Completed' || state === 'Failed').length;
  return phrase('Exercise images {done}/{all}', { done, all: jobs.length });
}
