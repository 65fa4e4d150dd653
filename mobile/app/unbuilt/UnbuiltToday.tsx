import { FeatureSections } from '#/shell/workspace-shell/FeatureSections';
import { createUnbuiltConfig } from './unbuiltWorkspaces';

const config = createUnbuiltConfig('goals');
const SECTIONS = ['today', 'progress', 'shared', 'insights'].map((value) => ({
  value,
  label: config.tabs.find(({ key }) => key === value)?.label ?? value,
}));

/** The Today tab: the goals workspace's sections. */
export const UnbuiltToday = () => (
  <FeatureSections
    config={config}
    workspaceKey="goals"
    title="Today"
    initialTab="today"
    sections={SECTIONS}
    tabPressKey="TodayTab"
  />
);
