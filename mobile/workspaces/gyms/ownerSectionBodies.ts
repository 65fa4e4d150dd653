import type { ComponentType } from 'react';
import { LiveClasses } from './classes/LiveClasses';
import { LiveFloor } from './floor/LiveFloor';
import { LiveMembers } from './members/LiveMembers';
import type { OwnerSectionProps } from './OwnerSectionProps';
import type { PaneTab } from './paneTabs';
import { LiveTeam } from './team/LiveTeam';

/**
 * The tabs of a real gym. Each draws its whole page, in a `WorkspaceScroll` or a `LongList`, and is created anew for
 * another gym. Whoever may not see a tab never gets to its page.
 */
export const OWNER_SECTION_BODIES: Readonly<Record<PaneTab, ComponentType<OwnerSectionProps>>> = {
  floor: LiveFloor,
  classes: LiveClasses,
  members: LiveMembers,
  team: LiveTeam,
};
