import type { ValueSetTable } from './valueSet.ts';

export const accountValues = {
  userInfoMeasurementSystemEnum: ['metric', 'imperial'],
  userInfoDarkThemeEnum: ['dark', 'oled'],
  userInfoThemeModeEnum: ['light', 'dark', 'system'],
  userInfoColorThemeEnum: ['gold', 'teal', 'blue', 'purple', 'coral', 'green', 'pink'],
  currentUserPatchRequestMeasurementSystemEnum: ['metric', 'imperial'],
  onboardingStatusEnum: ['NotStarted', 'EmailVerification', 'ProfileSetup', 'Tutorial', 'Completed'],
  userGenderEnum: ['Male', 'Female', 'MTF', 'FTM', 'Potato'],
  verifyOTPMutationRequestTypeEnum: ['signup', 'invite', 'magiclink', 'recovery', 'email_change', 'email'],
  validateOTPMutationRequestTypeEnum: ['signup', 'invite', 'magiclink', 'recovery', 'email_change', 'email'],
} satisfies ValueSetTable;
