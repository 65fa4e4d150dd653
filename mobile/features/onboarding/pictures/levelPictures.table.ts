import type { PicturesByMascot } from './PicturesByMascot';
import zivLevelBeginner from './ziv/level-beginner.webp';
import zivLevelIntermediate from './ziv/level-intermediate.webp';
import zivLevelAdvanced from './ziv/level-advanced.webp';
import pinkyLevelBeginner from './pinky/level-beginner.webp';
import pinkyLevelIntermediate from './pinky/level-intermediate.webp';
import pinkyLevelAdvanced from './pinky/level-advanced.webp';

/** By the levels of experience. */
export const LEVEL_ART: PicturesByMascot = {
  ziv: {
    Beginner: zivLevelBeginner,
    Intermediate: zivLevelIntermediate,
    Advanced: zivLevelAdvanced,
  },
  pinky: {
    Beginner: pinkyLevelBeginner,
    Intermediate: pinkyLevelIntermediate,
    Advanced: pinkyLevelAdvanced,
  },
};
