/*
 * Builds WHERE fragments as SQL text with its arguments, and combines them into the conditions
 * that decide which exercises are shown.
 */
import { VIDEO_ONLY_TYPE } from '@corvanta/shared/src/training/exercises/exerciseTypes.table';
import { PUBLISHED } from '@corvanta/shared/src/training/exercises/publishedStatuses.table';
import type { Comparable } from '../record/clauses';

/** Part of a WHERE clause. Values that were typed or came from outside are always bound as arguments. */
export interface SqlCondition {
  sql: string;
  args: Comparable[];
}

export const allOf = (conditions: readonly SqlCondition[]): SqlCondition => join(conditions, ' AND ', '1');
export const anyOf = (conditions: readonly SqlCondition[]): SqlCondition => join(conditions, ' OR ', '0');

/**
 * Arguments are joined in the order of the parts, so they line up with the placeholders. The
 * parentheses keep an OR inside one part from spilling into its neighbours. With no parts, AND
 * becomes 1, which matches every row, and OR becomes 0, which matches none.
 */
const join = (conditions: readonly SqlCondition[], operator: string, none: string): SqlCondition => ({
  sql: conditions.map(({ sql }) => `(${sql})`).join(operator) || none,
  args: conditions.flatMap(({ args }) => args),
});

const WITH_SOMETHING_TO_DO: SqlCondition = {
  sql: 'exercise_type_code <> ?',
  args: [VIDEO_ONLY_TYPE],
};

/**
 * An exercise with an owner passes whatever its status.
 */
const NO_DRAFT: SqlCondition = { sql: "published_status = ? OR owner_user_id <> ''", args: [PUBLISHED] };

export const BROWSABLE = allOf([WITH_SOMETHING_TO_DO, NO_DRAFT]);

export const shownExercises = (includeDrafts: boolean) => (includeDrafts ? WITH_SOMETHING_TO_DO : BROWSABLE);
