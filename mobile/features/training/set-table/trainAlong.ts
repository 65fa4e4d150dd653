import type { FollowAlongVideoSource } from '@corvanta/shared/src/training/video-cues/followAlongForGroup';
import { createSlot } from '#/lib/stores/createSlot';

interface TrainAlong {
  /** Opens a video that leads through the workout. */
  open?: (title: string, source: FollowAlongVideoSource) => void;
}

export const trainAlong = createSlot<TrainAlong>({});
