/** One exercise of a video to train along with. Times are seconds from the video's start. */
export interface VideoCue {
  id: string;
  startSeconds: number;
  endSeconds: number;
  /** The rest after the work ends here. */
  restEndSeconds: number;
  exerciseName: string;
  instruction?: string | undefined;
  side?: 'left' | 'right' | 'both' | undefined;
  /** Ties the cue to an exercise of the workout. */
  exerciseCode?: string | undefined;
}
