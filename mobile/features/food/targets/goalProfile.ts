import { type GoalProfile, readGoalProfile } from '@corvanta/shared/src/food/nutrition-target/goalProfile';
import { changeUserSettings, getUserSetting } from '#/lib/session/userSettings';

/** What the signed-in person has told about their weight goal, on any device. */
export const getNutritionGoalProfile = (): GoalProfile =>
  readGoalProfile(getUserSetting('nutritionGoalProfile'));

/** Keeps the fields that are not given. */
export const setNutritionGoalProfile = (changes: GoalProfile) =>
  void changeUserSettings({ nutritionGoalProfile: { ...getNutritionGoalProfile(), ...changes } });
