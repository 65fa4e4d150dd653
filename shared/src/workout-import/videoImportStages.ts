import type { WorkoutUrlImportEntryConversionStatusEnum } from '../api/valueSets/workoutUrlImportEntryConversionStatusEnum.generated.ts';
import { type Phrase, phrase } from '../localization/phrase.ts';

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
