import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { WORKSPACES } from '#/components/aurora/auroraPages';
import { ComingPart } from '#/components/lazy/ComingPart';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { useAuth } from '#/lib/session/useAuth';
import type { WelcomeActs } from '#/shell/navigation/rootStackParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { GUEST_OWNER, markWelcomeTourHandedOver } from '../../draft/guestProgress';
import { WelcomeIntro } from '../intro/WelcomeIntro';
import { createActNavigator } from './createActNavigator';
import { SwipedAct } from './SwipedAct';

const Acts = createActNavigator<WelcomeActs>();

/** The lights go on behind it. */
function Coming() {
  return <ComingPart style={{ backgroundColor: 'transparent' }} />;
}

// Fetched while the greeting is read.
const ChapterAct = createLazyPart(async () => (await import('./ChapterAct')).ChapterAct, Coming);
const WelcomePersonalize = createLazyPart(
  async () => (await import('./WelcomePersonalize')).WelcomePersonalize,
  Coming,
);
const SignInAct = createLazyPart(async () => (await import('./SignInAct')).SignInAct, Coming);
const FETCH_AFTER_MS = 1500;

type ActProps<Name extends keyof WelcomeActs = keyof WelcomeActs> = NativeStackScreenProps<WelcomeActs, Name>;

/** The greeting, the four chapters and the person's name. Whoever has an account signs in from anywhere. */
export function WelcomeFlowScreen({ isGuest }: { isGuest: boolean }) {
  const { authData } = useAuth();
  const root = useRootStackNavigation();
  useEffect(() => {
    const timer = setTimeout(() => {
      for (const act of [ChapterAct, SignInAct, WelcomePersonalize]) void act.fetchAhead();
    }, FETCH_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  const signIn = ({ navigation }: ActProps) => (isGuest ? () => navigation.navigate('Return') : null);
  const handOver = () => {
    markWelcomeTourHandedOver();
    root.navigate('Onboarding');
  };
  return (
    <Acts.Navigator>
      <Acts.Screen name="Greeting">
        {(act) => {
          const begin = () => act.navigation.navigate('work');
          return (
            <SwipedAct onNext={begin} onBack={() => {}}>
              <WelcomeIntro onBegin={begin} onSignIn={signIn(act)} />
            </SwipedAct>
          );
        }}
      </Acts.Screen>
      {WORKSPACES.map(({ key }, index) => (
        <Acts.Screen key={key} name={key}>
          {(act) => {
            const goOn = () => act.navigation.navigate(WORKSPACES[index + 1]?.key ?? 'You');
            return (
              <SwipedAct onNext={goOn} onBack={act.navigation.goBack}>
                <ChapterAct
                  index={index}
                  onNext={goOn}
                  onSkip={() => act.navigation.navigate('You')}
                  onSignIn={signIn(act)}
                />
              </SwipedAct>
            );
          }}
        </Acts.Screen>
      ))}
      <Acts.Screen name="You">
        {() => <WelcomePersonalize owner={authData?.userInfo.userId ?? GUEST_OWNER} onDone={handOver} />}
      </Acts.Screen>
      {isGuest && (
        <Acts.Screen name="Return">
          {({ navigation }) => <SignInAct onAdvance={() => {}} onBack={navigation.goBack} />}
        </Acts.Screen>
      )}
    </Acts.Navigator>
  );
}
