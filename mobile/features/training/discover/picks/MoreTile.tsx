/*
 * Draws the tile that ends the picks grid and leads on to Discover. The grid hands it the same
 * width, progress and reduced flag as the picks, and an index that comes after theirs, so it
 * begins to rise last or together with the last of them.
 */
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { Card } from '#/components/kit/Card';
import { POSTER_RATIOS } from '#/components/poster/posterVariants';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { RevealedProps } from './PickCard';
import { useRevealStyle } from './useRevealStyle';

interface MoreTileProps extends RevealedProps {
  onPress: () => void;
}

/** The way from the picks to all that there is. */
export function MoreTile({ index, width, progress, reduced, onPress }: MoreTileProps) {
  const { t } = useLocalization();
  // With three picks the index is 3, so this tile begins to show at 0.42 of the pull. From index 4
  // on the begin stays at 0.5.
  const reveal = useRevealStyle(progress, index, reduced);
  const label = t('See everything in Discover');
  return (
    <Animated.View style={[{ width }, reveal]}>
      <Card
        padding="p-0"
        accessibilityLabel={label}
        onPress={onPress}
        style={[styles.tile, { aspectRatio: POSTER_RATIOS.compact }]}
      >
        <Icon name="compass-outline" size={30} color="primary" />
        <Text variant="label" align="center">
          {label}
        </Text>
      </Card>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', gap: spacing.sm, paddingHorizontal: spacing.md },
});
