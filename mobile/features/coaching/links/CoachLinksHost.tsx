import { useEffect } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import type { CoachLink } from './parseCoachLink';
import { isSameCoachLink, pendingCoachLink } from './pendingCoachLink';
import { useIsFree } from '#/features/activity/recording/useIsFree';

/** Shows people the coach whose link they have opened, once nothing else has their attention. */
export function CoachLinksHost() {
  const navigation = useRootStackNavigation();
  const link = useExternalStore(pendingCoachLink);
  const isFree = useIsFree();
  useEffect(() => {
    if (!link) return;
    // There is none before the first screen is drawn.
    const state = navigation.getState() as ReturnType<typeof navigation.getState> | undefined;
    const shown = state?.routes[state.index];
    if (shown?.name === 'CoachInvitation') {
      // The page of an earlier link makes room for this one.
      if (!isSameCoachLink(shown.params as CoachLink, link)) navigation.replace('CoachInvitation', link);
    } else if (isFree) navigation.navigate('CoachInvitation', link);
  }, [isFree, link, navigation]);
  return null;
}
