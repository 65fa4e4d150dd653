import { OWNER_SECTION_BODIES } from './ownerSectionBodies';
import type { OwnerSectionProps } from './OwnerSectionProps';
import type { PaneTab } from './paneTabs';

/** A tab of a real gym. */
export function LiveSection({ tab, ...props }: OwnerSectionProps & { tab: PaneTab }) {
  const Body = OWNER_SECTION_BODIES[tab];
  return <Body {...props} />;
}
