import type { OptimSplit } from '@corvanta/shared/src/optim/types';
import type { FixedGymChoice } from '@corvanta/shared/src/optim/workoutWishes';

/** All exercises that a made workout can begin with, roughly. */
export const POOL_SIZE = 550;

/** How many of them are left for somebody with some experience: where they train, then what for. */
export const POOL: Readonly<Record<Exclude<FixedGymChoice, 'custom'>, Readonly<Record<OptimSplit, number>>>> =
  {
    gym: { fresh: 440, fullBody: 440, upper: 275, lower: 215, push: 170, pull: 175 },
    home: { fresh: 305, fullBody: 305, upper: 185, lower: 160, push: 115, pull: 120 },
    dumbbells: { fresh: 160, fullBody: 160, upper: 90, lower: 105, push: 65, pull: 65 },
    bodyweight: { fresh: 100, fullBody: 100, upper: 55, lower: 80, push: 45, pull: 40 },
  };
