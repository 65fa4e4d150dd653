import type { FollowAlongVideoSource } from '@corvanta/shared/src/training/video-cues/followAlongForGroup';
import { createExternalStore } from '#/lib/stores/createExternalStore';

export interface FollowAlongSession {
  sessionId: string;
  title: string;
  /** The open workout, whose sets are ticked along the way. */
  workoutId: string | null;
  source: FollowAlongVideoSource;
}

/** The video whose screen is open. */
export const followAlongSession = createExternalStore<FollowAlongSession | null>({ initialValue: null });
