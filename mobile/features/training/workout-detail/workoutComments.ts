import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

export interface WorkoutCommentsProps {
  /** A workout's place in the feed has the workout's id. */
  feedItemId: string;
  visible: boolean;
  onClose: () => void;
}

/** The sheet in which people talk about a workout. Without it, the page has no button for it. */
export const workoutComments = createSlot<{ Comments: ComponentType<WorkoutCommentsProps> | null }>({
  Comments: null,
});
