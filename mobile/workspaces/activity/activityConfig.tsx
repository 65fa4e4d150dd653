import { phrase } from '@corvanta/shared/src/localization/phrase';
import { HistorySection } from '#/features/activity/activity-history/HistorySection';
import { ActivityToday } from '#/features/activity/launcher/ActivityToday';
import { ActivityRoutes } from '#/features/activity/routes/ActivityRoutes';
import type { WorkspaceConfig } from '#/shell/workspace-shell/workspaceConfig';
import { WorkspaceCenterIcon } from '#/shell/workspaces/WorkspaceCenterIcon';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';

const meta = getWorkspaceMeta('activity');

export const activityConfig: WorkspaceConfig = {
  accent: meta.accent,
  centerIcon: (props) => <WorkspaceCenterIcon meta={meta} {...props} />,
  centerIndex: 1,
  defaultTab: 'start',
  tabs: [
    { key: 'history', label: phrase('History'), icon: 'time-outline', activeIcon: 'time' },
    { key: 'start', label: phrase('Start'), icon: 'walk-outline', activeIcon: 'walk' },
    { key: 'routes', label: phrase('Routes'), icon: 'map-outline', activeIcon: 'map' },
  ],
  screens: {
    history: { title: phrase('History'), underHeader: true, render: () => <HistorySection /> },
    start: { title: phrase('Activity'), underHeader: true, render: () => <ActivityToday /> },
    routes: { title: phrase('Routes'), underHeader: true, render: () => <ActivityRoutes /> },
  },
};
