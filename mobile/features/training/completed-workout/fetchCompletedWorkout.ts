/** The code and the pictures of what follows a finish. */
export const fetchCompletedWorkout = () =>
  Promise.all([
    import('./CompletedWorkoutScreen'),
    import('../workout-post/WorkoutPostDetailsScreen'),
    import('#/components/comparison-pictures/comparisonPictures').then((pictures) =>
      pictures.fetchComparisonPictures(),
    ),
  ]);
