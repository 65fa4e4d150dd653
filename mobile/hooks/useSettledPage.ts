import { useCallback, useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useLatest } from './useLatest';

const SETTLED_MS = 120;
/** How far beside a page a scroll may come to rest, as a share of the page. */
const SLACK = 0.02;

/** For `onScroll` of pages side by side: tells the page on which it came to rest. Browsers don't say when a fling ends. */
export function useSettledPage(width: number, onSettled: (page: number) => void) {
  const settled = useLatest(onSettled);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      clearTimeout(timer.current);
      if (!(width > 0)) return;
      const place = nativeEvent.contentOffset.x / width;
      const page = Math.round(place);
      if (Math.abs(place - page) > SLACK) return;
      timer.current = setTimeout(() => settled.current(page), SETTLED_MS);
    },
    [settled, width],
  );
}
