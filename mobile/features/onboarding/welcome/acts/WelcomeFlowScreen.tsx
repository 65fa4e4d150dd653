import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { WORKSPACES } from '#/components/aurora/auroraPages';
import { useAuth } from '#/lib/session/useAuth';
import type { WelcomeActs } from '#/shell/navigation/rootStackParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { GUEST_OWNER, markWelcomeTourHandedOver } from '../../draft/guestProgress';
import { WelcomeIntro } from '../intro/WelcomeIntro';
import { ChapterAct } from './ChapterAct';
import { createActNavigator } from './createActNavigator';
import { SignInAct } from './SignInAct';
import { WelcomePersonalize } from './WelcomePersonalize';

const Acts = createActNavigator<WelcomeActs>();

type ActProps<Name extends keyof WelcomeActs = keyof WelcomeActs> = NativeStackScreenProps<WelcomeActs, Name>;

/** The greeting, the four chapters and the person's name. Whoever has an account signs in from anywhere. */
export function WelcomeFlowScreen({ isGuest }: { isGuest: boolean }) {
  const { authData } = useAuth();
  const root = useRootStackNavigation();
  const signIn = ({ navigation }: ActProps) => (isGuest ? () => navigation.navigate('Return') : null);
  const handOver = () => {
    markWelcomeTourHandedOver();
    root.navigate('Onboarding');
  };
  return (
    <Acts.Navigator>
      <Acts.Screen name="Greeting">
        {(act) => <WelcomeIntro onBegin={() => act.navigation.navigate('work')} onSignIn={signIn(act)} />}
      </Acts.Screen>
      {WORKSPACES.map(({ key }, index) => (
        <Acts.Screen key={key} name={key}>
          {(act) => (
            <ChapterAct
              index={index}
              onNext={() => act.navigation.navigate(WORKSPACES[index + 1]?.key ?? 'You')}
              onSkip={() => act.navigation.navigate('You')}
              onSignIn={signIn(act)}
            />
          )}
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
