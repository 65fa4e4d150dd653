/** The code of what follows a finish. */
export const fetchCompletedWorkout = () => import('./CompletedWorkoutScreen');
