import type { ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  cancelAnimation,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { PushupSetupGuide } from '#/features/training/pushup-counter/PushupSetupGuide';
import type { PushupTracking } from '#/features/training/pushup-counter/usePushupTracking';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { practiceRepsNeeded, type SetupProgress, type SetupStep, setupStep } from './setupProgress';
import { SetupIllustration } from './SetupIllustration';
import { StepBars } from './StepBars';

const TITLES: Record<SetupStep, Phrase> = {
  camera: phrase('Lay your phone on the floor'),
  place: phrase('Get your face above the phone'),
  lock: phrase('Hold still with straight arms'),
  rep: phrase('Do a push-up for practice'),
  set: phrase('You’re all set'),
};

interface SetupStageProps {
  game: ChallengeGame;
  tracking: PushupTracking;
  progress: SetupProgress;
}

/** Leads somebody from the phone on the floor to a push-up that the camera has seen. */
export function SetupStage({ game, tracking, progress }: SetupStageProps) {
  const { t } = useLocalization();
  const { status, phase, hint, practiceReps, travel } = tracking;
  const isRunning = status === 'running';
  const step = setupStep(progress, isRunning);
  const needed = practiceRepsNeeded(game);
  const isFollowed = step === 'rep' || step === 'set';
  const shown = useShownPushup(step === 'camera' || step === 'place');
  return (
    <View style={styles.stage}>
      <SetupIllustration progress={isFollowed ? travel : shown} width={190} />
      <Text variant="h4" color="#FFFFFF" align="center" accessibilityLiveRegion="polite">
        {step === 'rep' && needed > 1
          ? t('Practice push-ups: {done} of {needed}', { done: practiceReps, needed })
          : t(TITLES[step])}
      </Text>
      <StepBars progress={progress} running={isRunning} />
      {step !== 'set' && <PushupSetupGuide status={status} phase={phase} hint={hint} />}
    </View>
  );
}

/** Shows a push-up again and again, until the person does one. */
function useShownPushup(isOn: boolean) {
  const reducedMotion = useReducedMotion();
  const shown = useSharedValue(0);
  useEffect(() => {
    if (!isOn || reducedMotion) return undefined;
    const down = withTiming(1, { duration: 900 });
    shown.set(withRepeat(withSequence(down, withTiming(0, { duration: 900 })), -1));
    return () => {
      cancelAnimation(shown);
      shown.set(0);
    };
  }, [isOn, reducedMotion, shown]);
  return shown;
}

const styles = StyleSheet.create({
  stage: {
    gap: spacing.md,
    padding: spacing.lg,
    borderRadius: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
    alignItems: 'center',
  },
});
