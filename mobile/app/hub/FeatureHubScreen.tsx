import { createElement } from 'react';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { isWorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { FeatureHubSections } from './FeatureHubSections';
import { findFeatureHub } from './featureHubs';
import { ActivityRedirect, GoalsRedirect, HomeRedirect } from './redirects';

/** A workspace outside the pager: its sections, its own screen, or the way to where it lives now. */
export function FeatureHubScreen() {
  const navigation = useRootStackNavigation();
  const { feature, tab } = useRootRouteParams<'FeatureHub'>();
  if (feature === 'activity') return <ActivityRedirect tab={tab} />;
  if (feature === 'goals') return <GoalsRedirect tab={tab} />;
  const hub = findFeatureHub(feature);
  if (!hub || !isWorkspaceKey(feature)) return <HomeRedirect />;
  if (hub.kind === 'screen') return createElement(hub.Screen, { onBack: navigation.goBack });
  return <FeatureHubSections key={feature} feature={feature} hub={hub} tab={tab} />;
}
