import { useEffect } from 'react';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { useIsFree } from '#/features/activity/recording/useIsFree';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { ComingSquadsSection } from '../feed/ComingSquads';
import { feedPlaces, type FeedSquadsProps } from '../feed/feedPlaces';
import { getPendingSquadJoin, onPendingSquadJoin } from './data/pendingSquadJoin';

const Squads = createLazyPart<FeedSquadsProps>(
  async () => (await import('./SquadsSection')).SquadsSection,
  ComingSquadsSection,
);
const SquadActions = createLazyPart(async () => (await import('./SquadActions')).SquadActions);

/** Puts the squads at the head of the feed, and shows people the one they were invited to, once they are free. */
export function SquadsHost() {
  const navigation = useRootStackNavigation();
  useEffect(() => feedPlaces.fill({ Squads, SquadActions }), []);
  const isFree = useIsFree();
  useEffect(() => {
    if (!isFree) return undefined;
    const show = () =>
      void getPendingSquadJoin().then((shareCode) => {
        if (shareCode) navigation.navigate('SharedSquad', { shareCode });
      });
    show();
    return onPendingSquadJoin(show);
  }, [isFree, navigation]);
  return null;
}
