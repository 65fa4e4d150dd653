import type {
  DiscoverContentItem,
  DiscoverSection,
} from '@corvanta/shared/src/training/discover/DiscoverFeed';
import { StyleSheet, View } from 'react-native';
import { HorizontalScroll } from '#/components/lists/HorizontalScroll';
import { TileGrid } from '#/components/lists/TileGrid';
import { Section } from '#/components/rows/Section';
import { useDuoContentWidth } from '#/components/two-pane/duoContexts';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DiscoverFeedCard } from './DiscoverFeedCard';

interface DiscoverSectionBlockProps {
  section: DiscoverSection;
  onItemPress: (item: DiscoverContentItem) => void;
  /** Opens the whole shelf, where it holds more than is shown. */
  onOpen?: ((section: DiscoverSection) => void) | undefined;
}

const RAIL_CARD = 156;
const WIDEST_HERO = 480;

/** A shelf of offers, laid out as its editors chose. */
export function DiscoverSectionBlock({ section, onItemPress, onOpen }: DiscoverSectionBlockProps) {
  const { t } = useLocalization();
  const title = section.title ?? '';
  return (
    <Section
      title={title}
      detail={section.subtitle ?? undefined}
      {...(onOpen && {
        action: t('See all'),
        actionLabel: t('See all of {shelf}', { shelf: title }),
        onAction: () => onOpen(section),
      })}
    >
      <SectionItems {...{ section, onItemPress }} />
    </Section>
  );
}

const keyOf = ({ contentType, contentId }: DiscoverContentItem) => `${contentType}-${contentId}`;

function SectionItems({
  section: { items, layout },
  onItemPress,
}: Omit<DiscoverSectionBlockProps, 'onOpen'>) {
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
  // The strip reaches to the screen's edges.
  rail: { marginHorizontal: -spacing.lg },
  list: { gap: spacing.md },
});
