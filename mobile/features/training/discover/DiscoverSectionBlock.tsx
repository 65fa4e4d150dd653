import type { DiscoverContentItem, DiscoverSection } from '@corvanta/shared/src/discover/DiscoverFeed';
import { StyleSheet, View } from 'react-native';
import { HorizontalScroll } from '#/components/lists/HorizontalScroll';
import { TileGrid } from '#/components/lists/TileGrid';
import { useDuoContentWidth } from '#/components/two-pane/duoContexts';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DiscoverFeedCard } from './DiscoverFeedCard';

interface DiscoverSectionBlockProps {
  section: DiscoverSection;
  onItemPress: (item: DiscoverContentItem) => void;
}

const RAIL_CARD = 156;
const WIDEST_HERO = 480;

/** A shelf of offers, laid out as its editors chose. */
export function DiscoverSectionBlock({ section, onItemPress }: DiscoverSectionBlockProps) {
  return (
    <View style={styles.section}>
      <View>
        <Text variant="h3">{section.title}</Text>
        {section.subtitle ? <Text color="textSecondary">{section.subtitle}</Text> : null}
      </View>
      <SectionItems {...{ section, onItemPress }} />
    </View>
  );
}

const keyOf = ({ contentType, contentId }: DiscoverContentItem) => `${contentType}-${contentId}`;

function SectionItems({ section: { items, layout }, onItemPress }: DiscoverSectionBlockProps) {
  const width = useDuoContentWidth();
  const heroWidth = Math.min(WIDEST_HERO, width - 2 * spacing.lg);
  switch (layout) {
    case 'HeroBanner':
    case 'HorizontalScroll': {
      const isHero = layout === 'HeroBanner';
      const itemWidth = isHero ? heroWidth : RAIL_CARD;
      return (
        <View style={styles.rail}>
          <HorizontalScroll
            data={items}
            keyExtractor={keyOf}
            itemWidth={itemWidth}
            paging={isHero}
            showDots={isHero}
            renderItem={({ item }) => (
              <View style={{ width: itemWidth }}>
                <DiscoverFeedCard {...{ item, onItemPress }} variant={isHero ? 'hero' : 'rail'} />
              </View>
            )}
          />
        </View>
      );
    }
    case 'VerticalList':
      return (
        <View style={styles.list}>
          {items.map((item) => (
            <DiscoverFeedCard key={keyOf(item)} {...{ item, onItemPress }} variant="list" />
          ))}
        </View>
      );
    case 'Grid2Col':
    case null:
    case undefined:
      return (
        <TileGrid leastWidth={RAIL_CARD}>
          {items.map((item) => (
            <DiscoverFeedCard key={keyOf(item)} {...{ item, onItemPress }} variant="grid" />
          ))}
        </TileGrid>
      );
  }
}

const styles = StyleSheet.create({
  section: { gap: spacing.md },
  // The strip reaches to the screen's edges.
  rail: { marginHorizontal: -spacing.lg },
  list: { gap: spacing.md },
});
