import { normalizeName } from '@corvanta/shared/src/training/exercises/search/normalizeName';
import { sanitizeLike, skip, sortBy, take, where, type Clause, type Condition } from '../record/clauses';
import type { LocalTables } from '../schema';

export interface LocalWorkoutsQuery {
  /** Searched in titles. */
  search?: string;
  /** With `includeLogs` false: templates that are no program days. */
  includeTemplates?: boolean;
  includeLogs?: boolean;
  /** Overrides the two options above. */
  onlyActiveLog?: boolean;
  onlySynced?: boolean;
  onlyCompleted?: boolean;
  workoutProgramId?: string;
  /** Only these. */
  workoutIds?: readonly string[];
  completedAfterMs?: number;
  completedBeforeMs?: number;
  /** Always the newest first: by end time when asked for, else by the last change. */
  sortBy?: 'workoutLogEndedAt' | 'updatedAt';
  offset?: number;
  limit?: number;
}

type Column = keyof LocalTables['workouts']['columns'];

export function buildLocalWorkoutsConditions({
  search = '',
  includeTemplates = true,
  includeLogs = true,
  onlyActiveLog = false,
  onlySynced = false,
  onlyCompleted = false,
  workoutProgramId = '',
  workoutIds,
  completedAfterMs = 0,
  completedBeforeMs = Infinity,
}: LocalWorkoutsQuery): Condition<Column>[] {
  const conditions: Condition<Column>[] = [where('deleted_at', '=', 0)];
  if (onlySynced) conditions.push(where('local_sync_status', '=', 'synced'));
  if (onlyCompleted) conditions.push(where('workout_log_ended_at', '>', 0));

  if (workoutIds) conditions.push(where('workout_id', 'in', workoutIds));

  const programId = workoutProgramId.trim();
  if (programId) conditions.push(where('workout_program_id', '=', programId));
  if (Number.isFinite(completedAfterMs) && completedAfterMs > 0) {
    conditions.push(where('workout_log_ended_at', '>', completedAfterMs));
  }
  if (Number.isFinite(completedBeforeMs)) {
    conditions.push(where('workout_log_ended_at', '<', completedBeforeMs));
  }

  if (onlyActiveLog) {
    conditions.push(where('workout_type', '=', 'Log'), where('workout_log_ended_at', '=', 0));
  } else if (includeTemplates && !includeLogs) {
    conditions.push(where('workout_type', '=', 'Template'), where('workout_program_id', '=', ''));
  } else if (includeLogs && !includeTemplates) {
    conditions.push(where('workout_type', '=', 'Log'));
  }

  const searched = normalizeName(search.trim());
  if (searched) conditions.push(where('workout_title_normalized', 'like', `%${sanitizeLike(searched)}%`));
  return conditions;
}

export function buildLocalWorkoutsQueryClauses(query: LocalWorkoutsQuery): Clause<Column>[] {
  const clauses: Clause<Column>[] = buildLocalWorkoutsConditions(query);
  clauses.push(sortBy(query.sortBy === 'workoutLogEndedAt' ? 'workout_log_ended_at' : 'updated_at', 'desc'));
  const offset = wholeAboveZero(query.offset);
  const limit = wholeAboveZero(query.limit);
  if (offset) clauses.push(skip(offset));
  if (limit) clauses.push(take(limit));
  return clauses;
}

function wholeAboveZero(value = 0): number {
  const whole = Math.floor(value);
  return Number.isFinite(whole) && whole > 0 ? whole : 0;
}
