import type { Recording } from './recording.ts';
import { workout } from './workout.ts';

/** Everything that people record. Each feature has a line; a run draws one. */
export const recordings: readonly Recording[] = [workout];
