import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { ComponentType } from 'react';
import type { GymSectionKey } from '#/features/gyms/world/gymSections';
import type { PaneTab } from './paneTabs';

export interface OwnerSectionProps {
  org: LiveOrg;
  /** Leads to the tab where that section is, or opens the gym's settings. */
  onOpenSection: (section: GymSectionKey) => void;
}

/**
 * The tabs of a real gym. Each draws its whole page, in a `WorkspaceScroll` or a `LongList`, and is created anew for
 * another gym. Whoever may not see a tab never gets to its page.
 */
export const OWNER_SECTION_BODIES: Readonly<Record<PaneTab, ComponentType<OwnerSectionProps> | null>> = {
  floor: null,
  classes: null,
  members: null,
  team: null,
};
