/** The coaching feature as people read it; screens translate it. */
export const COACHING_FEATURE_NAME = 'Coaching';
export const COACHING_ACCENT = '#3B82F6';
