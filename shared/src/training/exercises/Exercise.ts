import type { CreatorProfile } from '../../account/CreatorProfile.ts';
import type { MediaAsset } from '../../media/MediaAsset.ts';

/** What lists of exercises show. Answers of the photo search may lack the code or the name. */
export interface ExerciseListItem {
  /** Words in capitals joined by dots. Compared trimmed and in upper case. */
  exerciseCode?: string;
  exerciseName?: string;
  exerciseTypeCode?: string | null;
  publishStatusCode?: string | null;
  /** From 0 to 100: how often people do it. */
  popularityRating?: number | null;
  exerciseMuscles?: ExerciseMuscle[] | null;
  exerciseEquipment?: ExerciseEquipment | null;
  /** Codes of the tag table. */
  exerciseTags?: string[] | null;
  /** The codes of what its sets record, in the order of the columns. */
  exerciseMeasurements?: string[] | null;
  exerciseMedia?: ExerciseMedia[] | null;
  exerciseOgData?: ExerciseOgData | null;
  isFavorited?: boolean | null;
  /** ISO 8601 texts. */
  createdAt?: string | null;
  updatedAt?: string | null;
}

/** An exercise of the catalogue or of a person's own, as the server describes it. */
export interface Exercise extends ExerciseListItem {
  exerciseCode: string;
  exerciseName: string;
  /** Its names in every language, short and other ones too. */
  exerciseTranslations?: ExerciseTranslation[] | null;
  exerciseInstructions?: ExerciseInstruction[] | null;
  /** What to do in its place. */
  recommendedExerciseCodes?: string[] | null;
  relatedExerciseCodes?: string[] | null;
  /** Null or absent for the public catalogue. */
  ownerUserId?: string | null;
}

export interface ExerciseTranslation {
  localeCode: string;
  exerciseName: string;
  isPrimary?: boolean;
}

export interface ExerciseMuscle {
  muscleCode: string;
  isPrimary?: boolean;
  /** Its share of the work in percent. The shares of an exercise add up to 100. */
  targetPercentage?: number | null;
}

/** Each group lists equipment that serves alike: one of each required group is needed. */
export interface ExerciseEquipment {
  required?: string[][] | null;
  optional?: string[][] | null;
}

/** One demonstrator's pictures and videos of an exercise. */
export interface ExerciseMedia {
  creatorProfileId?: string | null;
  creatorProfile?: CreatorProfile | null;
  exerciseImages?: MediaAsset[] | null;
  exerciseVideos?: ExerciseVideo[] | null;
}

export interface ExerciseVideo {
  exerciseVideoId?: string;
  sortOrder?: number | null;
  videoMediaAsset?: MediaAsset | null;
  thumbnailMediaAsset?: MediaAsset | null;
}

export interface ExerciseInstruction {
  localeCode: string;
  creatorProfileId?: string | null;
  steps: string[];
}

/** What a link to the exercise shows. */
export interface ExerciseOgData {
  title?: string | null;
  description?: string | null;
  image?: MediaAsset | null;
}
