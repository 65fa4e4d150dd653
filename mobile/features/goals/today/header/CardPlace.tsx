import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { CARDS, type CardName, cardHeights, rememberHeight } from './cardHeights';

interface CardPlaceProps {
  card: CardName;
  isToday: boolean;
  isLoading: boolean;
  /** Stands there while it loads. */
  skeleton: ReactNode;
  children: ReactNode;
}

/** Keeps a card's place while it loads, so that nothing below it moves. What wasn't there last time gets none. */
export function CardPlace({ card, isToday, isLoading, skeleton, children }: CardPlaceProps) {
  const height = useExternalStore(cardHeights)[card];
  const isEmpty = !isLoading && !children;
  useEffect(() => {
    if (isToday && isEmpty) rememberHeight(card, 0);
  }, [card, isEmpty, isToday]);
  if (isLoading) return height === 0 ? null : <View style={height ? { height } : null}>{skeleton}</View>;
  if (isEmpty) return null;
  return (
    <View onLayout={({ nativeEvent }) => isToday && rememberHeight(card, nativeEvent.layout.height)}>
      {children}
    </View>
  );
}

/** All places while the cards themselves are fetched. */
export function CardPlaces() {
  const known = useExternalStore(cardHeights);
  return CARDS.map((card) => {
    const height = known[card];
    return height ? <Bone key={card} height={height} borderRadius={16} /> : null;
  });
}
