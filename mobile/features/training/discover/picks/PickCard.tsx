/*
 * Shows one picked item as a feed card that takes part in the grid's reveal, with the reason for
 * it in one line below. The props that steer the reveal are shared with the tile that ends the
 * grid, and a press hands the whole item to the given action.
 */
import type { DiscoverContentItem } from '@corvanta/shared/src/training/discover/DiscoverFeed';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { Text } from '#/components/type/Text';
import { DiscoverFeedCard } from '../DiscoverFeedCard';
import { useRevealStyle } from './useRevealStyle';

export interface RevealedProps {
  /**
   * Place in the grid from 0. It sets how late the card begins to show.
   */
  index: number;
  width: number;
  /**
   * Read from 0 to 1. As a shared value it moves the card without a new render.
   */
  progress: Readonly<SharedValue<number>>;
  reduced: boolean;
}

interface PickCardProps extends RevealedProps {
  item: DiscoverContentItem;
  onOpen: (item: DiscoverContentItem) => void;
}

/** Something picked for the person, and why. */
export function PickCard({ item, index, width, progress, reduced, onOpen }: PickCardProps) {
  const reveal = useRevealStyle(progress, index, reduced);
  return (
    <Animated.View style={[styles.pick, { width }, reveal]}>
      <DiscoverFeedCard item={item} variant="grid" onItemPress={onOpen} />
      {item.reasonText ? (
        <Text variant="caption" color="textSecondary" numberOfLines={1}>
          {item.reasonText}
        </Text>
      ) : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ pick: { gap: 6 } });
