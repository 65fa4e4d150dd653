import { useEffect } from 'react';
import type { BarText } from '#/platform/appearance/barText';
import { claimStatusBarText } from '#/platform/appearance/statusBar';
import { useScreenFocus } from '../docked/useScreenFocus';

/** How the phone writes its clock over this page, where the theme's way can't be read. Null leaves it to the theme. */
export function useStatusBarText(text: BarText | null) {
  const isInView = useScreenFocus();
  useEffect(() => (isInView && text ? claimStatusBarText(text) : undefined), [isInView, text]);
}
