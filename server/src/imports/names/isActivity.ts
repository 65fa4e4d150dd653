/** What one does for a time or a way. */
const ACTIVITY =
  /^(?:run|running|jog|jogging|bike|stationary bike|cycling|ride|swim|swimming|rowing|rowing machine|walk|walking|treadmill|correr)$/i;
export const isActivity = (exerciseName: string): boolean => ACTIVITY.test(exerciseName);
