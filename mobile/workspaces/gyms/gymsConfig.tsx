import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { IconName } from '#/components/type/Icon';
import type { GymContext } from '#/features/gyms/world/GymWorld';
import type { WorkspaceConfig } from '#/shell/workspace-shell/workspaceConfig';
import { WorkspaceCenterIcon } from '#/shell/workspaces/WorkspaceCenterIcon';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { GymMenuButton } from './GymMenuButton';
import { OwnerTab } from './OwnerTab';
import { type PaneTab, paneTabLabel } from './paneTabs';

const meta = getWorkspaceMeta('gyms');

const TABS: readonly { key: PaneTab; icon: IconName; activeIcon: IconName }[] = [
  { key: 'classes', icon: 'calendar-outline', activeIcon: 'calendar' },
  { key: 'floor', icon: 'pulse-outline', activeIcon: 'pulse' },
  { key: 'members', icon: 'people-outline', activeIcon: 'people' },
  { key: 'team', icon: 'id-card-outline', activeIcon: 'id-card' },
];

const START_TAB: PaneTab = 'floor';

/** The tabs of a gym, or one page for whoever has none. */
export function createGymsConfig(context: GymContext | undefined): WorkspaceConfig {
  const gym = context?.kind === 'gym' ? context.name : undefined;
  const tabs = TABS.filter(({ key }) => gym !== undefined || key === START_TAB);
  return {
    accent: meta.accent,
    centerIcon: (props) => <WorkspaceCenterIcon meta={meta} {...props} />,
    centerIndex: tabs.findIndex(({ key }) => key === START_TAB),
    defaultTab: START_TAB,
    tabs: tabs.map((tab) => ({ ...tab, label: gym === undefined ? phrase('Gyms') : paneTabLabel(tab.key) })),
    // A tab that was open stays when its gym has gone.
    screens: Object.fromEntries(
      TABS.map(({ key }) => [
        key,
        {
          title: gym === undefined ? phrase('Gyms') : paneTabLabel(key),
          ...(gym !== undefined && { greeting: gymName(gym) }),
          underHeader: true,
          headerRight: <GymMenuButton />,
          render: () => <OwnerTab tab={key} />,
        },
      ]),
    ),
  };
}

/** As it is in every language. */
export const gymName = (name: string): Phrase => phrase('{name}', { name });
