import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

export interface WorkoutCommentsProps {
  /** The place in the feed has the id of the workout or activity. */
  feedItemId: string;
  visible: boolean;
  onClose: () => void;
  /** There is one comment more, or one less. */
  onChanged?: (() => void) | undefined;
}

/** The sheet in which people talk about a workout or an activity. Without it, the page has no button for it. */
export const workoutComments = createSlot<{ Comments: ComponentType<WorkoutCommentsProps> | null }>({
  Comments: null,
});
