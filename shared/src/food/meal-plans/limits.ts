export const MEAL_PLAN_SCHEMA_VERSION = 1;
export const MAX_PLAN_DAYS = 28;
export const MAX_MEALS_PER_DAY = 8;
export const MAX_OPTIONS_PER_MEAL = 6;
export const MAX_ITEMS_PER_MEAL = 30;
