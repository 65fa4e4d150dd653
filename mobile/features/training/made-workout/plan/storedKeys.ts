/** Both belong to a person. */
export const DAILY_PLAN_KEY = 'made-workout-of-the-day-v1';
export const PLAN_RECORDS_KEY = 'made-workouts-started-v1';
