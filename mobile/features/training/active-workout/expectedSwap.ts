const EXPECTED_FOR_MS = 30_000;

const expected = new Map<string, number>();

/** Announces that this workout is about to become the open one because the person started it. */
export function markExpectedActiveWorkoutSwap(workoutId: string) {
  const now = Date.now();
  for (const [id, markedAt] of expected) if (now - markedAt > EXPECTED_FOR_MS) expected.delete(id);
  const id = workoutId.trim();
  if (id) expected.set(id, now);
}

/** Whether the change to this workout was announced. Asking removes the announcement. */
export function consumeExpectedActiveWorkoutSwap(workoutId: string): boolean {
  const id = workoutId.trim();
  const markedAt = expected.get(id);
  expected.delete(id);
  return markedAt !== undefined && Date.now() - markedAt < EXPECTED_FOR_MS;
}
