import type { OptimSplit } from '@corvanta/shared/src/optim/types';
import type { FixedGymChoice } from '@corvanta/shared/src/optim/workoutWishes';

/** All exercises that a made workout can begin with, roughly. */
export const POOL_SIZE = 550;

/** How many of them are left for somebody with some experience: where they train, then what for. */
export const POOL: Readonly<Record<Exclude<FixedGymChoice, 'custom'>, Readonly<Record<OptimSplit, number>>>> =
  {
    gym: { fresh: 480, fullBody: 475, upper: 300, lower: 225, push: 175, pull: 175 },
    home: { fresh: 335, fullBody: 335, upper: 200, lower: 165, push: 120, pull: 125 },
    dumbbells: { fresh: 185, fullBody: 185, upper: 105, lower: 110, push: 70, pull: 65 },
    bodyweight: { fresh: 115, fullBody: 115, upper: 60, lower: 80, push: 50, pull: 40 },
  };
