import { type ComponentRef, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, ViewInstance } from 'react-native';

const MARGIN = 16;

/**
 * Brings into sight what has opened in a page, or its beginning where it is taller than the window. `frame` is the view
 * that the page scrolls in.
 */
export function useShowWithin() {
  const frame = useRef<ViewInstance>(null);
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const offset = useRef(0);
  const show = (opened: ViewInstance) =>
    opened.measureInWindow((_x, top, _width, height) =>
      frame.current?.measureInWindow((_frameX, frameTop, _frameWidth, frameHeight) => {
        const toTop = top - MARGIN - frameTop;
        const toBottom = top + height + MARGIN - (frameTop + frameHeight);
        const way = toTop < 0 ? toTop : Math.min(toTop, Math.max(0, toBottom));
        if (way !== 0) scroll.current?.scrollTo({ y: Math.max(0, offset.current + way) });
      }),
    );
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  };
  return { frame, show, scrollProps: { ref: scroll, onScroll, scrollEventThrottle: 16 } };
}
