import { useEffect, useState } from 'react';
import { useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { useLatest } from '#/hooks/useLatest';
import { haptics } from '#/lib/haptics/haptics';
import { onBackButton } from '#/platform/back-button/backButton';
import { HUD_SHOW_MS, QUICK_SELECT_SPRING } from './pagerMotion';

interface QuickSwitchOptions {
  count: number;
  index: number;
  slotWidth: number;
  onPick: (index: number) => void;
}

/**
 * The row of all workspaces. A held finger slides over it and lets go on one; a press on the dots leaves it open, so that a
 * mouse, a keyboard or a screen reader can pick.
 */
export function useQuickSwitch({ count, index, slotWidth, onPick }: QuickSwitchOptions) {
  const [isOpen, setOpen] = useState(false);
  const prominence = useSharedValue(0);
  const anchor = useSharedValue(0);
  const selected = useSharedValue(index);
  const mark = useSharedValue(index);

  const close = () => {
    setOpen(false);
    prominence.set(withTiming(0, { duration: HUD_SHOW_MS }));
  };
  const latestClose = useLatest(close);
  useEffect(() => {
    if (!isOpen) return;
    return onBackButton(() => {
      latestClose.current();
      return true;
    });
  }, [isOpen, latestClose]);
  return {
    isOpen,
    prominence,
    selected,
    mark,
    begin: (x: number) => {
      'worklet';
      anchor.set(x);
      selected.set(index);
      mark.set(index);
      prominence.set(withTiming(1, { duration: HUD_SHOW_MS }));
    },
    /** True when the finger has come over another workspace. */
    slideTo: (x: number) => {
      'worklet';
      const steps = Math.round((x - anchor.get()) / slotWidth);
      const next = Math.min(count - 1, Math.max(0, index + steps));
      if (next === selected.get()) return false;
      selected.set(next);
      mark.set(withSpring(next, QUICK_SELECT_SPRING));
      return true;
    },
    end: () => {
      'worklet';
      prominence.set(withTiming(0, { duration: HUD_SHOW_MS }));
    },
    onOpen: () => haptics.medium(),
    onHover: () => haptics.selection(),
    onRelease: (picked: number | null) => {
      if (picked !== null) onPick(picked);
    },
    open: () => {
      selected.set(index);
      mark.set(index);
      prominence.set(withTiming(1, { duration: HUD_SHOW_MS }));
      setOpen(true);
    },
    pick: (picked: number) => {
      close();
      onPick(picked);
    },
    close,
  };
}

export type QuickSwitch = ReturnType<typeof useQuickSwitch>;
