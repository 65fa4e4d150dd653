import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { secureJson } from '#/lib/stores/secureJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** The cards of today in their order. */
const CARDS = ['next', 'program', 'night', 'food', 'steps', 'vitals'] as const;
type CardName = (typeof CARDS)[number];

/** How high each card was when it last stood there, and 0 for those that didn't. */
const heights = createPersistedExternalStore<Readonly<Partial<Record<CardName, number>>>>({
  initialValue: { next: 150, program: 0, steps: 0, vitals: 0 },
  sanitize: (stored) =>
    Object.fromEntries(Object.entries(toRecord(stored)).filter(([, height]) => Number(height) >= 0)),
  ...secureJson('cv-today-card-heights'),
});

function remember(card: CardName, measured: number) {
  const height = Math.round(measured);
  if (heights.getSnapshot()[card] !== height) heights.update((known) => ({ ...known, [card]: height }));
}

interface CardPlaceProps {
  card: CardName;
  isToday: boolean;
  isLoading: boolean;
  /** Stands there while it loads. */
  bones: ReactNode;
  children: ReactNode;
}

/** Keeps a card's place while it loads, so that nothing below it moves. What wasn't there last time gets none. */
export function CardPlace({ card, isToday, isLoading, bones, children }: CardPlaceProps) {
  const height = useExternalStore(heights)[card];
  const isEmpty = !isLoading && !children;
  useEffect(() => {
    if (isToday && isEmpty) remember(card, 0);
  }, [card, isEmpty, isToday]);
  if (isLoading) return height === 0 ? null : <View style={height ? { height } : null}>{bones}</View>;
  if (isEmpty) return null;
  return (
    <View onLayout={({ nativeEvent }) => isToday && remember(card, nativeEvent.layout.height)}>
      {children}
    </View>
  );
}

/** All places while the cards themselves are fetched. */
export function CardPlaces() {
  const known = useExternalStore(heights);
  return CARDS.map((card) => {
    const height = known[card];
    return height ? <Bone key={card} height={height} borderRadius={16} /> : null;
  });
}
