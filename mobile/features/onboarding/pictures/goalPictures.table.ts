import type { PicturesByMascot } from './PicturesByMascot';
import zivGoalBuildMuscle from './ziv/goal-build-muscle.webp';
import zivGoalGainStrength from './ziv/goal-gain-strength.webp';
import zivGoalLoseFat from './ziv/goal-lose-fat.webp';
import zivGoalGainWeight from './ziv/goal-gain-weight.webp';
import zivGoalImproveEndurance from './ziv/goal-improve-endurance.webp';
import zivGoalMaintainHealth from './ziv/goal-maintain-health.webp';
import zivGoalJustExploring from './ziv/goal-just-exploring.webp';
import pinkyGoalBuildMuscle from './pinky/goal-build-muscle.webp';
import pinkyGoalGainStrength from './pinky/goal-gain-strength.webp';
import pinkyGoalLoseFat from './pinky/goal-lose-fat.webp';
import pinkyGoalGainWeight from './pinky/goal-gain-weight.webp';
import pinkyGoalImproveEndurance from './pinky/goal-improve-endurance.webp';
import pinkyGoalMaintainHealth from './pinky/goal-maintain-health.webp';
import pinkyGoalJustExploring from './pinky/goal-just-exploring.webp';

/** By the goals' English texts. */
export const FITNESS_GOAL_ART: PicturesByMascot = {
  ziv: {
    'Build muscle': zivGoalBuildMuscle,
    'Gain strength': zivGoalGainStrength,
    'Lose fat': zivGoalLoseFat,
    'Gain weight': zivGoalGainWeight,
    'Improve endurance': zivGoalImproveEndurance,
    'Maintain health': zivGoalMaintainHealth,
    'Just exploring': zivGoalJustExploring,
  },
  pinky: {
    'Build muscle': pinkyGoalBuildMuscle,
    'Gain strength': pinkyGoalGainStrength,
    'Lose fat': pinkyGoalLoseFat,
    'Gain weight': pinkyGoalGainWeight,
    'Improve endurance': pinkyGoalImproveEndurance,
    'Maintain health': pinkyGoalMaintainHealth,
    'Just exploring': pinkyGoalJustExploring,
  },
};
