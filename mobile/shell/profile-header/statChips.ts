const SCREENS = {
  weight: 'WeightHistory',
  experience: 'GymExperience',
  goals: 'FitnessGoals',
  gender: 'TrainingProfile',
  age: 'NutritionGoals',
  height: 'NutritionGoals',
} as const;

/** The screen behind one of the figures in the profile's header. */
export const screenOfStatChip = (chip: string) =>
  Object.hasOwn(SCREENS, chip) ? SCREENS[chip as keyof typeof SCREENS] : undefined;
