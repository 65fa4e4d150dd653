import { COACH_TABS } from '@corvanta/shared/src/coaching/coachingCopy';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { CoachClients } from '#/features/coaching/clients/CoachClients';
import { CoachClientsHeaderActions } from '#/features/coaching/clients/CoachClientsHeaderActions';
import { CoachLibrary } from '#/features/coaching/library/CoachLibrary';
import { CoachSetup } from '#/features/coaching/practice/CoachSetup';
import { CoachSquadsTab } from '#/features/coaching/squads/CoachSquadsTab';
import type { WorkspaceConfig } from '#/shell/workspace-shell/workspaceConfig';
import { WorkspaceCenterIcon } from '#/shell/workspaces/WorkspaceCenterIcon';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';

const meta = getWorkspaceMeta('coaches');

const ICONS = {
  clients: { icon: 'people-outline', activeIcon: 'people' },
  library: { icon: 'albums-outline', activeIcon: 'albums' },
  squads: { icon: 'chatbubbles-outline', activeIcon: 'chatbubbles' },
  setup: { icon: 'options-outline', activeIcon: 'options' },
} as const;

export const coachesConfig: WorkspaceConfig = {
  accent: meta.accent,
  centerIcon: (props) => <WorkspaceCenterIcon meta={meta} {...props} />,
  centerIndex: 0,
  defaultTab: 'clients',
  tabs: COACH_TABS.map((tab) => ({ ...tab, ...ICONS[tab.key] })),
  screens: {
    clients: {
      title: phrase('Clients'),
      underHeader: true,
      headerRight: <CoachClientsHeaderActions />,
      render: () => <CoachClients />,
    },
    library: { title: phrase('Library'), underHeader: true, render: () => <CoachLibrary /> },
    squads: { title: phrase('Squads'), underHeader: true, render: () => <CoachSquadsTab /> },
    setup: { title: phrase('Setup'), underHeader: true, render: () => <CoachSetup /> },
  },
};
