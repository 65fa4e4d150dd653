import { readableThemeColor } from '@corvanta/shared/src/utils/colour/contrast';
import { createContext, use } from 'react';
import { useThemeColors } from '#/components/theme/useMobileTheme';

export const PageAccentContext = createContext('#FFBF00');

/** The colour of the page's subject: `accent` fills, and `ink` is the same where it has to be read. */
export function usePageAccent() {
  const accent = use(PageAccentContext);
  const { background, card } = useThemeColors();
  return { accent, ink: readableThemeColor(accent, [background, card]) };
}
