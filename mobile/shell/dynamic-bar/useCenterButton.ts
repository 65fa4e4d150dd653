import { useEffect, useRef, useState } from 'react';
import type { MenuItem } from '#/components/menu/SheetMenu';
import { haptics } from '#/lib/haptics/haptics';
import { CHAT_DOUBLE_TAP_MS, isChatSheetOpen, toggleChatWorkspace } from '../requests/chatToggle';
import { centerPress, NO_PRESSES } from './centerPress';

export interface CenterButtonOptions {
  isCenterActive: boolean;
  selectCenter: () => void;
  /** A locked bar changes no tabs; a double press still toggles the chat. */
  isLocked?: boolean | undefined;
  /** The menu that a press opens while the centre tab is open. */
  getCenterMenu?: (() => readonly MenuItem[]) | undefined;
  /**
   * What a press does while the centre tab is open and there is no menu. It waits until the press can't be the first
   * of two.
   */
  centerAction?: (() => void) | undefined;
}

/** The centre button of a workspace's bar: one press opens the workspace, two open the chat. */
export function useCenterButton({
  isCenterActive,
  selectCenter,
  isLocked = false,
  getCenterMenu,
  centerAction,
}: CenterButtonOptions) {
  const memory = useRef(NO_PRESSES);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [menu, setMenu] = useState<readonly MenuItem[]>([]);
  useEffect(() => () => clearTimeout(timer.current), []);

  const onPress = () => {
    const items = isCenterActive && !isLocked ? (getCenterMenu?.() ?? []) : [];
    const result = centerPress(memory.current, Date.now(), {
      isChatOpen: isChatSheetOpen(),
      isLocked,
      isCenterActive,
      hasMenu: items.length > 0,
      hasDeferredAction: centerAction !== undefined,
    });
    memory.current = result.memory;
    switch (result.press) {
      case 'nothing':
        return;
      case 'toggleChat':
        clearTimeout(timer.current);
        haptics.medium();
        toggleChatWorkspace();
        return;
      case 'openMenu':
        haptics.medium();
        setMenu(items);
        return;
      case 'selectCenter':
        haptics.selection();
        selectCenter();
        return;
      case 'reselectCenter':
        selectCenter();
        return;
      case 'deferAction':
        clearTimeout(timer.current);
        timer.current = setTimeout(() => {
          memory.current = { ...memory.current, lastTapAt: null };
          centerAction?.();
        }, CHAT_DOUBLE_TAP_MS);
    }
  };
  return { onPress, menu, closeMenu: () => setMenu([]) };
}
