import { phrase } from '@corvanta/shared/src/localization/phrase';
export const COACHING_FEATURE_NAME = phrase('Coaching');
export const COACHING_ACCENT = '#3B82F6';
