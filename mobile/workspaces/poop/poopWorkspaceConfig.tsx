import { phrase } from '@corvanta/shared/src/localization/phrase';
import { DropsSettingsButton } from '#/features/drops/DropsSettingsButton';
import { DropsTab } from '#/features/drops/DropsTab';
import { ImportHeaderButton } from '#/features/drops/ImportHeaderButton';
import { PoopInsightsScreen } from '#/features/drops/PoopInsightsScreen';
import { PoopMapScreen } from '#/features/drops/PoopMapScreen';
import { PoopPaneHost } from '#/features/drops/PoopPaneHost';
import { closePoopPane } from '#/features/drops/poopPane';
import { ThroneTimerScreen } from '#/features/drops/ThroneTimerScreen';
import type { WorkspaceConfig } from '#/shell/workspace-shell/workspaceConfig';
import { WorkspaceCenterIcon } from '#/shell/workspaces/WorkspaceCenterIcon';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';

const meta = getWorkspaceMeta('poop');

export const poopWorkspaceConfig: WorkspaceConfig = {
  accent: meta.accent,
  centerIcon: (props) => <WorkspaceCenterIcon meta={meta} {...props} />,
  centerIndex: 0,
  defaultTab: 'drops',
  tabs: [
    { key: 'drops', label: phrase('Drops'), icon: 'water-outline', activeIcon: 'water' },
    { key: 'map', label: phrase('Map'), icon: 'map-outline', activeIcon: 'map' },
    { key: 'throne', label: phrase('Throne'), icon: 'hourglass-outline', activeIcon: 'hourglass' },
    { key: 'insights', label: phrase('Insights'), icon: 'stats-chart-outline', activeIcon: 'stats-chart' },
  ],
  screens: {
    drops: {
      title: phrase('Drops'),
      underHeader: true,
      headerRight: (
        <>
          <ImportHeaderButton accent={meta.accent} />
          <DropsSettingsButton />
        </>
      ),
      render: (accent) => <DropsTab accent={accent} />,
    },
    map: { title: phrase('Map'), render: (accent) => <PoopMapScreen accent={accent} /> },
    throne: {
      title: phrase('Throne'),
      underHeader: true,
      render: (accent) => <ThroneTimerScreen accent={accent} />,
    },
    insights: {
      title: phrase('Insights'),
      underHeader: true,
      render: (accent) => <PoopInsightsScreen accent={accent} />,
    },
  },
  renderDetail: () => <PoopPaneHost accent={meta.accent} />,
  onSelectTab: closePoopPane,
};
