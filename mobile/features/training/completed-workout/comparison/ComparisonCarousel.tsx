import { type ComponentRef, type ReactElement, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { getComparisonCardWidth, getComparisonSnapIndex } from './carouselPlaces';
import { type CompletionTheme, getCompletionTheme } from './completionThemes';

interface ComparisonCard {
  key: string;
  themeIndex: number;
}

interface ComparisonCarouselProps<Card extends ComparisonCard> {
  cards: readonly Card[];
  initialIndex: number;
  height: number;
  onThemeChange: (theme: CompletionTheme) => void;
  /** `isActive` is the one card in view. */
  renderCard: (card: Card, place: { cardWidth: number; isActive: boolean }) => ReactElement;
}

const GAP = spacing.md;
/** Browsers snap by these styles and phones by `snapToInterval`; each ignores the other's. */
const SNAP: object = { scrollSnapType: 'x mandatory' };
const SNAP_POINT: object = { scrollSnapAlign: 'center' };
/** More than this many cards away nothing is drawn. */
const NEAR = 2;

/** Cards side by side, the one in view in the middle. */
export function ComparisonCarousel<Card extends ComparisonCard>({
  cards,
  initialIndex,
  height,
  onThemeChange,
  renderCard,
}: ComparisonCarouselProps<Card>) {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  const [width, setWidth] = useState(0);
  const [current, setCurrent] = useState(initialIndex);
  const cardWidth = getComparisonCardWidth(width);
  const interval = cardWidth + GAP;
  const follow = (offset: number) => {
    const index = getComparisonSnapIndex(offset, interval, cards.length);
    if (index !== null) setCurrent(index);
  };
  const theme = getCompletionTheme(cards[current]?.themeIndex ?? 0);
  useEffect(() => onThemeChange(theme), [onThemeChange, theme]);
  return (
    <View style={{ height }} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && (
        <ScrollView
          ref={strip}
          horizontal
          showsHorizontalScrollIndicator={false}
          decelerationRate="fast"
          snapToInterval={interval}
          scrollEventThrottle={32}
          onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
          onContentSizeChange={() => strip.current?.scrollTo({ x: current * interval, animated: false })}
          style={SNAP}
          contentContainerStyle={[styles.cards, { paddingHorizontal: (width - cardWidth) / 2 }]}
        >
          {cards.map((card, index) => (
            <View key={card.key} style={[{ width: cardWidth, height }, SNAP_POINT]}>
              {Math.abs(index - current) <= NEAR &&
                renderCard(card, { cardWidth, isActive: index === current })}
            </View>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ cards: { gap: GAP } });
