import { type ComponentRef, useRef, useState } from 'react';
import type Animated from 'react-native-reanimated';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { sectionAt } from './sectionAt';

interface SectionScrollOptions {
  /** What covers the top of the page. */
  headerHeight: number;
}

/** Follows which section of a page is being read, and jumps to another. */
export function useSectionScroll({ headerHeight }: SectionScrollOptions) {
  const scroll = useRef<ComponentRef<typeof Animated.ScrollView>>(null);
  const scrollY = useSharedValue(0);
  const tops = useSharedValue<Record<string, number>>({});
  const reading = useSharedValue('');
  const [current, setCurrent] = useState('');

  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollY.set(contentOffset.y);
    const read = sectionAt(tops.value, contentOffset.y + headerHeight + READING_LINE);
    if (read === reading.value) return;
    reading.set(read);
    scheduleOnRN(setCurrent, read);
  });

  return {
    scroll,
    scrollY,
    onScroll,
    /** The section in view; empty above the first. */
    current,
    setTop: (id: string, top: number) => tops.set({ ...tops.get(), [id]: top }),
    jumpTo: (id: string) =>
      scroll.current?.scrollTo({ y: Math.max(0, (tops.get()[id] ?? 0) - headerHeight), animated: true }),
    toTop: () => scroll.current?.scrollTo({ y: 0, animated: true }),
  };
}

const READING_LINE = 24;
