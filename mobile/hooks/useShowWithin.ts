import { type ComponentRef, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, ViewInstance } from 'react-native';

const MARGIN = 16;

/** Brings into sight what has opened near the end of a page. `frame` is the view that the page scrolls in. */
export function useShowWithin() {
  const frame = useRef<ViewInstance>(null);
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const offset = useRef(0);
  const show = (opened: ViewInstance) =>
    opened.measureInWindow((_x, top, _width, height) =>
      frame.current?.measureInWindow((_frameX, frameTop, _frameWidth, frameHeight) => {
        const hidden = top + height + MARGIN - (frameTop + frameHeight);
        if (hidden > 0) scroll.current?.scrollTo({ y: offset.current + hidden });
      }),
    );
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  };
  return { frame, show, scrollProps: { ref: scroll, onScroll, scrollEventThrottle: 16 } };
}
