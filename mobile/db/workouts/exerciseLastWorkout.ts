import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { hasRecordedExerciseSets } from '@corvanta/shared/src/training/workout/log/loggedProgress';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { progressionAdditionalData } from '@corvanta/shared/src/training/progression/progressionEntry';
import { exerciseCodeOf } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { skip, take } from '../record/clauses';
import { toIsoOrNull } from '../rowFunctions';
import { readFinishedLogsSignature } from './finishedLogsSignature';
import { buildLocalWorkoutsQueryClauses } from './workoutQuery';
import { parsePayload, workoutRows } from './workoutRow';

/** The newest finished performance of an exercise. */
export interface ExerciseLastWorkout {
  workoutId: string;
  completedAt?: string;
  workoutData: WorkoutDataEntry;
}

/** About three years of training. Older results are no help any more. */
const SCAN_LIMIT = 500;
/** Read a few at a time: parsing all at once would hold up the screen. */
const PAGE = 50;

const FINISHED_LOGS = buildLocalWorkoutsQueryClauses({
  includeTemplates: false,
  onlyCompleted: true,
  sortBy: 'workoutLogEndedAt',
});

type Finder = (code: string) => Promise<ExerciseLastWorkout | null>;

let cached: { signature: string; find: Finder } | null = null;

export async function getLocalExerciseLastWorkout(exerciseCode: string): Promise<ExerciseLastWorkout | null> {
  const signature = await readFinishedLogsSignature();
  if (cached?.signature !== signature) cached = { signature, find: createFinder() };
  return cached.find(normalizeCode(exerciseCode));
}

/** Reads the logs backwards from the newest, only as far as needed, because most exercises were done recently. */
function createFinder(): Finder {
  const index = new Map<string, ExerciseLastWorkout>();
  let start = 0;
  let reading: Promise<void> | null = null;

  async function readPage() {
    const rows = await workoutRows.query(...FINISHED_LOGS, skip(start), take(PAGE)).fetch();
    for (const row of rows) {
      const completedAt = toIsoOrNull(row.workoutLogEndedAt);
      for (const workoutData of parsePayload(row)?.workoutData ?? []) {
        const code = exerciseCodeOf(workoutData);
        if (!code || index.has(code) || !hasRecordedExerciseSets(workoutData.exerciseData)) continue;
        // A light week is nothing to repeat.
        if (progressionAdditionalData(workoutData).prescription?.deload) continue;
        index.set(code, { workoutId: row.workoutId, ...(completedAt && { completedAt }), workoutData });
      }
    }
    start = rows.length < PAGE ? SCAN_LIMIT : start + PAGE;
  }

  return async (code) => {
    while (!index.has(code) && start < SCAN_LIMIT) {
      reading ??= readPage().finally(() => (reading = null));
      await reading;
    }
    return index.get(code) ?? null;
  };
}
