import type { DiscoverContentItem } from '@corvanta/shared/src/training/discover/DiscoverFeed';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { HorizontalScroll } from '#/components/lists/HorizontalScroll';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DiscoverFeedCard } from '#/features/training/discover/DiscoverFeedCard';

interface ProgramShelfProps {
  title?: string | null | undefined;
  items: readonly DiscoverContentItem[];
  onItemPress: (item: DiscoverContentItem) => void;
}

const NARROWEST = 210;
const WIDEST = 320;
/** Height by width. */
const PROPORTION = 1.25;

const useCardWidth = () =>
  Math.round(Math.min(WIDEST, Math.max(NARROWEST, useWindowDimensions().width * 0.62)));

/** Programs side by side, with what they have in common above. */
export function ProgramShelf({ title, items, onItemPress }: ProgramShelfProps) {
  const width = useCardWidth();
  return (
    <View style={styles.shelf}>
      {title ? (
        <Text variant="h3" numberOfLines={1}>
          {title}
        </Text>
      ) : null}
      <View style={styles.strip}>
        <HorizontalScroll
          virtualized
          initialNumToRender={3}
          maxToRenderPerBatch={3}
          windowSize={5}
          data={items}
          itemWidth={width}
          keyExtractor={({ contentType, contentId }) => `${contentType}-${contentId}`}
          renderItem={({ item }) => (
            <View style={{ width, gap: spacing.sm }}>
              <DiscoverFeedCard item={item} variant="rail" onItemPress={onItemPress} />
              {item.reasonText && (
                <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
                  {item.reasonText}
                </Text>
              )}
            </View>
          )}
        />
      </View>
    </View>
  );
}

export function ProgramShelfSkeleton() {
  const width = useCardWidth();
  const { radii } = useThemeShape();
  return (
    <View style={[styles.shelf, styles.wide]}>
      <Bone width={150} height={22} borderRadius={6} />
      <View style={styles.skeleton}>
        {[0, 120, 240].map((delay) => (
          <Bone
            key={delay}
            width={width}
            height={width * PROPORTION}
            borderRadius={radii.lg}
            delay={delay}
            style={styles.bone}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  shelf: { gap: spacing.md },
  wide: { alignSelf: 'stretch' },
  // It reaches to the screen's edges.
  strip: { marginHorizontal: -spacing.lg },
  skeleton: { flexDirection: 'row', gap: spacing.md, overflow: 'hidden' },
  bone: { flexShrink: 0 },
});
