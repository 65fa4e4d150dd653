/*
 * Checks that a person sees a model of their gender if that entry has a video, and otherwise the
 * first entry.
 */
import { expect, test } from 'vitest';
import type { ExerciseMedia } from './Exercise.ts';
import { getExerciseThumbnailUrl, getPreferredExerciseMedia } from './exerciseMedia.ts';

const picture = (name: string) => ({ fileUrl: `https://media.example/${name}.webp`, mediaType: 'IMAGE' });
const coach: ExerciseMedia = { creatorProfileId: 'coach', exerciseImages: [picture('coach')] };
/**
 * The capitals in the id must not prevent a match. Its empty list of videos makes the search go on
 * to the grey model.
 */
const maleInColour: ExerciseMedia = {
  creatorProfileId: '2C33B89B-D159-4C92-B6BC-291B0AADB8B2',
  exerciseVideos: [],
};
const maleInGrey: ExerciseMedia = {
  creatorProfileId: '7dff2718-e193-44cd-b24c-cf28fd9398b0',
  exerciseVideos: [{ thumbnailMediaAsset: picture('grey') }],
};
const guest: ExerciseMedia = { creatorProfileId: 'guest' };
/**
 * The coach stands first and so is the fallback, also for Female, as no feminine model is listed.
 */
const media = [coach, maleInColour, guest, maleInGrey];

test.each([
  ['Male', maleInGrey, 'grey'],
  ['FTM', maleInGrey, 'grey'],
  ['Female', coach, 'coach'],
  [null, coach, 'coach'],
])('%s sees the demonstration that suits them', (gender, entry, thumbnail) => {
  expect(getPreferredExerciseMedia(media, gender)).toBe(entry);
  expect(getExerciseThumbnailUrl({ exerciseMedia: media }, gender)).toBe(picture(thumbnail).fileUrl);
});
