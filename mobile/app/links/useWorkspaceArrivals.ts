import { getFocusedRouteNameFromRoute, type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { onLink } from '#/platform/links/links';
import { workspaceForMainRoute } from '#/shell/navigation/mainDestinations';
import type { RootStackParams } from '#/shell/navigation/rootStackParams';
import { type RootStackNavigation, useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { openWorkspaceFromDeepLink } from '#/shell/requests/openWorkspace';
import { getFocusedWorkspaceKey } from '#/shell/requests/activeWorkspace';
import { getSuperNavWorkspaceKeys } from '#/shell/visibility/workspaceVisibility';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { takeOpeningLink } from './openingLink';
import { workspaceOfLink } from './workspaceOfLink';

/**
 * Brings the main tabs' pane to the front when something navigates to a tab, because they are one pane among
 * several. Returns the workspace that the app was opened for, if any.
 */
export function useWorkspaceArrivals(): WorkspaceKey | null {
  const [opened] = useState(() => readWorkspace(takeOpeningLink()));
  useEffect(
    () =>
      onLink((link) => {
        const workspace = readWorkspace(link);
        if (workspace) openWorkspaceFromDeepLink(workspace);
      }),
    [],
  );

  const { params } = useRoute<RouteProp<RootStackParams, 'MainTabs'>>();
  useEffect(() => {
    if (!params?.screen) return;
    // Another workspace may show the same as this tab. If it was asked for, it stays in front.
    if (getFocusedWorkspaceKey() !== workspaceForMainRoute(params.screen))
      openWorkspaceFromDeepLink('workout');
  }, [params]);
  useTabsFromHistory();
  return opened;
}

/** The browser's back button also moves among the tabs while another pane covers them. */
function useTabsFromHistory() {
  const navigation = useRootStackNavigation();
  useEffect(() => {
    let last = readTabs(navigation.getState());
    return navigation.addListener('state', ({ data }) => {
      const before = last;
      last = readTabs(data.state);
      const hasMoved = before.open && last.open && before.open !== last.open;
      const wasSent = last.params !== undefined && last.params !== before.params;
      if (hasMoved && !wasSent && getFocusedWorkspaceKey() !== 'workout')
        openWorkspaceFromDeepLink('workout');
    });
  }, [navigation]);
}

function readTabs({ routes }: ReturnType<RootStackNavigation['getState']>) {
  const tabs = routes.find(({ name }) => name === 'MainTabs');
  return { open: tabs && getFocusedRouteNameFromRoute(tabs), params: tabs?.params };
}

const readWorkspace = (link: string | null) =>
  link === null ? null : workspaceOfLink(link, getSuperNavWorkspaceKeys());
