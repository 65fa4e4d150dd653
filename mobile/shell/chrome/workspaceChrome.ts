import { createContext, use } from 'react';
import type { SharedValue } from 'react-native-reanimated';

/** The title bar over a screen's content. */
export interface WorkspaceChromeState {
  /** It floats over the content, which must start below it. */
  floating: boolean;
  headerHeight: number;
  /** Scrolling content writes its offset here, and the bar follows. */
  scrollY?: SharedValue<number>;
}

const WorkspaceChromeContext = createContext<WorkspaceChromeState | null>(null);

export const WorkspaceChromeProvider = WorkspaceChromeContext.Provider;
export const useWorkspaceChrome = () => use(WorkspaceChromeContext);

const DRAWN_IN = 6; // content may use the bar's own bottom margin

/** The top padding of content that scrolls under the bar. */
export function useUnderHeaderTopPad(extra = 14): number {
  const chrome = useWorkspaceChrome();
  return chrome?.floating ? chrome.headerHeight + extra - DRAWN_IN : extra;
}

export function writeChromeScrollY(scrollY: SharedValue<number> | undefined, offset: number) {
  'worklet';
  scrollY?.set(offset);
}
