import { liftXpForWorkout } from './liftXp.ts';
import { stepXp } from './stepXp.ts';

interface Lift {
  /** The day on which it was lifted. */
  day: string;
  volumeKg: number;
}

/** All points for days of steps and for workouts, which are given in their order. Each day earns only so much. */
export function earnedXp(stepsOfDays: readonly number[], lifts: readonly Lift[]): number {
  let earned = stepsOfDays.reduce((sum, steps) => sum + stepXp(steps), 0);
  for (const day of Map.groupBy(lifts, (lift) => lift.day).values()) {
    const volumes = day.map(({ volumeKg }) => volumeKg);
    for (const [index, volume] of volumes.entries())
      earned += liftXpForWorkout(volume, volumes.slice(0, index));
  }
  return earned;
}
