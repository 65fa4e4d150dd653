import { existsSync } from 'node:fs';
import { join } from 'node:path';
import type { ExerciseMedia } from '@corvanta/shared/src/training/exercises/Exercise';
import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { root } from '../../scripts/tools.ts';

const FOLDER = join(root, 'content/media');
const THUMBNAIL_PIXELS = 240;
const LOOP_PIXELS = 480;
const IMAGE: MediaAsset = { mediaType: 'IMAGE', fileFormat: 'image/webp' };

/** The picture and the loop that were drawn for an exercise, if any. */
export function mediaOf(exerciseCode: string): ExerciseMedia[] {
  const picture = toAsset(`${exerciseCode}.webp`, THUMBNAIL_PIXELS, IMAGE);
  const loop = toAsset(`${exerciseCode}.mp4`, LOOP_PIXELS, { mediaType: 'VIDEO', fileFormat: 'video/mp4' });
  if (!picture || !loop) return [];
  return [
    {
      creatorProfile: { displayName: 'Corvanta' },
      exerciseImages: [picture],
      exerciseVideos: [
        {
          exerciseVideoId: `${exerciseCode}.LOOP`,
          sortOrder: 1,
          videoMediaAsset: loop,
          thumbnailMediaAsset: picture,
        },
      ],
    },
  ];
}

function toAsset(name: string, pixels: number, kind: MediaAsset): MediaAsset | undefined {
  const file = `exercises/${name}`;
  if (!existsSync(join(FOLDER, file))) return undefined;
  return { mediaAssetId: name, ...kind, fileUrl: `${CONTENT_HOST}${file}`, width: pixels, height: pixels };
}
