import { useCallback, useMemo } from 'react';
import { GymsDemoProvider } from '#/features/gyms/world/GymsDemoProvider';
import { useActiveContext } from '#/features/gyms/world/gymsStore';
import { useLiveGyms } from '#/features/gyms/world/useLiveGyms';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { WorkspaceShell } from '#/shell/workspace-shell/WorkspaceShell';
import type { PaneProps } from '#/shell/workspaces/panes';
import { createGymsConfig } from './gymsConfig';
import { LiveGymsFrame } from './LiveGymsFrame';

/** Where owners and staff run their gyms. */
export const renderGymsWorkspace = (props: PaneProps) => <GymsPane {...props} />;

function GymsPane(props: PaneProps) {
  const navigation = useRootStackNavigation();
  const live = useLiveGyms(true);
  const openHub = useCallback(() => navigation.navigate('FeatureHub', { feature: 'gyms' }), [navigation]);
  return (
    <GymsDemoProvider live={live.world}>
      <LiveGymsFrame live={live} onLookAround={openHub}>
        <GymsPaneShell {...props} />
      </LiveGymsFrame>
    </GymsDemoProvider>
  );
}

function GymsPaneShell(props: PaneProps) {
  const context = useActiveContext();
  const config = useMemo(() => createGymsConfig(context), [context]);
  return <WorkspaceShell config={config} workspaceKey="gyms" {...props} />;
}
