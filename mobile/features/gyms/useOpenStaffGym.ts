import { useCallback } from 'react';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { openWorkspaceFromDeepLink } from '#/shell/requests/openWorkspace';
import { useIsWorkspaceEnabled } from '#/shell/visibility/workspaceVisibility';
import { requestStaffGym } from './staffGymRequests';

/** Opens a gym where its staff runs it: in the person's own pane, or else on a screen. */
export function useOpenStaffGym() {
  const navigation = useRootStackNavigation();
  const hasPane = useIsWorkspaceEnabled('gyms');
  return useCallback(
    (orgId: string) => {
      requestStaffGym(orgId);
      if (hasPane) openWorkspaceFromDeepLink('gyms');
      else navigation.navigate('FeatureHub', { feature: 'gyms' });
    },
    [hasPane, navigation],
  );
}
