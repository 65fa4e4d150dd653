import type { OptimSplit } from '@corvanta/shared/src/optim/types';
import type { FixedGymChoice } from '@corvanta/shared/src/optim/workoutWishes';

/** All exercises that a made workout can begin with, roughly. */
export const POOL_SIZE = 550;

/** How many of them are left for somebody with some experience: where they train, then what for. */
export const POOL: Readonly<Record<Exclude<FixedGymChoice, 'custom'>, Readonly<Record<OptimSplit, number>>>> =
  {
    gym: { fresh: 481, fullBody: 475, upper: 300, lower: 226, push: 175, pull: 177 },
    home: { fresh: 335, fullBody: 333, upper: 202, lower: 166, push: 118, pull: 123 },
    dumbbells: { fresh: 185, fullBody: 184, upper: 104, lower: 109, push: 70, pull: 65 },
    bodyweight: { fresh: 113, fullBody: 113, upper: 59, lower: 82, push: 48, pull: 41 },
  };
