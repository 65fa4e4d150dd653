class WorkoutFinishTimeoutError extends Error {
  override name = 'WorkoutFinishTimeoutError';

  constructor(label: string) {
    super(`${label} timed out`);
  }
}

/** Finishing never hangs: a step that takes too long fails with its label. */
export async function withWorkoutFinishTimeout<Result>(
  step: Promise<Result>,
  timeoutMs: number,
  label: string,
): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new WorkoutFinishTimeoutError(label)), timeoutMs);
  });
  try {
    return await Promise.race([step, late]);
  } finally {
    clearTimeout(timer);
  }
}
