import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef } from 'react';

/** For a list of answers: another question begins at the top. */
export function useTopOfList<Item>(question: unknown): RefObject<FlashListRef<Item> | null> {
  const list = useRef<FlashListRef<Item>>(null);
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [question]);
  return list;
}
