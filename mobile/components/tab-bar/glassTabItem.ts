import type { ReactNode } from 'react';

export interface GlassTabItem {
  /** The tab's route name. */
  key: string;
  /** Already translated. */
  label: string;
  /** What screen readers say in the label's place. */
  accessibilityLabel?: string | undefined;
  testID?: string | undefined;
  /** Something runs behind the tab: a dot pulses on its glyph. */
  live?: boolean | undefined;
  renderIcon: (look: { color: string; focused: boolean; accent: string }) => ReactNode;
}

export interface GlassTabBarProps {
  /** In slot order. */
  items: readonly GlassTabItem[];
  activeKey: string;
  /** Also called for the active tab. Without it the bar is only a picture. */
  onSelect?: ((key: string) => void) | undefined;
}
