const LATE = Symbol('late');

/** What the work comes to. If it takes longer than `ms`, `whenLate` says what counts instead, or throws. */
export async function inTime<Result, Late>(
  work: Promise<Result>,
  ms: number,
  whenLate: () => Late,
): Promise<Result | Late> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<typeof LATE>((resolve) => {
    timer = setTimeout(resolve, ms, LATE);
  });
  try {
    const first = await Promise.race([work, limit]);
    return first === LATE ? whenLate() : first;
  } finally {
    clearTimeout(timer);
  }
}
