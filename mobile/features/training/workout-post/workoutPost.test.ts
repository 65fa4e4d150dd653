import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { expect, test } from 'vitest';
import { buildEditedLogWindowPatch, scrubDuration } from './duration/durationScrub';
import { withEdit, type WorkoutEdit } from './persistWorkoutEditLocally';
import { savePost } from './screen/savePost';

const image = (uri: string) => ({ image: { uri, width: 1, height: 1 } });

test('a post keeps its text when a photo fails, and a second try sends only that photo', async () => {
  let stored: Workout = { workoutData: [{ exerciseCode: 'SQUAT' }], workoutMedia: [{ mediaAssetId: 'old' }] };
  const sent: string[] = [];
  let isOffline = true;
  const steps = {
    save: async (edit: WorkoutEdit) => void (stored = withEdit(stored, edit)),
    upload: async ({ uri }: { uri: string }): Promise<MediaAsset | null> => {
      sent.push(uri);
      if (uri === 'odd') throw new Error('It could not be prepared.');
      return uri === 'b' && isOffline ? null : { mediaAssetId: uri };
    },
  };
  const mediaIds = () => stored.workoutMedia?.map(({ mediaAssetId }) => mediaAssetId);

  const missing = await savePost({ workoutTitle: 'Legs' }, ['a', 'b', 'odd'].map(image), steps);
  expect(stored).toMatchObject({ workoutTitle: 'Legs', workoutData: [{ exerciseCode: 'SQUAT' }] });
  expect(mediaIds()).toEqual(['old', 'a']);
  expect(missing.map((photo) => photo.image.uri)).toEqual(['b', 'odd']);

  isOffline = false;
  await savePost({ removedMediaIds: new Set(['old']) }, missing, steps);
  expect(mediaIds()).toEqual(['a', 'b']);
  expect(sent).toEqual(['a', 'b', 'odd', 'b', 'odd']);
});

test('what the device can’t keep is no post, and no photo is sent for it', async () => {
  const save = () => Promise.reject(new Error('The disk is full.'));
  const upload = () => expect.unreachable();
  await expect(savePost({}, [image('a')], { save, upload })).rejects.toThrow('full');
});

test('a duration can be corrected up to the moment and the longest allowed', () => {
  const atMs = Date.parse('2026-03-01T12:00:00Z');
  const started = (secondsAgo: number) => new Date(atMs - secondsAgo * 1000).toISOString();
  const long = { startedAt: started(5400), duration: 5400, maxDurationSec: 3600, atMs };
  expect(scrubDuration({ startedAt: started(50), duration: 50, atMs, pickedSec: null }).maxSec).toBe(60);
  expect(scrubDuration({ ...long, pickedSec: null }).scrub).toMatchObject({
    durationSec: 5400,
    isAdjusted: false,
  });
  const { scrub } = scrubDuration({ ...long, pickedSec: 4000 });
  expect(scrub).toMatchObject({ durationSec: 3600, isAdjusted: true });
  expect(buildEditedLogWindowPatch(scrub, true)).toEqual({
    workoutLogStartedAt: '2026-03-01T10:30:00.000Z',
    workoutLogEndedAt: '2026-03-01T11:30:00.000Z',
    workoutLogDuration: 3600,
  });
  expect(buildEditedLogWindowPatch(scrub, false)).toEqual({});
});
