import { useEffect } from 'react';
import { NoTabBarContext } from '#/components/tab-bar/useTabBarClearance';
import { DropsSettingsButton } from '#/features/drops/DropsSettingsButton';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { setStoredWorkspaceTab } from '#/shell/requests/rememberedPlaces';
import { requestWorkspaceTab } from '#/shell/requests/workspaceTabs';
import { FeatureSections } from '#/shell/workspace-shell/FeatureSections';
import { hasScreen } from '#/shell/workspace-shell/selectTab';
import type { WorkspaceConfig } from '#/shell/workspace-shell/workspaceConfig';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { LazyContent } from '../screens/LazyContent';
import type { SectionsHub } from './featureHubs';

interface FeatureHubSectionsProps {
  feature: WorkspaceKey;
  hub: SectionsHub;
  /** Opened once, on top of the start section. */
  tab: string | undefined;
}

export const FeatureHubSections = ({ hub, ...props }: FeatureHubSectionsProps) => (
  <NoTabBarContext value={true}>
    <LazyContent value={hub.config}>
      {(config) => <HubSections config={config} hub={hub} {...props} />}
    </LazyContent>
  </NoTabBarContext>
);

function HubSections({ feature, hub, tab, config }: FeatureHubSectionsProps & { config: WorkspaceConfig }) {
  const navigation = useRootStackNavigation();
  useEffect(() => {
    if (!hasScreen(config, tab)) return;
    setStoredWorkspaceTab(feature, tab);
    requestWorkspaceTab(feature, tab);
    navigation.setParams({ tab: undefined });
  }, [config, feature, navigation, tab]);
  return (
    <FeatureSections
      config={config}
      workspaceKey={feature}
      title={hub.title}
      initialTab={hasScreen(config, hub.startSection) ? hub.startSection : config.defaultTab}
      sections={config.tabs
        .filter(({ key }) => key !== 'profile')
        .map(({ key, label }) => ({ value: key, label }))}
      onBack={navigation.goBack}
      headerAction={feature === 'poop' && <DropsSettingsButton />}
    />
  );
}
