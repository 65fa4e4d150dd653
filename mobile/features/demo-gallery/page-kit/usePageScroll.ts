import { createContext, use } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import { type SharedValue, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

/** What a page's pieces know of its scrolling, without being drawn anew for it. */
export interface PageScroll {
  scrollY: SharedValue<number>;
  /** The window's height until the page is laid out. */
  viewportHeight: SharedValue<number>;
  /** 0 until then. */
  contentHeight: SharedValue<number>;
  /** Where each section begins, by its title. */
  tops: SharedValue<Record<string, number>>;
}

export const PageScrollContext = createContext<PageScroll | null>(null);

export function usePageOfSection(): PageScroll {
  const page = use(PageScrollContext);
  if (!page) throw new Error('A section needs a <ValuePage> above it.');
  return page;
}

/** Follows how far a page is scrolled. `scrollProps` go to its scroll view. */
export function usePageScroll() {
  const { height } = useWindowDimensions();
  const scrollY = useSharedValue(0);
  const viewportHeight = useSharedValue(height);
  const contentHeight = useSharedValue(0);
  const tops = useSharedValue<Record<string, number>>({});
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y));
  return {
    page: { scrollY, viewportHeight, contentHeight, tops },
    scrollProps: {
      onScroll,
      scrollEventThrottle: 16,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => viewportHeight.set(nativeEvent.layout.height),
      onContentSizeChange: (_width: number, contentSize: number) => contentHeight.set(contentSize),
    },
  };
}
