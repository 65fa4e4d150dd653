import { phrase } from '@corvanta/shared/src/localization/phrase';
import { profileScreen } from '#/features/people/profile/profileScreen';
import { LetterTileIcon } from '#/shell/glyphs/LetterTileIcon';
import { ProfileTabIcon } from '#/shell/ProfileTabIcon';
import type { WorkspaceConfig } from '#/shell/workspace-shell/workspaceConfig';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { GamesTab } from './list/GamesTab';
import { StatsTab } from './stats/StatsTab';

export const corvantaWordsWorkspaceConfig: WorkspaceConfig = {
  accent: getWorkspaceMeta('corvantawords').accent,
  centerIcon: LetterTileIcon,
  centerIndex: 1,
  defaultTab: 'games',
  tabs: [
    { key: 'stats', label: phrase('Stats'), icon: 'stats-chart-outline', activeIcon: 'stats-chart' },
    { key: 'games', label: phrase('Games'), icon: 'grid-outline', activeIcon: 'grid' },
    {
      key: 'profile',
      label: phrase('Profile'),
      icon: 'person-circle-outline',
      activeIcon: 'person-circle',
      renderIcon: (look) => <ProfileTabIcon {...look} />,
    },
  ],
  screens: {
    stats: { title: phrase('Stats'), underHeader: true, render: (accent) => <StatsTab accent={accent} /> },
    games: {
      title: phrase('CorvantaWords'),
      greeting: phrase('Your games'),
      underHeader: true,
      render: (accent) => <GamesTab accent={accent} />,
    },
    profile: profileScreen,
  },
};
