import { phrase } from '@corvanta/shared/src/localization/phrase';
import { ProfileTabIcon } from '#/shell/ProfileTabIcon';
import type { WorkspaceConfig } from '#/shell/workspace-shell/workspaceConfig';
import { WorkspaceCenterIcon } from '#/shell/workspaces/WorkspaceCenterIcon';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { GoalsHeaderActions } from './GoalsHeaderActions';
import { GoalsInsights } from '#/features/goals/goal-insights/GoalsInsights';
import { GoalsProgress } from '#/features/goals/progress/GoalsProgress';
import { GoalsShared } from '#/features/goals/shared-goals/GoalsShared';
import { GoalsToday } from '#/features/goals/today/GoalsToday';
import { profileScreen } from '#/features/people/profile/profileScreen';

const meta = getWorkspaceMeta('goals');

export const goalsWorkspaceConfig: WorkspaceConfig = {
  accent: meta.accent,
  centerIcon: (props) => <WorkspaceCenterIcon meta={meta} {...props} />,
  centerIndex: 2,
  defaultTab: 'today',
  tabs: [
    { key: 'progress', label: phrase('Progress'), icon: 'calendar-outline', activeIcon: 'calendar' },
    { key: 'shared', label: phrase('Shared'), icon: 'people-outline', activeIcon: 'people' },
    { key: 'today', label: phrase('Today'), icon: 'today-outline', activeIcon: 'today' },
    { key: 'insights', label: phrase('Insights'), icon: 'stats-chart-outline', activeIcon: 'stats-chart' },
    {
      key: 'profile',
      label: phrase('Profile'),
      icon: 'person-circle-outline',
      activeIcon: 'person-circle',
      renderIcon: (look) => <ProfileTabIcon {...look} />,
    },
  ],
  screens: {
    progress: {
      title: phrase('Progress'),
      underHeader: true,
      headerRight: <GoalsHeaderActions />,
      render: (accent) => <GoalsProgress accent={accent} />,
    },
    shared: {
      title: phrase('Your Shared Goals'),
      underHeader: true,
      render: (accent) => <GoalsShared accent={accent} />,
    },
    today: {
      title: phrase('Goals'),
      greeting: phrase('Keep climbing'),
      underHeader: true,
      headerRight: <GoalsHeaderActions />,
      render: (accent) => <GoalsToday accent={accent} />,
    },
    insights: {
      title: phrase('Insights'),
      underHeader: true,
      render: (accent) => <GoalsInsights accent={accent} />,
    },
    profile: profileScreen,
  },
};
