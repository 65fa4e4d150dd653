import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { ComponentType } from 'react';

export type OwnerSection = 'floor' | 'classes' | 'members' | 'payments' | 'team' | 'settings';

export interface OwnerSectionProps {
  org: LiveOrg;
  onOpenSection: (section: OwnerSection) => void;
}

/** What the pages of a real gym show. Each is created anew for another gym. */
export const OWNER_SECTION_BODIES: Record<OwnerSection, ComponentType<OwnerSectionProps> | null> = {
  floor: null,
  classes: null,
  members: null,
  payments: null,
  team: null,
  settings: null,
};
