/** The code of what follows a finish. */
export const fetchCompletedWorkout = () =>
  Promise.all([import('./CompletedWorkoutScreen'), import('../workout-post/WorkoutPostDetailsScreen')]);
