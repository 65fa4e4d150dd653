import { useEffect, useState } from 'react';
import { useGlobalCorvantaKeyboardVisible } from '#/components/keyboard/globalKeyboard';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { haptics } from '#/lib/haptics/haptics';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { anyWorkspaceImmersive } from '#/shell/requests/immersive';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { NAV_ZONE_EXTRA } from './pagerMotion';
import { useHudProminence } from './useHudProminence';
import { useInitialIndex } from './useInitialIndex';
import { usePagerGestures } from './usePagerGestures';
import { usePagerMotion } from './usePagerMotion';
import { useQuickSwitch } from './useQuickSwitch';
import { useReconciler } from './useReconciler';
import { useSwitchRequests } from './useSwitchRequests';
import { useWarmWindow } from './useWarmWindow';

interface PagerOptions {
  keys: readonly WorkspaceKey[];
  width: number;
  /** The workspace that the app was opened for. */
  openedFor: WorkspaceKey | null;
}

const WIDEST_SLOT = 76;

/** Everything that moves the pager: swipes, the quick switch, requests and a changed list of workspaces. */
export function usePager({ keys, width, openedFor }: PagerOptions) {
  const count = keys.length;
  const navZoneHeight = useTabBarPadding(0) + NAV_ZONE_EXTRA;
  const isImmersive = useExternalStore(anyWorkspaceImmersive);
  const isKeyboardOpen = useGlobalCorvantaKeyboardVisible(); // the keyboard covers the area where swipes begin
  const isTurning = useIsTurning(width);
  const { setIndex, jumpTo, ...focus } = useInitialIndex(keys, openedFor);
  const { index, focusedKey } = focus;
  const { warmWindow, ...warmth } = useWarmWindow();
  const motion = usePagerMotion(focus, count);
  const hud = useHudProminence();

  const travelTo = (target: number) => {
    if (target === motion.pointedAt.get()) return;
    jumpTo(target);
    motion.arrive(target);
    hud.fadeHud();
  };
  useSwitchRequests({ keys, focusedKey, travelTo });
  useReconciler({
    offset: motion.offset,
    index,
    focusedKey,
    isMoving: () => motion.gestureLive.get() || warmWindow.getSnapshot().isSwiping,
  });

  const slotWidth = Math.min(WIDEST_SLOT, Math.floor((width - 40) / count));
  const quick = useQuickSwitch({ count, index, slotWidth, onPick: travelTo });
  const { composedGesture } = usePagerGestures({
    ...motion,
    ...hud,
    width,
    count,
    navZoneHeight,
    isEnabled: !isImmersive && !isKeyboardOpen && !quick.isOpen && !isTurning,
    quick,
    onCross: haptics.selection,
    setIndex,
    beginInteraction: warmWindow.begin,
    endInteraction: warmWindow.end,
  });
  return { ...focus, ...warmth, warmWindow, motion, hud, quick, slotWidth, composedGesture, isImmersive };
}

/** True while the width changes. The system may not report the finger's end then, so the swipe is ended here. */
function useIsTurning(width: number): boolean {
  const [settledWidth, setSettledWidth] = useState(width);
  useEffect(() => {
    const settling = setTimeout(setSettledWidth, 0, width);
    return () => clearTimeout(settling);
  }, [width]);
  return width !== settledWidth;
}
