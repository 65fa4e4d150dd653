import { expect, test } from 'vitest';
import { resolveWorkoutCardMedia } from '../training/workout/resolveWorkoutCardMedia.ts';
import { isStockWorkoutCover, isStoryVideo, isVaviMedia } from './storyMedia.ts';

test.each([
  [{ fileFormat: '.MOV' }, true],
  [{ fileFormat: 'video/quicktime' }, true],
  [{ fileUrl: 'https://a.example/b.mp4?width=3' }, true],
  [{ mediaType: 'IMAGE', fileFormat: 'image/webp', fileUrl: 'https://a.example/mp4.webp' }, false],
])('%j is a video: %s', (asset, isVideo) => expect(isStoryVideo(asset)).toBe(isVideo));

test('a card shows its own pictures, then a cover of its own, and never a stock picture', () => {
  const photo = { fileUrl: 'https://a.example/me.webp' };
  const cover = { fileUrl: 'https://a.example/cover.webp' };
  const stock = { fileUrl: 'https://a.example/WorkoutCardGallery/7.webp' };
  expect(isStockWorkoutCover(stock)).toBe(true);
  expect(resolveWorkoutCardMedia({ workoutMedia: [{}, photo], workoutBackgroundImage: cover })).toEqual([
    photo,
  ]);
  expect(resolveWorkoutCardMedia({ workoutMedia: [{}], workoutBackgroundImage: cover })).toEqual([cover]);
  expect(resolveWorkoutCardMedia({ workoutBackgroundImage: stock })).toEqual([]);
});

test.each([
  [{ fileName: 'AURA-1f-09.PNG' }, true],
  [{ fileName: 'aura-sunset.png' }, false],
  [{ fileName: 'my-aura-1f.png' }, false],
  [{ description: 'created with zivoza varo' }, true],
])('%j is of the studio: %s', (asset, isVavi) => expect(isVaviMedia(asset)).toBe(isVavi));
