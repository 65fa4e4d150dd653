import { useEffect } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { pendingCoachLink } from './pendingCoachLink';
import { useIsFree } from './useIsFree';

/** Shows people the coach whose link they have opened, once nothing else has their attention. */
export function CoachLinksHost() {
  const navigation = useRootStackNavigation();
  const link = useExternalStore(pendingCoachLink);
  const isFree = useIsFree();
  useEffect(() => {
    if (!link) return;
    const { routes, index } = navigation.getState();
    // The page of an earlier link makes room for this one.
    if (routes[index]?.name === 'CoachInvitation') navigation.replace('CoachInvitation', link);
    else if (isFree) navigation.navigate('CoachInvitation', link);
  }, [isFree, link, navigation]);
  return null;
}
