import type { Phrase } from '../localization/phrase.ts';
import type { WorkoutDataEntry } from '../workout/Workout.ts';
import { INTERNAL_CODE_PREFIX } from '../workout/workoutDataTypes.ts';
import { HIDDEN_ROWS } from './activities.table.ts';

/** A workout may hold a sauna or a cold plunge beside its exercises, under a code such as "_RECOVERY_SAUNA". */
const PREFIX = `${INTERNAL_CODE_PREFIX}RECOVERY_`;

interface RecoveryActivity {
  activityId: string;
  label: Phrase;
}

const ACTIVITIES = new Map(
  HIDDEN_ROWS.flatMap(([activityId, label, category]): [string, RecoveryActivity][] =>
    category === 'recovery' ? [[PREFIX + activityId.toUpperCase(), { activityId, label }]] : [],
  ),
);

export const resolveRecoveryActivity = ({ exerciseCode }: WorkoutDataEntry): RecoveryActivity | null =>
  ACTIVITIES.get(exerciseCode?.toUpperCase() ?? '') ?? null;
