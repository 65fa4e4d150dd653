/*
 * Checks what an entry is called, which picture stands for it and how its video link is read. The
 * helpers build the two special kinds of entry, a video and a choice list, and each case overrides
 * only the additional data it is about.
 */
import { expect, test } from 'vitest';
import { createTranslate } from '../../localization/phrase.ts';
import { getExerciseDisplayName, getExerciseThumbLookup, getFocusVideoMedia } from './entryMedia.ts';

/**
 * Marks what went through translation: a caption or a list's own name must come out without the
 * prefix.
 */
const t = createTranslate((source) => `t:${source}`);
const video = (additionalData: object) => ({
  workoutDataType: 'ExerciseVideo' as const,
  additionalData: { ...additionalData },
});
/**
 * The first option has no creator, so the entry's "coach" must stand in; the second brings its
 * own.
 */
const choice = (additionalData: object) => ({
  workoutDataType: 'ExerciseList' as const,
  creatorProfileId: 'coach',
  additionalData: {
    exerciseListOptions: [
      { exerciseCode: 'ROW', exerciseThumbnailUrl: 'row.webp' },
      { exerciseCode: 'PULL-UP', exerciseThumbnailUrl: 'pull-up.webp', creatorProfileId: 'maker' },
    ],
    ...additionalData,
  },
});

// A blank selected name counts as no pick, so the list's name is used.
test.each([
  [video({ caption: ' Warm up ' }), 'Warm up'],
  [video({}), 't:Video'],
  [{ exerciseCode: '_VIDEO_1' }, 't:Video'],
  [choice({ exerciseListName: 'Back', selectedExerciseName: ' ' }), 'Back'],
  [choice({ exerciseListName: 'Back', selectedExerciseName: 'Row' }), 't:Row'],
  [choice({}), 't:Choice'],
  [{ exerciseName: 'Squat' }, 't:Squat'],
  [{}, 't:Exercise'],
])('the name of %j', (entry, name) => {
  expect(getExerciseDisplayName(entry, t)).toBe(name);
});

test('a choice shows what is picked, else its first option', () => {
  expect(getExerciseThumbLookup(choice({}))).toEqual({
    exerciseCode: 'ROW',
    exerciseThumbnailUrl: 'row.webp',
    creatorProfileId: 'coach',
  });
  expect(getExerciseThumbLookup(choice({ selectedExerciseCode: 'PULL-UP' }))).toEqual({
    exerciseCode: 'PULL-UP',
    exerciseThumbnailUrl: 'pull-up.webp',
    creatorProfileId: 'maker',
  });
});

// The host must match as a whole: one that merely begins with "youtube.com" yields no video.
test.each([
  ['https://www.youtube.com/watch?v=abcdefghijk&t=5', 'abcdefghijk'],
  ['https://youtu.be/abcdefghijk', 'abcdefghijk'],
  [' https://m.youtube.com/shorts/abcdefghijk ', 'abcdefghijk'],
  ['https://youtube.com.example.org/watch?v=abcdefghijk', null],
  ['https://example.org/a.mp4', null],
  ['', null],
])('the link %j leads to the video %s', (exerciseLink, youtubeId) => {
  const media = getFocusVideoMedia(video({ exerciseLink }));
  expect(media).toMatchObject({ url: exerciseLink.trim(), youtubeId });
  // The tile exists exactly when an ID was found.
  expect(media.tileUrl === null).toBe(youtubeId === null);
});
