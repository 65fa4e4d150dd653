import { openGymSection } from '#/shell/requests/gymSection';
import { useIsWorkspaceEnabled } from '#/shell/visibility/workspaceVisibility';
import { gymPlaces } from '../squadPlaces';

/** Finds out how a squad's gym is opened. Null for whoever has no way in. */
export function useOpenGym() {
  const { isMember, openAsStaff } = gymPlaces.use();
  const hasGyms = useIsWorkspaceEnabled('gyms');
  return (orgId: string): (() => void) | null => {
    if (isMember?.(orgId)) return () => openGymSection(orgId);
    return hasGyms && openAsStaff ? () => openAsStaff(orgId) : null;
  };
}
