import { phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { FeatureSections } from '#/shell/workspace-shell/FeatureSections';
import { createUnbuiltConfig } from './unbuiltWorkspaces';

const config = createUnbuiltConfig('goals');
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
