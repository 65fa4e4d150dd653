import { inTime } from '@corvanta/shared/src/utils/inTime';

class WorkoutFinishTimeoutError extends Error {
  override name = 'WorkoutFinishTimeoutError';

  constructor(label: string) {
    super(`${label} timed out`);
  }
}

/** Finishing never hangs: a step that takes too long fails with its label. */
export const withWorkoutFinishTimeout = <Result>(step: Promise<Result>, timeoutMs: number, label: string) =>
  inTime(step, timeoutMs, () => {
    throw new WorkoutFinishTimeoutError(label);
  });
