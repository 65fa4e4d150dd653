/*
 * Holds a ready-made week for two, three and four training days, put together from a few shared
 * sessions.
 */
import type { BUCKET_GROUPS } from '../../kit/mockMuscles';

export interface FirstSession {
  day: string;
  title: string;
  minutes: number;
  exercises: number;
  muscles: readonly (keyof typeof BUCKET_GROUPS)[];
}

/**
 * Has no minutes, because its length differs by week: 35, 30 or 25. The constant type keeps the
 * muscle names as literals, which the session type asks for.
 */
const A = { title: 'Whole body A', exercises: 5, muscles: ['legs', 'chest', 'back'] } as const;
const B = { title: 'Whole body B', exercises: 5, muscles: ['legs', 'shoulders', 'core'] } as const;
/**
 * Must share no muscle with the lower body, as the two fall on neighbouring days.
 */
const UPPER = { title: 'Upper body', minutes: 30, exercises: 5, muscles: ['chest', 'back', 'arms'] } as const;
const LOWER = { title: 'Lower body', minutes: 30, exercises: 4, muscles: ['legs', 'core'] } as const;

/** By how many days somebody has. No muscle works on two days in a row. */
export const FIRST_WEEKS: Readonly<Record<'2' | '3' | '4', readonly FirstSession[]>> = {
  2: [
    { ...A, day: 'Mon', minutes: 35 },
    { ...B, day: 'Thu', minutes: 35 },
  ],
  3: [
    { ...A, day: 'Mon', minutes: 30 },
    { ...B, day: 'Wed', minutes: 30 },
    { ...A, day: 'Fri', minutes: 25 },
  ],
  4: [
    { ...UPPER, day: 'Mon' },
    { ...LOWER, day: 'Tue' },
    { ...UPPER, day: 'Thu' },
    { ...LOWER, day: 'Fri' },
  ],
};
