/*
 * Tests the grouping of exercise videos by creator and the step from a scroll offset to a page
 * index. The media are plain objects with just the fields that the grouping reads.
 */
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { expect, test } from 'vitest';
import { pageAtOffset, toVideoGroups } from './videoGroups';

const video = (name: string, sortOrder?: number, mediaAssetId?: string) => ({
  ...(sortOrder !== undefined && { sortOrder }),
  videoMediaAsset: { fileUrl: `https://media.example/${name}`, ...(mediaAssetId && { mediaAssetId }) },
});

test('videos come by creator and in their order; pictures and creators without a video are left out', () => {
  const groups = toVideoGroups(
    [
      { exerciseVideos: [video('b.mp4', 2, 'b'), video('a.mp4', 1), video('still.webp', 3)] },
      { creatorProfile: { creatorProfileId: 'mia', userName: 'mia' }, exerciseVideos: [video('still.png')] },
      { creatorProfile: { creatorProfileId: 'leo', userName: 'leo' }, exerciseVideos: [video('c.mp4')] },
    ],
    inEnglish,
  );
  // Mia has just a picture, so her group goes. The first entry has no creator and is named by its
  // position, 0 + 1.
  expect(groups.map(({ key, label }) => [key, label])).toEqual([
    ['0-Creator 1', 'Creator 1'],
    ['leo', 'leo'],
  ]);
  // The video without an asset id gets a key made of group key, sorted index and address.
  expect(groups[0]?.videos.map(({ key }) => key)).toEqual(['0-Creator 1-0-https://media.example/a.mp4', 'b']);
});

// Three pages have the indexes 0 to 2, so 9 becomes 2 and -1 becomes 0.
test.each([
  [1.6, 2],
  [1.4, 1],
  [9, 2],
  [-1, 0],
])('a pager scrolled by %d pages shows page %d', (pages, shown) => {
  expect(pageAtOffset(pages * 390, 390, 3)).toBe(shown);
});
