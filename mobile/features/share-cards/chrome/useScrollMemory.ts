import { useCallback, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

const offsets = new Map<string, number>();

interface Scroller {
  scrollTo?: (place: { x?: number; y: number; animated: boolean }) => void;
  scrollToOffset?: (place: { offset: number; animated: boolean }) => void;
}

/** Brings a list back to where it was left, whenever it is drawn anew. */
export function useScrollMemory(listKey: string) {
  const list = useRef<Scroller | null>(null);
  const isDue = useRef(false);
  const ref = useCallback((element: Scroller | null) => {
    list.current = element;
    if (element) isDue.current = true;
  }, []);
  const onScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      void offsets.set(listKey, nativeEvent.contentOffset.y),
    [listKey],
  );
  const onContentSizeChange = useCallback(() => {
    if (!isDue.current) return;
    isDue.current = false;
    const offset = offsets.get(listKey) ?? 0;
    if (offset <= 0) return;
    if (list.current?.scrollTo) list.current.scrollTo({ y: offset, animated: false });
    else list.current?.scrollToOffset?.({ offset, animated: false });
  }, [listKey]);
  return { ref, onScroll, onContentSizeChange };
}

export const clearScrollMemory = (listKey: string): void => void offsets.delete(listKey);
