import { getMediaAssetImageUrl, isImageMediaAsset } from '../../media/mediaAssetImage.ts';
import type { ExerciseListItem, ExerciseMedia } from './Exercise.ts';

/** The models who demonstrate the catalogue's exercises, as creator profiles: each in colour and in grey. */
export const SYSTEM_MODEL_XX_FULLCOLOR = '39ce5029-bcca-4a79-b1ad-8611c05c2f04';
export const SYSTEM_MODEL_XY_FULLCOLOR = '2c33b89b-d159-4c92-b6bc-291b0aadb8b2';
export const SYSTEM_MODEL_XX_GREY = '707fc5ca-2a4a-4dd1-994b-1a49d9de4084';
export const SYSTEM_MODEL_XY_GREY = '7dff2718-e193-44cd-b24c-cf28fd9398b0';

/** The preferred ones first. */
const FEMININE_MODEL_IDS: readonly string[] = [SYSTEM_MODEL_XX_FULLCOLOR, SYSTEM_MODEL_XX_GREY];
const MASCULINE_MODEL_IDS: readonly string[] = [SYSTEM_MODEL_XY_FULLCOLOR, SYSTEM_MODEL_XY_GREY];
type Gender = string | null | undefined;
type MediaList = readonly ExerciseMedia[] | null | undefined;

export const isMasculineGender = (gender: Gender) => gender === 'Male' || gender === 'FTM';
export const isFeminineGender = (gender: Gender) => gender === 'Female' || gender === 'MTF';

function preferredModelIds(gender: Gender): readonly string[] {
  if (isMasculineGender(gender)) return MASCULINE_MODEL_IDS;
  return isFeminineGender(gender) ? FEMININE_MODEL_IDS : [];
}

/** The demonstration to show to a person. If possible it has a video and a model of their gender. */
export function getPreferredExerciseMedia(media: MediaList, gender: Gender): ExerciseMedia | null {
  for (const modelId of preferredModelIds(gender)) {
    const entry = media?.find(({ creatorProfileId }) => creatorProfileId?.toLowerCase() === modelId);
    if (entry?.exerciseVideos?.length) return entry;
  }
  return media?.[0] ?? null;
}

/** The picture of an exercise, or the first picture of its video. */
export function getExerciseThumbnailUrl(
  exercise: Pick<ExerciseListItem, 'exerciseMedia' | 'exerciseOgData'>,
  gender: Gender,
  wantedWidth?: number,
): string | null {
  const media = getPreferredExerciseMedia(exercise.exerciseMedia, gender);
  const picture =
    media?.exerciseImages?.find(isImageMediaAsset) ??
    media?.exerciseVideos?.find(({ thumbnailMediaAsset }) => thumbnailMediaAsset)?.thumbnailMediaAsset ??
    exercise.exerciseOgData?.image;
  return getMediaAssetImageUrl(picture, wantedWidth);
}
