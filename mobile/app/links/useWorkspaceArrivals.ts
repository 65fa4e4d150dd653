import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { onLink } from '#/platform/links/links';
import { workspaceForMainRoute } from '#/shell/navigation/mainDestinations';
import type { RootStackParams } from '#/shell/navigation/rootStackParams';
import { openWorkspaceFromDeepLink } from '#/shell/requests/openWorkspace';
import { getFocusedWorkspaceKey } from '#/shell/requests/activeWorkspace';
import { getSuperNavWorkspaceKeys } from '#/shell/visibility/workspaceVisibility';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { takeOpeningLink } from './openingLink';
import { workspaceOfLink } from './workspaceOfLink';

/**
 * The main tabs are one pane among several, so whoever is sent to a tab must also be brought to that pane. Returns the
 * workspace that the app was opened for, if it was.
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
    // A workspace that shows the same as the tab may just have been asked for, and is the better place.
    if (getFocusedWorkspaceKey() !== workspaceForMainRoute(params.screen))
      openWorkspaceFromDeepLink('workout');
  }, [params]);
  return opened;
}

const readWorkspace = (link: string | null) =>
  link === null ? null : workspaceOfLink(link, getSuperNavWorkspaceKeys());
