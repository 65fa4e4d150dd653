/** The microphone would be in the way here, or something else listens. */
export const MIC_HIDDEN_ROUTES: ReadonlySet<string> = new Set([
  'SignIn',
  'Welcome',
  'Onboarding',
  'WelcomeOnboarding',
  'Login',
  'Signup',
  'EmailVerification',
  'SmsLogin',
  'ForgotPassword',
  'ResetPassword',
  'RecordActivity',
  'StartDanceSession',
  'StartActivitySession',
  'StartSwimSession',
  'FollowRoute',
  'IntervalWorkout',
  'PushupCounter',
  'PushupChallenge',
  'BreathWork',
  'NutritionBarcodeScanner',
  'NutritionPhotoScan',
  'NutritionPantryScan',
  'KeytagScanner',
  'BodyScanCapture',
  'CorvantaWordsGame',
  'WorkoutDice',
  'ActivityReplay',
  'CreateVavi',
  'CompletedWorkout',
  'NutritionOnboardingDemo',
]);

interface MicSurroundings {
  root: string | null;
  /** A workspace fills the screen with its content. */
  immersive: boolean;
  /** The call fills the screen. */
  callUp: boolean;
  inboxOpen: boolean;
  customKeyboardOpen: boolean;
  sessionActive: boolean;
}

export function micVisible(around: MicSurroundings): boolean {
  const { root, immersive, callUp, inboxOpen, customKeyboardOpen, sessionActive } = around;
  if (root === null || MIC_HIDDEN_ROUTES.has(root) || immersive || callUp) return false;
  return sessionActive || (!inboxOpen && !customKeyboardOpen);
}
