import type { ComponentType } from 'react';
import type { IconName } from '#/components/type/Icon';

export interface SectionContent {
  title: string;
  body?: string;
  icon?: IconName;
  /** What only this page draws. */
  Drawing?: ComponentType;
  facts?: readonly { icon: IconName; title: string; line: string }[];
  quote?: string;
  /** What holds with a limit, in small letters. */
  note?: string;
}

export interface PageContent {
  title: string;
  lead: string;
  accent: string;
  /** Says what the page is about before a word is read. */
  Hero: ComponentType;
  heroHeight?: number;
  /** What the hero stands on, in place of the page's own ground with a breath of its accent. */
  heroGround?: string;
  /** Lies behind the whole page. */
  Backdrop?: ComponentType;
  sections: readonly SectionContent[];
  closing: { title: string; body: string; action: string };
}
