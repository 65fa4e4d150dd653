import { friendlyDayLabel } from '@corvanta/shared/src/goals/goalTexts';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { useMemo } from 'react';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { selectGoalDay, useSelectedGoalDay } from '#/features/goals/goal-records/selectedDay';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FeatureSections } from '#/shell/workspace-shell/FeatureSections';
import type { WorkspaceConfig } from '#/shell/workspace-shell/workspaceConfig';
import { goalsWorkspaceConfig } from './goalsConfig';
import { GoalsHeaderActions } from './GoalsHeaderActions';
import { useGymTabs } from './useGymTabs';
import { GoalsToday } from '#/features/goals/today/GoalsToday';
import { TodayHeader } from '#/features/goals/today/TodayHeader';

const config: WorkspaceConfig = {
  ...goalsWorkspaceConfig,
  screens: {
    ...goalsWorkspaceConfig.screens,
    today: {
      title: phrase('Today'),
      underHeader: true,
      render: (accent) => <GoalsToday accent={accent} header={<TodayHeader />} />,
    },
  },
};

const SECTIONS = [
  { value: 'today', label: phrase('Today') },
  { value: 'progress', label: phrase('Progress') },
  { value: 'shared', label: phrase('Shared') },
  { value: 'insights', label: phrase('Insights') },
];

/** The Today tab: the day's cards above the goals, and the sections of the goals workspace. */
export function TodayScreen() {
  const { language } = useLocalization();
  const today = useToday();
  const day = useSelectedGoalDay(today);
  // Another day stays chosen for as long as the app lives, and what is logged then goes there.
  const name = friendlyDayLabel(
    day,
    () => calendarDayText(day, language, { weekday: 'short', day: 'numeric', month: 'short' }),
    today,
  );
  const gymTabs = useGymTabs();
  const withGyms = useMemo(
    () => ({ ...config, screens: { ...config.screens, ...gymTabs.screens } }),
    [gymTabs.screens],
  );
  return (
    <FeatureSections
      config={{ ...withGyms, onSelectTab: gymTabs.onSelectTab }}
      workspaceKey="goals"
      title={(tab) => (tab === 'today' ? name : phrase('Today'))}
      initialTab="today"
      sections={gymTabs.sections.length > 0 ? [...SECTIONS, ...gymTabs.sections] : SECTIONS}
      headerAction={<GoalsHeaderActions />}
      tabPressKey="TodayTab"
      onPressAgain={() => {
        selectGoalDay(today);
        return day !== today;
      }}
    />
  );
}
