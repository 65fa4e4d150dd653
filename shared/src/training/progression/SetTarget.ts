/** What a set is meant to reach. */
export interface SetTarget {
  setNumber?: number;
  weightKg?: number | null;
  reps?: number | null;
  minReps?: number | null;
  maxReps?: number | null;
  /** The rule that made it. */
  result?: ProgressionResult;
}

/** Why a target is what it is, for the words that explain it. Loads are in kilograms. */
export type ProgressionResult =
  /** Nothing is known about the exercise yet. */
  | { kind: 'first-time'; params: { minReps: number; maxReps: number } }
  /** The plan stays as it is, because there is no history or because it must not be changed. */
  | { kind: 'planned'; params: object }
  /** The plan's author wrote it for this week, and nothing that was lifted changes it. */
  | { kind: 'written'; params: object }
  /** Every set reached its top. */
  | { kind: 'increase'; params: { fromKg: number; toKg: number } }
  | { kind: 'add-reps'; params: { maxReps: number } }
  /** The next load is too far away to be lifted often enough. */
  | { kind: 'big-step'; params: { nextKg: number | null } }
  /** Not all sets were done. */
  | { kind: 'unfinished'; params: { done: number; planned: number } }
  | { kind: 'harder-than-planned'; params: object }
  | { kind: 'missed'; params: { minReps: number } }
  | { kind: 'ease-back'; params: { misses: number; fromKg: number } }
  | { kind: 'comeback'; params: { weeks: number } }
  /** Worked out from sets of another length. */
  | { kind: 'estimated'; params: { fromKg: number; fromReps: number } }
  | { kind: 'training-max'; params: { percent: number; trainingMaxKg: number } }
  | { kind: 'deload'; params: object }
  /** Exercises without weights. */
  | { kind: 'hold'; params: { sessions: number } }
  | { kind: 'add-set'; params: { sessions: number } }
  | { kind: 'reps-ladder'; params: { sessions: number } };
