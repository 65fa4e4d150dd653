import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import { videoImportStatusLabel, videoImportStepIndex } from './videoImportStages.ts';
import type { WorkoutUrlImportEntry } from './WorkoutUrlImportEntry.ts';

test.each<[Partial<WorkoutUrlImportEntry>, number, string]>([
  [{ workerStage: 'queued' }, 0, 'Getting ready'],
  [{ workerStage: 'detecting', conversionProgress: 30 }, 2, 'Finding exercises'],
  [{ workerStage: 'detecting', conversionProgress: 31 }, 3, 'Capturing exercise images'],
  [{ workerStage: 'audio', conversionStatus: 'Transcribed' }, 5, 'Building your workout'],
  [
    {
      workerStage: 'thumbnails',
      conversionStatus: 'Completed',
      thumbnailJobs: [{ state: 'Failed' }, { state: 'Running' }],
    },
    6,
    'Exercise images 1/2',
  ],
  [{ workerStage: 'complete', conversionStatus: 'Completed' }, 7, 'Workout ready'],
  [{ workerStage: 'audio', conversionStatus: 'Failed' }, 2, 'Import stopped'],
])('%j is step %i: "%s"', (fields, step, label) => {
  const entry = {
    workoutImportEntryId: 'a',
    source: 'YOUTUBE',
    conversionStatus: 'InProgress',
    ...fields,
  } as const;
  expect(videoImportStepIndex(entry)).toBe(step);
  expect(inEnglish(videoImportStatusLabel(entry))).toBe(label);
});
