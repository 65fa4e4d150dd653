/** What one does for a time or a way. */
const ACTIVITY =
  /^(?:runs?|running|jogs?|jogging|bike|stationary bike|cycling|rides?|swims?|swimming|rowing|rowing machine|walks?|walking|treadmill|correr)$/i;
export const isActivity = (exerciseName: string): boolean => ACTIVITY.test(exerciseName);
/** "Easy running" and "a brisk walk" */
export const holdsActivity = (written: string): boolean => written.split(/\s+/).some(isActivity);
