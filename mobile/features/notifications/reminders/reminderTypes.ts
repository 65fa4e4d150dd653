/** What each reminder tells the app when it is opened. */
export type ReminderType =
  | 'WorkoutReminder'
  | 'MealReminder'
  | 'WeighInReminder'
  | 'DoseReminder'
  | 'FastingReminder';

export const REMINDERS_CHANNEL = 'reminders';
