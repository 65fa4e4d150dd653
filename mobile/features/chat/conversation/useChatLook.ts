import { readableThemeColor } from '@corvanta/shared/src/utils/colour/contrast';
import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';

export const CHAT_ACCENT = getWorkspaceMeta('chat').accent;

interface ChatLook {
  mine: string;
  theirs: string;
  /** The accent as text and small signs that read on both. */
  ink: string;
}

/** For each theme once: every message asks, and what reads takes a while to find. */
const looks = new WeakMap<object, ChatLook>();

/** The chat's colours: the person's own messages carry a breath of its accent. */
export function useChatLook(): ChatLook {
  const { colors, isDark } = useMobileTheme();
  const known = looks.get(colors);
  if (known) return known;
  const mine = mixHex(colors.card, CHAT_ACCENT, isDark ? 0.28 : 0.2);
  const theirs = isDark ? colors.surface : colors.card;
  const look = { mine, theirs, ink: readableThemeColor(CHAT_ACCENT, [mine, theirs, colors.background]) };
  looks.set(colors, look);
  return look;
}
