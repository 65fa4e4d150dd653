import { CHAT_DOUBLE_TAP_MS } from '../requests/chatToggle';

/** While the chat sheet closes, another press isn't meant for what lies below it. */
const IGNORED_AFTER_CLOSING_MS = 350;

export interface CenterPressMemory {
  lastTapAt: number | null;
  ignoreUntil: number;
}

export const NO_PRESSES: CenterPressMemory = { lastTapAt: null, ignoreUntil: 0 };

interface BarState {
  isChatOpen: boolean;
  isLocked: boolean;
  isCenterActive: boolean;
  hasMenu: boolean;
  hasDeferredAction: boolean;
}

export type CenterPress =
  | 'nothing'
  | 'toggleChat'
  | 'selectCenter'
  | 'reselectCenter'
  | 'openMenu'
  | 'deferAction';

/**
 * What a press on a workspace bar's centre button means. `now` is the current time for every press: the events' own
 * timestamps count from different clocks for touches and for keyboards.
 */
export function centerPress(
  { lastTapAt, ignoreUntil }: CenterPressMemory,
  now: number,
  bar: BarState,
): { press: CenterPress; memory: CenterPressMemory } {
  if (now < ignoreUntil) return { press: 'nothing', memory: { lastTapAt, ignoreUntil } };
  if (bar.isChatOpen) {
    return {
      press: 'toggleChat',
      memory: { lastTapAt: null, ignoreUntil: now + IGNORED_AFTER_CLOSING_MS },
    };
  }
  if (lastTapAt !== null && now - lastTapAt < CHAT_DOUBLE_TAP_MS) {
    return { press: 'toggleChat', memory: { lastTapAt: null, ignoreUntil } };
  }
  return { press: singlePress(bar), memory: { lastTapAt: now, ignoreUntil } };
}

function singlePress(bar: BarState): CenterPress {
  if (bar.isLocked) return 'nothing';
  if (!bar.isCenterActive) return 'selectCenter';
  if (bar.hasMenu) return 'openMenu';
  return bar.hasDeferredAction ? 'deferAction' : 'reselectCenter';
}
