import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { ComponentType, ReactNode } from 'react';
import type { IconName } from '#/components/type/Icon';
import type { GlyphProps } from '../glyphs/Glyph';

export interface TabIconLook {
  color: string;
  focused: boolean;
  accent: string;
}

export interface WorkspaceTab {
  key: string;
  label: Phrase;
  icon: IconName;
  activeIcon: IconName;
  /** Draws the icon instead of the two above. */
  renderIcon?: (look: TabIconLook) => ReactNode;
}

export interface WorkspaceScreen {
  title: Phrase;
  /** A short line beside the title. */
  greeting?: Phrase;
  /** The content scrolls under a floating header. It pads its top with `useUnderHeaderTopPad`. */
  underHeader?: boolean;
  /** The screen fills the pane and draws its own header. */
  fullBleed?: boolean;
  headerRight?: ReactNode;
  render: (accent: string) => ReactNode;
}

/** A workspace as its feature describes it. `WorkspaceShell` and `FeatureSections` run it. */
export interface WorkspaceConfig {
  accent: string;
  /** False for the chat itself, which needs no way to it. */
  inboxDoor?: boolean;
  /** Drawn on the centre button. */
  centerIcon: ComponentType<GlyphProps>;
  /** The position in `tabs` of the tab under the centre button. */
  centerIndex: number;
  defaultTab: string;
  tabs: readonly WorkspaceTab[];
  /** By tab key. Only a tab that has a screen can be selected. */
  screens: Readonly<Record<string, WorkspaceScreen>>;
  /** A pane beside the screens. It decides itself when it shows. */
  renderDetail?: () => ReactNode;
  /** That pane always shows something where there are two columns, so the first tab keeps to its own. */
  isDetailLasting?: boolean;
  /** Called first for every selection. Returning true means that the workspace has handled it. */
  onSelectTab?: (tab: string) => unknown;
  /** The same for a press on the tab that is already open. */
  onReselectTab?: (tab: string) => unknown;
}
