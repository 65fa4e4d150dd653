import { existsSync } from 'node:fs';
import { join } from 'node:path';
import type { ExerciseMedia } from '@corvanta/shared/src/exercises/Exercise';
import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { root } from '../../scripts/tools.ts';

const FOLDER = join(root, 'content/media');
const PIXELS = 480;

/** The picture and the loop that were drawn for an exercise, if they were. */
export function mediaOf(exerciseCode: string): ExerciseMedia[] {
  const picture = toAsset(exerciseCode, 'webp', { mediaType: 'IMAGE', fileFormat: 'image/webp' });
  const loop = toAsset(exerciseCode, 'mp4', { mediaType: 'VIDEO', fileFormat: 'video/mp4' });
  if (!picture) return [];
  return [
    {
      creatorProfile: { displayName: 'Corvanta' },
      exerciseImages: [picture],
      exerciseVideos: loop
        ? [
            {
              exerciseVideoId: `${exerciseCode}.LOOP`,
              sortOrder: 1,
              videoMediaAsset: loop,
              thumbnailMediaAsset: picture,
            },
          ]
        : [],
    },
  ];
}

function toAsset(code: string, ending: string, kind: Partial<MediaAsset>): MediaAsset | undefined {
  const file = `exercises/${code}.${ending}`;
  if (!existsSync(join(FOLDER, file))) return undefined;
  const mediaAssetId = `${code}.${ending}`;
  return { mediaAssetId, ...kind, fileUrl: `${CONTENT_HOST}${file}`, width: PIXELS, height: PIXELS };
}
