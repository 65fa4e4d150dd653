import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { toWebAddress } from '../../utils/toWebAddress.ts';
import {
  getExerciseListAdditionalData,
  isCountableWorkoutExercise,
  isExerciseVideo,
  parseAdditionalData,
} from '../workout/workoutDataTypes.ts';
import { normalizeVideoCues } from './normalizeVideoCues.ts';
import type { VideoCue } from './VideoCue.ts';

/** A video to train along with. */
export interface FollowAlongVideoSource {
  videoUrl: string;
  /** The same video at another address. */
  fallbackVideoUrl?: string | undefined;
  cues: VideoCue[];
}

/** The entry's video with its cues; null without either. */
export function getFollowAlong(entry: WorkoutDataEntry): FollowAlongVideoSource | null {
  const data = parseAdditionalData(entry);
  const videoUrl = toWebAddress(data?.exerciseLink);
  const cues = normalizeVideoCues(data?.videoCues);
  if (!videoUrl || cues.length === 0) return null;
  return { videoUrl, fallbackVideoUrl: toWebAddress(data?.fallbackVideoUrl) ?? undefined, cues };
}

/** The code of what is really done. */
const codeOf = (entry: WorkoutDataEntry) =>
  normalizeCode(getExerciseListAdditionalData(entry)?.selectedExerciseCode ?? entry.exerciseCode);

/** The video that leads through a group: its own, or the part of another one that shows all its exercises. */
export function followAlongForGroup(
  entries: readonly WorkoutDataEntry[],
  group: readonly WorkoutDataEntry[],
): FollowAlongVideoSource | null {
  const own = group.filter(isExerciseVideo).flatMap((entry) => getFollowAlong(entry) ?? [])[0];
  if (own) return own;
  const codes = new Set(group.filter(isCountableWorkoutExercise).map(codeOf).filter(Boolean));
  if (codes.size === 0) return null;
  for (const source of entries.flatMap((entry) => getFollowAlong(entry) ?? [])) {
    const cues = cuesOf(source.cues, codes);
    const shown = new Set(cues.map(({ exerciseCode }) => normalizeCode(exerciseCode)));
    if ([...codes].every((code) => shown.has(code))) return { ...source, cues };
  }
  return null;
}

/** The cues of these exercises, with the unnamed ones between them. */
function cuesOf(cues: readonly VideoCue[], codes: ReadonlySet<string>): VideoCue[] {
  const isWanted = ({ exerciseCode }: VideoCue) => codes.has(normalizeCode(exerciseCode));
  const start = cues.find(isWanted)?.startSeconds ?? Infinity;
  const end = cues.findLast(isWanted)?.restEndSeconds ?? -Infinity;
  return cues.filter(
    (cue) =>
      isWanted(cue) || (!cue.exerciseCode?.trim() && cue.startSeconds >= start && cue.endSeconds <= end),
  );
}
