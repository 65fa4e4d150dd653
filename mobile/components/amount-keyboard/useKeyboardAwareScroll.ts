import { type RefObject, useCallback, useEffect, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, useWindowDimensions } from 'react-native';
import { dockRoom } from '#/components/docked/dockRoom';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useAmountKeyboard } from './useCorvantaKeyboard';

interface ScrollHandle {
  scrollTo: (to: { y: number; animated: boolean }) => void;
}

/** The field stays this far above the keyboard, so that the next row shows too. */
const CLEARANCE = 72;
const TOP_BAR = 64;
/** The field does not come closer to the top than this, so that the columns' names show too. */
const HEADER = 120;

/** Keeps the field that is typed into between the header and the keyboard. Pass `onScroll` to the scroll view. */
export function useKeyboardAwareScroll(
  scroll: RefObject<ScrollHandle | null>,
  { extraBottomInset = 0 }: { extraBottomInset?: number } = {},
) {
  const keyboard = useAmountKeyboard();
  const offset = useRef(0);
  const { height: windowHeight } = useWindowDimensions();
  const floating = useExternalStore(dockRoom.maximum);
  const bottomInset = extraBottomInset + floating;

  useEffect(() => {
    if (!keyboard) return;
    const show = () => {
      const covered = keyboard.height.getSnapshot();
      const inputId = keyboard.request.getSnapshot()?.inputId;
      if (covered === 0 || !inputId) return;
      keyboard.getField(inputId)?.measure((top, height) => {
        const below = top + height + CLEARANCE - (windowHeight - covered - bottomInset);
        // If there isn't enough room for the whole card, the field itself must show.
        const distance = below > 0 ? Math.min(below, top - TOP_BAR) : Math.min(0, top - HEADER);
        if (distance !== 0) scroll.current?.scrollTo({ y: offset.current + distance, animated: true });
      });
    };
    show();
    const stops = [keyboard.request.subscribe(show), keyboard.height.subscribe(show)];
    return () => stops.forEach((stop) => stop());
  }, [bottomInset, keyboard, scroll, windowHeight]);

  return {
    offset,
    onScroll: useCallback((event: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = event.nativeEvent.contentOffset.y;
    }, []),
  };
}
