import { use, useLayoutEffect } from 'react';
import { useThemeColors } from '../theme/useMobileTheme';
import { DuoBackgroundContext } from './duoContexts';

/** Has the theme's background painted behind the columns and the rail. Draws nothing itself. */
export function DuoBackground() {
  const { background } = useThemeColors();
  const setBackground = use(DuoBackgroundContext);
  useLayoutEffect(() => setBackground(background), [background, setBackground]);
  return null;
}
