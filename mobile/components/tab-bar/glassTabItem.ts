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
  /** Called for the active tab too. A bar without it is a picture of one. */
  onSelect?: ((key: string) => void) | undefined;
}
