/**
 * Decides whether to seed from facts that the caller has gathered, time included, so the outcome
 * depends on the input alone.
 */
export interface BootstrapGateInput {
  force: boolean;
  hasCompletionMarker: boolean;
  /** Rows on the device. */
  existingCount: number;
  minSeededExerciseCount: number;
  hasLegacyMarker: boolean;
  lastAttemptedAtMs?: number | null;
  nowMs: number;
  retryIntervalMs: number;
}

export type BootstrapGateDecision = 'seed' | 'skip-already-seeded' | 'legacy-migration' | 'skip-retry-window';

export function decideBootstrapGate(gate: BootstrapGateInput): BootstrapGateDecision {
  if (gate.force) return 'seed';
  if (gate.hasCompletionMarker && gate.existingCount >= gate.minSeededExerciseCount)
    return 'skip-already-seeded';
  // Stands before the retry window, so rows of an older version are brought up to date even after
  // a recent attempt.
  if (gate.hasLegacyMarker && gate.existingCount > 0) return 'legacy-migration';
  const { lastAttemptedAtMs: attempted } = gate;
  // An attempt without a usable time counts as over. One dated in the future holds until the clock
  // has passed it by the interval.
  const isOver =
    typeof attempted !== 'number' ||
    !Number.isFinite(attempted) ||
    gate.nowMs - attempted >= gate.retryIntervalMs;
  return isOver ? 'seed' : 'skip-retry-window';
}

/** Whether a file holds as many exercises as it says. */
export function isCachePayloadComplete(count: number, expected: unknown): boolean {
  if (count <= 0) return false;
  // Without a usable announced count, one exercise is enough.
  return typeof expected !== 'number' || !Number.isFinite(expected) || expected <= 0 || count >= expected;
}
