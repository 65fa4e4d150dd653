import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { AuroraSkinProvider } from '#/components/aurora/auroraSkin';
import { useLatest } from '#/hooks/useLatest';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { markWelcomeTourHandedOver } from '../draft/guestProgress';
import { OnboardingMotionProvider } from '../kit/onboardingMotion';
import { createOnboardingAnswers } from './createOnboardingAnswers';
import { OnboardingFlow } from './OnboardingFlow';

/** Gets to know a new person, one question after another, with or without an account. */
export function OnboardingScreen() {
  const account = useAuth().authData?.userInfo ?? null;
  const [answers] = useState(createOnboardingAnswers);
  const progress = useExternalStore(answers);
  // Whoever signs in with a finished account is taken to the app, and gets no answers of a guest.
  const isFinished = account?.onboardingStatus === 'Completed';
  const hasLeft = useAccountChanges(answers.open, answers.takeAccount);
  return (
    <GestureHandlerRootView>
      <AuroraSkinProvider>
        <OnboardingMotionProvider>
          {progress && !hasLeft && !isFinished && (
            <OnboardingFlow progress={progress} answers={answers} account={account} />
          )}
        </OnboardingMotionProvider>
      </AuroraSkinProvider>
    </GestureHandlerRootView>
  );
}

type Account = NonNullable<ReturnType<typeof useAuth>['authData']>['userInfo'];

/** Tells who is there at the beginning, and who gets an account later. Whoever signs out takes their answers along. */
function useAccountChanges(
  onOpen: (account: Account | null) => Promise<void>,
  onAccount: (account: Account) => Promise<void>,
) {
  const account = useAuth().authData?.userInfo ?? null;
  const navigation = useNavigation<{ reset: (state: { routes: { name: string }[] }) => void }>();
  const latest = useLatest({ account, onOpen, onAccount });
  const userId = account?.userId ?? null;
  const [firstId] = useState(userId);
  const [hadAccount, setHadAccount] = useState(userId !== null);
  if (userId !== null && !hadAccount) setHadAccount(true);
  const hasLeft = hadAccount && userId === null;

  useEffect(() => {
    markWelcomeTourHandedOver();
    void latest.current.onOpen(latest.current.account);
  }, [latest]);
  useEffect(() => {
    const { account: owner } = latest.current;
    if (owner && userId !== firstId && owner.onboardingStatus !== 'Completed')
      void latest.current.onAccount(owner);
  }, [firstId, latest, userId]);
  useEffect(() => {
    if (hasLeft) navigation.reset({ routes: [{ name: 'SignIn' }] });
  }, [hasLeft, navigation]);
  return hasLeft;
}
