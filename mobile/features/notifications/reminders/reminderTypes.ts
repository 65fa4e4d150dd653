/** What each reminder tells the app when it is opened. */
export type ReminderType =
  | 'WorkoutReminder'
  | 'MealReminder'
  | 'WeighInReminder'
  | 'DoseReminder'
  | 'FastingReminder'
  | 'GoalReminder';

export const REMINDERS_CHANNEL = 'reminders';
