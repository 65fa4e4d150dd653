import type { ReactNode } from 'react';
import { useUnderHeaderTopPad } from './workspaceChrome';

interface UnderChromeProps {
  bottom?: number;
  children: (paddings: { paddingTop: number; paddingBottom: number }) => ReactNode;
}

/** Gives its content the paddings that keep it clear of the title bar. */
export function UnderChrome({ bottom = 0, children }: UnderChromeProps) {
  return children({ paddingTop: useUnderHeaderTopPad(6), paddingBottom: bottom });
}
