/** Where the device keeps what each widget shows. Nothing else stands under these keys. */
export const ANDROID_WIDGET_STORAGE_KEY = 'cv_android_widget_leaderboard';
export const ANDROID_FASTING_WIDGET_STORAGE_KEY = 'cv_android_widget_fasting';
export const ANDROID_MACROS_WIDGET_STORAGE_KEY = 'cv_android_widget_macros';
export const ANDROID_GOALS_WIDGET_STORAGE_KEY = 'cv_android_widget_goals';
export const ANDROID_STEPS_WIDGET_STORAGE_KEY = 'cv_android_widget_steps';
export const ANDROID_STREAK_WIDGET_STORAGE_KEY = 'cv_android_widget_streak';
