import { useState } from 'react';
import { MenuSection } from '#/components/rows/MenuSection';
import { requestNavigationWelcomePreview } from '#/features/tours/guided-tours/navigationWelcome';
import { resetTourWorkflows } from '#/features/tours/guided-tours/tourRegistry';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { MenuLink } from '../MenuLink';

const TOURS = 'They show anew until the account tells again which ones its owner has seen.';

export function OnboardingMenu() {
  const navigation = useRootStackNavigation();
  const { isAuthenticated } = useAuth();
  const [tours, setTours] = useState(TOURS);
  const showToursAnew = async () => {
    const count = await resetTourWorkflows();
    setTours(`Done, ${count} ${count === 1 ? 'key' : 'keys'} removed. ${TOURS}`);
  };
  return (
    <MenuSection margin="mx-0">
      <MenuLink
        title="Showcase"
        subtitle="What new people could read, set in our display fonts"
        icon="book-outline"
        onPress={() => navigation.navigate('OnboardingShowcase')}
      />
      <MenuLink
        title="Falling tiles"
        subtitle="The workspaces, to throw about"
        icon="planet-outline"
        onPress={() => navigation.navigate('IntroPhysicsPlayground')}
      />
      <MenuLink
        staysHere
        title="Show all tours again"
        subtitle={tours}
        icon="refresh-outline"
        onPress={showToursAnew}
      />
      {isAuthenticated && (
        <MenuLink
          title="The tab bar’s tour"
          subtitle="Shows on the main tabs"
          icon="navigate-outline"
          onPress={() => {
            requestNavigationWelcomePreview();
            navigation.popToTop();
          }}
        />
      )}
    </MenuSection>
  );
}
