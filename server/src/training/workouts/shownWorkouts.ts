/** Finished workouts that their owner doesn't hide. Said in these words, SQLite knows them by their index. */
export const IS_SHOWN_WORKOUT = `table_name = 'workouts' AND NOT is_deleted
  AND payload ->> 'workoutLogEndedAt' IS NOT NULL AND payload ->> 'showInFeed' IS NOT 0`;

export const shownWorkoutsSchema = `
  DROP INDEX IF EXISTS sync_rows_by_end;
  CREATE INDEX IF NOT EXISTS shown_workouts ON sync_rows (payload ->> 'workoutLogEndedAt')
    WHERE ${IS_SHOWN_WORKOUT};
  CREATE INDEX IF NOT EXISTS shown_workouts_of_person
    ON sync_rows (user_id, payload ->> 'workoutLogEndedAt', row_id) WHERE ${IS_SHOWN_WORKOUT};`;
