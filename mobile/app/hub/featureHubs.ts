import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { ownValue } from '@corvanta/shared/src/utils/ownValue';
import type { ComponentType } from 'react';
import type { WorkspaceConfig } from '#/shell/workspace-shell/workspaceConfig';
import { createLazyScreen } from '../screens/createLazyScreen';
import { createLazyValue, type LazyValue } from '#/lib/stores/createLazyValue';

export interface SectionsHub {
  kind: 'sections';
  title: Phrase;
  startSection: string;
  config: LazyValue<WorkspaceConfig>;
}

interface ScreenHub {
  kind: 'screen';
  Screen: ComponentType<{ onBack: () => void }>;
}

/** Workspaces that open on their own, outside the pager. Their code is fetched when that happens. */
const FEATURE_HUBS: Record<string, SectionsHub | ScreenHub> = {
  coaches: {
    kind: 'sections',
    title: phrase('Coaching'),
    startSection: 'clients',
    config: createLazyValue(async () => (await import('#/workspaces/coaches/coachesConfig')).coachesConfig),
  },
  poop: {
    kind: 'sections',
    title: phrase('Drop a log set'),
    startSection: 'drops',
    config: createLazyValue(
      async () => (await import('#/workspaces/poop/poopWorkspaceConfig')).poopWorkspaceConfig,
    ),
  },
  gyms: {
    kind: 'screen',
    Screen: createLazyScreen(async () => (await import('#/workspaces/gyms/GymsHubScreen')).GymsHubScreen),
  },
};

/** Links may name anything, "constructor" included. */
export const findFeatureHub = (feature: string) => ownValue(FEATURE_HUBS, feature);
