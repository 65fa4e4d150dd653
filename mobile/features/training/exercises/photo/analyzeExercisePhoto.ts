import type { ApiAnswer } from '@corvanta/shared/src/api/client';
import { analyzeExerciseVideo } from '@corvanta/shared/src/api/client/analyzeExerciseVideo.generated';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import {
  mapSuggestionToExerciseListItem,
  photoSearchNames,
} from '@corvanta/shared/src/training/exercises/photoMatches';
import { createMediaAssetFixedMobile } from '#/lib/media/createMediaAssetFixedMobile';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import type { PickedImage } from '#/platform/images/pickedImage';
import type { PhotoFinding } from './photoFinding';

const MOST_SUGGESTED = 10;
const TIMEOUT_MS = 60_000; // looking at a picture takes a server longer than reading a record

interface PhotoAnswer {
  suggestions?: { exercise: Exercise }[] | null;
  bestMatchName?: string | null;
  equipmentName?: string | null;
}

/** Sends a photo to the server and asks which exercises it shows. */
export async function analyzeExercisePhoto(photo: PickedImage): Promise<PhotoFinding> {
  const { uri, mimeType, fileName } = await downscaleImageForUpload(photo);
  const upload = await createMediaAssetFixedMobile({
    file: { uri, name: fileName ?? 'exercise.jpg', type: mimeType || 'image/jpeg' },
    mediaType: 'IMAGE',
    uploadDirectory: 'exercise-search',
  });
  const { mediaAssetId } = upload.data.data;
  if (!mediaAssetId) throw new Error('The photo was not kept.');

  const request = { mediaAssetId, suggestedExerciseLimit: MOST_SUGGESTED };
  const body = await analyzeExerciseVideo(request, { timeoutMs: TIMEOUT_MS });
  const { data } = body as ApiAnswer<PhotoAnswer>;
  return {
    exercises: (data.suggestions ?? []).map(mapSuggestionToExerciseListItem),
    names: photoSearchNames(data),
    bestMatchName: data.bestMatchName ?? null,
    equipmentName: data.equipmentName ?? null,
  };
}
