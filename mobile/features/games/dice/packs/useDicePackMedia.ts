import type { DicePack } from '@corvanta/shared/src/games/dice/DicePack';
import {
  getExerciseThumbnailUrl,
  getPreferredExerciseMedia,
} from '@corvanta/shared/src/training/exercises/exerciseMedia';
import { isImageMediaAsset } from '@corvanta/shared/src/media/mediaAssetImage';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { Image } from 'expo-image';
import { useEffect, useMemo, useState } from 'react';
import { getExercisesByCodes } from '#/db/exercises/localExercises';
import { observeExerciseChanges } from '#/db/exercises/observeExerciseChanges';
import { useLive } from '#/hooks/useLive';
import { useUserGender } from '#/hooks/records/useUserGender';
import type { DiceMoveMedia } from '../result/DiceClip';

type PackMedia = Readonly<Record<string, DiceMoveMedia>>;

/** The demonstrations of a pack's moves by their ids, from the catalogue on this device. */
export function useDicePackMedia(pack: DicePack): PackMedia {
  const gender = useUserGender();
  // On a new device the catalogue may still be on its way.
  const { value: revision = 0 } = useLive(useMemo(() => observeExerciseChanges(), []));
  const [media, setMedia] = useState<PackMedia>({});
  useEffect(() => {
    let isWanted = true;
    getExercisesByCodes(pack.moves.map(({ exerciseCode }) => exerciseCode)).then(
      (exercises) => {
        if (!isWanted) return;
        const found = pack.moves.flatMap(({ id, exerciseCode }) => {
          const exercise = exercises.get(normalizeCode(exerciseCode));
          if (!exercise) return [];
          const videos = getPreferredExerciseMedia(exercise.exerciseMedia, gender)?.exerciseVideos ?? [];
          const video = videos.find(
            ({ videoMediaAsset }) => videoMediaAsset && !isImageMediaAsset(videoMediaAsset),
          );
          const posterUrl = getExerciseThumbnailUrl(exercise, gender) ?? '';
          return [[id, { videoUrl: video?.videoMediaAsset?.fileUrl ?? '', posterUrl }] as const];
        });
        setMedia(Object.fromEntries(found));
        const posters = found.flatMap(([, { posterUrl }]) => posterUrl || []);
        if (posters.length > 0) Image.prefetch(posters, 'memory-disk').catch(() => {});
      },
      () => {}, // the moves show without a demonstration
    );
    return () => {
      isWanted = false;
    };
  }, [gender, pack, revision]);
  return media;
}
