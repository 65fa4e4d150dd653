import type { ScreenRoutes } from '../screens/route';

export const generalScreens = {
  FeatureHub: {
    path: 'hub/:feature/:tab?',
    load: async () => (await import('../hub/FeatureHubScreen')).FeatureHubScreen,
  },
  WebView: { load: async () => (await import('../screens/WebViewScreen')).WebViewScreen },
  WorkspaceSettings: {
    path: 'settings/:workspace',
    load: async () => (await import('../workspace-settings/WorkspaceSettingsScreen')).WorkspaceSettingsScreen,
  },
} satisfies ScreenRoutes;
