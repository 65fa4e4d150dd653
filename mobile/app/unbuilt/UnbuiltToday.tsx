import { phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet } from 'react-native';
import { EmptyState } from '#/components/kit/EmptyState';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { FeatureSections } from '#/shell/workspace-shell/FeatureSections';
import { type WorkspaceConfig } from '#/shell/workspace-shell/workspaceConfig';
import { createUnbuiltConfig } from './unbuiltWorkspaces';

const { screens, ...goals } = createUnbuiltConfig('goals');
const config: WorkspaceConfig = {
  ...goals,
  screens: {
    ...screens,
    today: { title: phrase('Today'), underHeader: true, render: () => <TodayStart /> },
  },
};
const SECTIONS = ['today', 'progress', 'shared', 'insights'].map((value) => ({
  value,
  label: config.tabs.find(({ key }) => key === value)?.label ?? phraseFromData(value),
}));

/** The Today tab: the goals workspace's sections. */
export const UnbuiltToday = () => (
  <FeatureSections
    config={config}
    workspaceKey="goals"
    title={phrase('Today')}
    initialTab="today"
    sections={SECTIONS}
    tabPressKey="TodayTab"
  />
);

/** New people see first what leads to their training. */
function TodayStart() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return (
    <WorkspaceScroll contentStyle={styles.start}>
      <EmptyState
        icon="barbell-outline"
        title={t('Ready to train?')}
        message={t('Take a workout that is planned for you, or pick your own exercises.')}
        actionLabel={t('Start a workout')}
        onAction={() => navigation.navigate('MainTabs', { screen: 'WorkoutTab' })}
      />
    </WorkspaceScroll>
  );
}

const styles = StyleSheet.create({ start: { justifyContent: 'center' } });
