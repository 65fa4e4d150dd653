import type { OptimSplit } from '@corvanta/shared/src/training/optim/types';
import type { FixedGymChoice } from '@corvanta/shared/src/training/optim/workoutWishes';

/** All exercises that a made workout can begin with, roughly. */
export const POOL_SIZE = 550;

/** How many of them are left for somebody with some experience: where they train, then what for. */
export const POOL: Readonly<Record<Exclude<FixedGymChoice, 'custom'>, Readonly<Record<OptimSplit, number>>>> =
  {
    gym: { fresh: 420, fullBody: 420, upper: 275, lower: 200, push: 165, pull: 175 },
    home: { fresh: 280, fullBody: 280, upper: 180, lower: 145, push: 110, pull: 120 },
    dumbbells: { fresh: 150, fullBody: 150, upper: 90, lower: 95, push: 65, pull: 65 },
    bodyweight: { fresh: 90, fullBody: 90, upper: 55, lower: 70, push: 45, pull: 40 },
  };
