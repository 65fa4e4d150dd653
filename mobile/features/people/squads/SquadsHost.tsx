import { useEffect } from 'react';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { ComingSquadsSection } from '../feed/ComingSquads';
import { feedPlaces, type FeedSquadsProps } from '../feed/feedPlaces';
import { getPendingSquadJoin } from './data/pendingSquadJoin';

const Squads = createLazyPart<FeedSquadsProps>(
  async () => (await import('./SquadsSection')).SquadsSection,
  ComingSquadsSection,
);
const SquadActions = createLazyPart(async () => (await import('./SquadActions')).SquadActions);

/** Puts the squads at the head of the feed, and shows whoever has just signed in the one they were invited to. */
export function SquadsHost() {
  const navigation = useRootStackNavigation();
  useEffect(() => feedPlaces.fill({ Squads, SquadActions }), []);
  useEffect(() => {
    void getPendingSquadJoin().then((shareCode) => {
      if (shareCode) navigation.navigate('SharedSquad', { shareCode });
    });
  }, [navigation]);
  return null;
}
