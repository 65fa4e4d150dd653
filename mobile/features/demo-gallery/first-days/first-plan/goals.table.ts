/**
 * Describes the goals that somebody can choose, each with its reason and two sessions. The keys of
 * the table give the type of a goal and the list of tiles, so a goal added there appears in both.
 * The sessions are what the week preview draws and reads aloud.
 */
export interface PlannedSession {
  name: string;
  minutes: number;
  /** The id of the activity whose picture it has. */
  activity: string;
}

interface Goal {
  label: string;
  activity: string;
  /** What the week does for it. */
  reason: string;
  /**
   * A pair, so a goal with one session or three doesn't compile.
   */
  sessions: readonly [PlannedSession, PlannedSession];
}

/** What new people want, and the two easy sessions that begin it. */
export const GOALS = {
  strength: {
    label: 'Get stronger',
    activity: 'traditional_strength_training',
    reason: 'Whole-body sessions with easy weights: your muscles learn the moves first.',
    sessions: [
      { name: 'Whole body A', minutes: 30, activity: 'traditional_strength_training' },
      { name: 'Whole body B', minutes: 30, activity: 'dumbbell' },
    ],
  },
  endurance: {
    label: 'Run without stopping',
    activity: 'run',
    reason: 'You walk before you are out of breath. That is what makes the runs longer.',
    sessions: [
      { name: 'Run and walk', minutes: 25, activity: 'run' },
      { name: 'Easy run and walk', minutes: 20, activity: 'run' },
    ],
  },
  weight: {
    label: 'Lose some weight',
    activity: 'walk',
    reason: 'A brisk walk burns a little, and short strength keeps your muscles. Food does the rest.',
    sessions: [
      { name: 'Brisk walk', minutes: 35, activity: 'walk' },
      { name: 'Light circuit', minutes: 20, activity: 'circuit_training' },
    ],
  },
  ease: {
    label: 'Move with ease',
    activity: 'stretching',
    reason: 'Short and slow. Hips and back loosen within weeks, not days.',
    sessions: [
      { name: 'Hips and back', minutes: 15, activity: 'stretching' },
      { name: 'Slow yoga', minutes: 20, activity: 'yoga' },
    ],
  },
} as const satisfies Record<string, Goal>;

/**
 * Stays a union of the four names because the table is checked with satisfies. An annotation as a
 * record of strings would widen it to any string.
 */
export type GoalKey = keyof typeof GOALS;

/**
 * The cast is needed because Object.keys returns plain strings. The order is that of the table,
 * and so of the tiles.
 */
export const GOAL_KEYS = Object.keys(GOALS) as GoalKey[];
