/** Marks the notification of a finished kitchen timer. The open app rings itself. */
export const RECIPE_TIMER_NOTIFICATION_TYPE = 'RecipeTimer';
