import type { DiscoverContentItem } from '@corvanta/shared/src/training/discover/DiscoverFeed';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { POSTER_RATIOS } from '#/components/poster/posterVariants';
import { spacing } from '#/components/type/tokens';
import { useDiscoverPickActions } from '../useDiscoverPickActions';
import { MoreTile } from './MoreTile';
import { PickCard } from './PickCard';

interface PicksGridProps {
  picks: readonly DiscoverContentItem[];
  /** Of the whole grid. */
  width: number;
  progress: Readonly<SharedValue<number>>;
  reduced: boolean;
}

const WIDEST_CARD = 200;
/** The line below a card and the gap above it. */
const REASON_HEIGHT = 22;

function cardsOf(width: number) {
  const columns = Math.max(2, Math.ceil((width + spacing.md) / (WIDEST_CARD + spacing.md)));
  return { columns, cardWidth: (width - (columns - 1) * spacing.md) / columns };
}

/** How tall the grid is with so many picks and the way to more. */
export function picksGridHeight(width: number, pickCount: number) {
  const { columns, cardWidth } = cardsOf(width);
  const rows = Math.ceil((pickCount + 1) / columns);
  return rows * (cardWidth / POSTER_RATIOS.compact + REASON_HEIGHT + spacing.md);
}

/** What was picked for the person, and the way to the rest. */
export function PicksGrid({ picks, width, ...reveal }: PicksGridProps) {
  const { openItem, openDiscover } = useDiscoverPickActions();
  const card = { ...reveal, width: cardsOf(width).cardWidth };
  return (
    <View style={styles.grid}>
      {picks.map((item, index) => (
        <PickCard key={item.contentId} {...card} {...{ item, index }} onOpen={openItem} />
      ))}
      <MoreTile {...card} index={picks.length} onPress={openDiscover} />
    </View>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md } });
