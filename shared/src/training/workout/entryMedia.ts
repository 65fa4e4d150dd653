/*
 * Works out how a workout entry is shown: its name, the picture to look up and, for a video, its
 * link and stills. Entries come as plain exercises, videos or choice lists, and the functions
 * branch on that first. Additional data is read as unknown input, so its texts pass through one
 * trimming helper that turns anything but text into "".
 */
import { exerciseName, type Translate } from '../../localization/phrase.ts';
import { extractYouTubeId, youTubeThumbnailUrl } from '../../media/youTube.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import {
  getExerciseListAdditionalData,
  isExerciseVideo,
  parseAdditionalData,
  workoutExerciseDisplayName,
} from './workoutDataTypes.ts';

export interface FocusVideoMedia {
  /** The link as the workout has it; "" without one. */
  url: string;
  /**
   * Null for a link that is not recognised as YouTube; both picture addresses are then null as
   * well.
   */
  youtubeId: string | null;
  caption: string | null;
  posterUrl: string | null;
  /** Small, for the film strip. */
  tileUrl: string | null;
}

/** Which exercise's picture is needed. */
export interface ExerciseThumbLookup {
  exerciseCode?: string | null | undefined;
  exerciseThumbnailUrl?: string | null | undefined;
  creatorProfileId?: string | null | undefined;
}

/**
 * Works without additional data too: the link is then "" and the caption null.
 */
export function getFocusVideoMedia(entry: WorkoutDataEntry): FocusVideoMedia {
  const data = parseAdditionalData(entry);
  const url = trimmed(data?.exerciseLink);
  const youtubeId = extractYouTubeId(url);
  return {
    url,
    youtubeId,
    caption: trimmed(data?.caption) || null,
    posterUrl: youtubeId && youTubeThumbnailUrl(youtubeId),
    tileUrl: youtubeId && youTubeThumbnailUrl(youtubeId, 'mq'),
  };
}

export function getExerciseDisplayName(entry: WorkoutDataEntry, t: Translate): string {
  // Videos are settled first, because a caption is shown as written while the fallback is
  // translated.
  if (isExerciseVideo(entry)) return getFocusVideoMedia(entry).caption ?? t('Video');
  const list = getExerciseListAdditionalData(entry);
  if (!list) return nameEntry(entry, t);
  const selected = trimmed(list.selectedExerciseName);
  // A picked exercise is translated like any exercise name; the list's own name is left as it is.
  // A blank name falls through to the next choice, which `??` would not allow.
  return selected ? t(exerciseName(selected)) : trimmed(list.exerciseListName) || t('Choice');
}

/** The same where videos and choices are named like exercises. */
export function nameEntry(entry: WorkoutDataEntry, t: Translate): string {
  const name = workoutExerciseDisplayName(entry, '');
  return name ? t(exerciseName(name)) : t('Exercise');
}

/** An entry has its own picture. A choice list shows that of the picked exercise, or of its first one. */
export function getExerciseThumbLookup(entry: WorkoutDataEntry): ExerciseThumbLookup {
  const list = getExerciseListAdditionalData(entry);
  if (!list) {
    const { exerciseCode, exerciseThumbnailUrl, creatorProfileId } = entry;
    return { exerciseCode, exerciseThumbnailUrl, creatorProfileId };
  }
  const options = list.exerciseListOptions;
  // With nothing picked, or a pick that is not among the options, the first option stands in. An
  // empty list gives undefined, and the fields below then end in the entry's creator or null.
  const option = options.find((one) => one.exerciseCode === list.selectedExerciseCode) ?? options[0];
  return {
    exerciseCode: list.selectedExerciseCode ?? option?.exerciseCode ?? null,
    exerciseThumbnailUrl: list.selectedExerciseThumbnailUrl ?? option?.exerciseThumbnailUrl ?? null,
    creatorProfileId: option?.creatorProfileId ?? entry.creatorProfileId ?? null,
  };
}

const trimmed = (text: unknown) => (typeof text === 'string' ? text.trim() : '');
