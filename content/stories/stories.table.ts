export type Place = 'gym' | 'studio' | 'park' | 'evening';

type Scenes = Readonly<Record<string, readonly [exerciseCode: string, place: Place]>>;

/** By name: what somebody does, and where. */
export const STORY_PICTURES: Scenes = {
  squat: ['BARBELL.SQUAT', 'gym'],
  'bench-press': ['BARBELL.BENCH.PRESS', 'gym'],
  deadlift: ['BARBELL.DEADLIFT', 'gym'],
  overhead: ['BARBELL.OVERHEAD.PRESS', 'evening'],
  curl: ['DUMBBELL.CURL', 'studio'],
  'kettlebell-swing': ['KETTLEBELL.SWING', 'park'],
  'studio-squat': ['BODYWEIGHT.SQUAT', 'studio'],
  walk: ['WALKING', 'park'],
  lunge: ['DUMBBELL.LUNGE', 'studio'],
  'morning-run': ['RUNNING', 'park'],
  'evening-run': ['RUNNING', 'evening'],
};

/** The same, as films of five seconds. */
export const STORY_FILMS: Scenes = { 'swings-film': ['KETTLEBELL.SWING', 'park'] };
