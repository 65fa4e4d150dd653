import type { OptimSplit } from '@corvanta/shared/src/optim/types';
import type { FixedGymChoice } from '@corvanta/shared/src/optim/workoutWishes';

/** All exercises that a made workout can begin with, roughly. */
export const POOL_SIZE = 550;

/** How many of them are left for somebody with some experience: where they train, then what for. */
export const POOL: Readonly<Record<Exclude<FixedGymChoice, 'custom'>, Readonly<Record<OptimSplit, number>>>> =
  {
    gym: { fresh: 500, fullBody: 500, upper: 310, lower: 250, push: 180, pull: 180 },
    home: { fresh: 340, fullBody: 340, upper: 210, lower: 185, push: 120, pull: 125 },
    dumbbells: { fresh: 190, fullBody: 190, upper: 105, lower: 120, push: 75, pull: 65 },
    bodyweight: { fresh: 115, fullBody: 115, upper: 60, lower: 85, push: 50, pull: 40 },
  };
