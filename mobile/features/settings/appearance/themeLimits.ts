import type { CoachThemePolicy } from '#/components/theme/coachThemes';
import { createSlot } from '#/lib/stores/createSlot';

/** Which themes somebody may choose from, while a coach decides on that. */
export const themeLimits = createSlot<{ policy: CoachThemePolicy | null }>({ policy: null });
