import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { ComponentType } from 'react';
import type { IconName } from '#/components/type/Icon';
import { DesignMenu } from './pages/DesignMenu';

interface MenuEntry {
  id: string;
  title: Phrase;
  subtitle: string;
  icon: IconName;
  Page: ComponentType;
}

/** The pages of the hidden menu, each with the tools of one area of the app. */
export const MENU_PAGES: readonly MenuEntry[] = [
  {
    id: 'design',
    title: phrase('Design'),
    subtitle: 'The gallery, and the labs that compare looks',
    icon: 'color-palette-outline',
    Page: DesignMenu,
  },
];
