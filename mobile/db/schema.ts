import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import type { GoalConfig } from '@corvanta/shared/src/goals/GoalConfig';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { GoalLayout } from '@corvanta/shared/src/goals/GoalLayout';
import type { GoalProgressEntry } from '@corvanta/shared/src/goals/GoalProgressEntry';
import type { QuickTask } from '@corvanta/shared/src/goals/QuickTask';
import type { DailyActivity } from '@corvanta/shared/src/health/DailyActivity';
import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type { ShoppingList } from '@corvanta/shared/src/food/meals/ShoppingList';
import type { CustomFood } from '@corvanta/shared/src/food/nutrition/CustomFood';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import type { DietaryProfile } from '@corvanta/shared/src/food/nutrition/DietaryProfile';
import type { NutritionTarget } from '@corvanta/shared/src/food/nutrition/NutritionTarget';
import type { ColumnKind, Columns, PropertyName, Tables } from './record/columns';
import type { Schema } from './record/openWithSchema';
import type { Row } from './record/types';

/**
 * The columns of every synced row: when it changed, when it was deleted (0 for a live row), its sync status and its
 * record.
 */
const convention = {
  updated_at: 'number',
  deleted_at: 'number',
  local_sync_status: 'text',
  payload: 'text',
} as const satisfies Columns;

export type ConventionColumns = typeof convention;

/** The groups are pushed one after another. The tables of a group are pushed together, in the order of this list. */
export type PushGroup = 'workouts' | 'goals' | 'records';

interface Settings<C extends Columns, Payload> {
  indexes?: readonly (readonly ((keyof C & string) | keyof ConventionColumns | 'id')[])[];
  /** A record with an unsent change stays, even if the server deletes it. */
  keepsUnsent?: boolean;
  /** The server joins what several devices change, and must be told which version a change builds on. */
  isJoined?: boolean;
  /** Whether a record counts as deleted. The server keeps it, because it is joined with what other devices still add. */
  isGone?: (payload: Payload) => boolean;
}

/**
 * A table with the shared columns, which finds its rows by id and by sync status. No index is unique, because two
 * devices or an interrupted start can leave two rows of one record. These are merged later.
 */
const synced = <const Push extends PushGroup | 'never', const Id extends string, const C extends Columns>(
  push: Push,
  idColumn: Id,
  columns: C,
  { indexes = [] }: Pick<Settings<C, never>, 'indexes'> = {},
) => ({
  push,
  idColumn,
  columns: { [idColumn]: 'text', ...columns, ...convention } as Readonly<Record<Id, 'text'>> &
    C &
    ConventionColumns,
  indexes: [[idColumn], ['local_sync_status'], ...indexes],
});

/** A synced table of whole records. Its other columns are copies of their fields: `entry_date` is `entryDate`. */
const recordsOf =
  <Payload extends object>() =>
  <const Push extends PushGroup, const Id extends string, const C extends Columns>(
    push: Push,
    idColumn: Id,
    columns: C & CopiesOf<Payload, C>,
    settings: Settings<C, Payload> = {},
  ) => ({
    ...synced<Push, Id, C>(push, idColumn, columns, settings),
    copies: Object.keys(columns),
    keepsUnsent: settings.keepsUnsent ?? false,
    isJoined: settings.isJoined ?? false,
    isGone: settings.isGone ?? (() => false),
    /** Only carries the type of the records. The value is never used. */
    payload: null as Payload | null,
  });

type CopiesOf<Payload, C extends Columns> = {
  readonly [Column in keyof C & string]: PropertyName<Column> extends keyof Payload ? ColumnKind : never;
};

/**
 * The one description of the local tables. It gives the schema and its migration, the row types, how records fill the
 * columns, and when a table is pushed.
 */
export const localSchema = {
  version: 6,
  tables: {
    workouts: synced(
      'workouts',
      'workout_id',
      {
        workout_type: 'text',
        workout_title: 'text',
        workout_title_normalized: 'text',
        source_workout_id: 'text',
        workout_program_id: 'text',
        workout_program_week_id: 'text',
        program_day_number: 'number',
        program_day_type: 'text',
        workout_log_started_at: 'number',
        workout_log_ended_at: 'number',
        workout_log_timer_started_at: 'number',
        workout_log_duration: 'number',
        starting_exercise_serial: 'text',
        final_exercise_serial: 'text',
        sync_action: 'text',
      },
      { indexes: [['workout_type', 'workout_log_ended_at']] },
    ),

    goal_configs: recordsOf<GoalConfig>()('goals', 'goal_config_id', { name: 'text' }),
    goal_instances: recordsOf<GoalInstance>()(
      'goals',
      'goal_instance_id',
      { name: 'text', visibility: 'text' },
      { isJoined: true },
    ),
    goal_progress: recordsOf<GoalProgressEntry>()(
      'goals',
      'creator_goal_progress_id',
      {
        goal_instance_id: 'text',
        entry_date: 'text',
        source_key: 'text',
        value: 'number',
        logged_at: 'text',
      },
      {
        indexes: [
          ['goal_instance_id', 'entry_date'],
          // It has all that a list of goals asks about years of days, so that their records needn't be read.
          ['goal_instance_id', 'deleted_at', 'entry_date', 'source_key', 'value', 'logged_at', 'id'],
        ],
        isGone: ({ value, sourceKey }) => value === 0 && !sourceKey,
      },
    ),
    quick_tasks: recordsOf<QuickTask>()('goals', 'quick_task_id', {
      title: 'text',
      completed_at: 'instant?',
    }),
    goal_layouts: recordsOf<GoalLayout>()('goals', 'goal_layout_id', {}, { isJoined: true }),

    workout_programs: synced('never', 'workout_program_id', {
      program_title: 'text',
      program_title_normalized: 'text',
      creator_profile_id: 'text',
      is_owned_by_current_user: 'boolean',
      is_referenced_by_active_progress: 'boolean',
    }),
    user_program_progress: synced('records', 'workout_program_id', {
      creator_profile_id: 'text',
      program_started_at: 'number',
      program_ended_at: 'number',
      last_completed_workout_at: 'number',
      last_completed_day: 'number',
      total_workouts_completed: 'number',
      remaining_workouts: 'number',
      remaining_days: 'number',
      next_workout_id: 'text',
      next_workout_type: 'text',
      is_rollover_mode: 'boolean',
    }),
    daily_activities: recordsOf<DailyActivity>()(
      'records',
      'daily_activity_id',
      {
        activity_date: 'text',
        steps: 'number?',
        water_ml: 'number?',
        active_energy_kcal: 'number?',
        exercise_minutes: 'number?',
        stand_minutes: 'number?',
        distance_meters: 'number?',
        source: 'text?',
      },
      { indexes: [['activity_date']], keepsUnsent: true },
    ),
    diary_entries: recordsOf<DiaryEntry>()(
      'records',
      'diary_entry_id',
      { entry_date: 'text', meal_slot: 'text', logged_at: 'instant?' },
      { indexes: [['entry_date']], isJoined: true },
    ),
    custom_foods: recordsOf<CustomFood>()(
      'records',
      'custom_food_id',
      { name: 'text', gtin: 'text' },
      { isJoined: true },
    ),
    recipes: recordsOf<Recipe>()('records', 'recipe_id', { name: 'text', visibility: 'text' }),
    nutrition_targets: recordsOf<NutritionTarget>()('records', 'nutrition_target_id', {
      is_active: 'boolean',
      effective_date: 'text',
    }),
    weight_log: recordsOf<WeightLogEntry>()(
      'records',
      'weight_log_id',
      { recorded_at: 'instant?', weight_kg: 'number' },
      { indexes: [['recorded_at']] },
    ),
    dietary_profiles: recordsOf<DietaryProfile>()('records', 'dietary_profile_id', { is_active: 'boolean' }),
    shopping_lists: recordsOf<ShoppingList>()(
      'records',
      'shopping_list_id',
      { title: 'text' },
      { isJoined: true },
    ),
    meal_plans: recordsOf<MealPlanDocument>()('records', 'meal_plan_id', {}, { isJoined: true }),

    exercises: {
      columns: {
        exercise_code: 'text',
        exercise_name: 'text',
        exercise_name_normalized: 'text',
        search_names: 'text',
        popularity_rating: 'number',
        published_status: 'text',
        owner_user_id: 'text',
        exercise_type_code: 'text',
        created_at: 'number',
        updated_at: 'number',
        muscle_codes: 'text',
        muscle_group_codes: 'text',
        equipment_codes: 'text',
        equipment_group_codes: 'text',
        tag_codes: 'text',
        payload: 'text',
      },
      indexes: [['exercise_code'], ['updated_at']],
    },
    exercise_user_data: {
      columns: {
        exercise_code: 'text',
        is_favorited: 'boolean',
        last_completed_at: 'number?',
        last_viewed_at: 'number?',
        updated_at: 'number',
        payload: 'text',
      },
      indexes: [['exercise_code']],
    },
    /** How often one exercise followed another. It stays on the device. */
    exercise_sequences: {
      columns: {
        user_id: 'text',
        from_exercise_code: 'text',
        to_exercise_code: 'text',
        times: 'number',
        updated_at: 'number',
      },
      indexes: [['user_id', 'from_exercise_code']],
    },
    /** The foods that a person logged, with all that a search told of them. They stay on the device. */
    recent_foods: {
      columns: {
        user_id: 'text',
        food_key: 'text',
        times: 'number',
        last_used_at: 'number',
        payload: 'text',
      },
      indexes: [['user_id', 'food_key']],
    },

    /** Rows that were never sent when their owner signed out. */
    set_aside_rows: {
      columns: { owner_user_id: 'text', table_name: 'text', row_json: 'text' },
      indexes: [['owner_user_id']],
    },
  },
} as const satisfies Schema<Tables>;

export type LocalTables = typeof localSchema.tables;
export type LocalTable = keyof LocalTables;
export type LocalRow<Name extends LocalTable> = Row<LocalTables[Name]['columns']>;

/** A table whose rows follow the convention. */
export type ConventionTable = {
  [Name in LocalTable]: LocalTables[Name]['columns'] extends ConventionColumns ? Name : never;
}[LocalTable];

export type PushedTable = {
  [Name in ConventionTable]: LocalTables[Name]['push'] extends PushGroup ? Name : never;
}[ConventionTable];

/** A table that keeps whole records and nothing else. */
export type PayloadTable = {
  [Name in LocalTable]: LocalTables[Name] extends { payload: unknown } ? Name : never;
}[LocalTable];
export type PayloadOf<Name extends PayloadTable> = NonNullable<LocalTables[Name]['payload']>;

/** The columns that all synced tables share. */
export type ConventionRow = Row<ConventionColumns>;
