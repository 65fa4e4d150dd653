import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { GymSectionKey } from '#/features/gyms/world/gymSections';

export interface OwnerSectionProps {
  org: LiveOrg;
  /** Leads to the tab where that section is, or opens the gym's settings. */
  onOpenSection: (section: GymSectionKey) => void;
}
