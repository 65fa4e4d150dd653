export type OptimGoal = 'strength' | 'bodybuilding' | 'general' | 'muscleTone' | 'powerlifting' | 'olympic';

/** What a profile's goals ask of training. The two kinds of competition lifting are only ever chosen expressly. */
export function optimGoalFromFitnessGoals(fitnessGoals: readonly string[] | null | undefined): OptimGoal {
  const texts = (fitnessGoals ?? []).map((goal) => goal.toLowerCase());
  const mentions = (...words: string[]) => texts.some((text) => words.some((word) => text.includes(word)));
  if (mentions('muscle', 'size')) return 'bodybuilding';
  if (mentions('strength')) return 'strength';
  return mentions('fat', 'tone') ? 'muscleTone' : 'general';
}

/** The repetitions to begin with where neither a plan nor earlier workouts say any. */
export const progressionDefaultRepRange = (
  fitnessGoals: readonly string[] | null | undefined,
): [min: number, max: number] => (optimGoalFromFitnessGoals(fitnessGoals) === 'strength' ? [4, 6] : [8, 12]);
