import { useEffect } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

interface LocalPresence {
  focus?: (cellKey: string) => () => void;
  type?: (cellKey: string, text: string) => void;
}

/** Where partners of a live session see what is typed. Filled by that feature. */
export const localPresence = createSlot<LocalPresence>({});

/** Shows partners that this cell is typed into, and gives how to tell them the text. */
export function usePublishLocalPresence(cellKey: string | undefined, isFocused: boolean) {
  useEffect(
    () => (cellKey && isFocused ? localPresence.get().focus?.(cellKey) : undefined),
    [cellKey, isFocused],
  );
  return (text: string) => {
    if (cellKey) localPresence.get().type?.(cellKey, text);
  };
}
