/** How long folding or unfolding took, on average. Released builds don't measure renders. */
export interface DndPhase {
  wallAvgMs?: number | undefined;
  profilerAvgMs?: number | undefined;
  profilerCommitAvg?: number | undefined;
}

export interface WorkoutDndBenchmarkResult {
  label?: string;
  exerciseCount?: number;
  /** Present when the workout was filled with made-up exercises. */
  syntheticExerciseCount?: number;
  /** How often the list was folded and unfolded. */
  iterations?: number;
  summary?: { collapse?: DndPhase; expand?: DndPhase };
}

/** The result in three lines. What was not measured is a question mark. */
export function describeDndBenchmark(result: WorkoutDndBenchmarkResult): string {
  const { label, exerciseCount, syntheticExerciseCount, iterations, summary } = result;
  const kind = syntheticExerciseCount === undefined ? 'exercises' : 'synthetic exercises';
  return [
    `${label || 'workout-dnd'}: ${say(exerciseCount)} ${kind}, ${say(iterations)} iterations`,
    `Collapse avg ${sayPhase(summary?.collapse)}`,
    `Expand avg ${sayPhase(summary?.expand)}`,
  ].join('\n');
}

const say = (value: number | undefined) => (value === undefined ? '?' : String(Math.round(value * 10) / 10));

const sayPhase = ({ wallAvgMs, profilerAvgMs, profilerCommitAvg }: DndPhase = {}) =>
  `${say(wallAvgMs)}ms wall / ${say(profilerAvgMs)}ms React (${say(profilerCommitAvg)} commits)`;
