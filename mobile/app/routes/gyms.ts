import type { ScreenRoutes } from '../screens/route';

export const gymScreens = {
  MyGyms: {
    path: 'my-gyms',
    load: async () => (await import('#/features/gyms/places/MyGymsScreen')).MyGymsScreen,
  },
  Keytags: {
    path: 'keytags',
    load: async () => (await import('#/features/gyms/keytags/screens/KeytagsScreen')).KeytagsScreen,
  },
  Keytag: {
    path: 'keytags/:tagId',
    load: async () => (await import('#/features/gyms/keytags/screens/KeytagScreen')).KeytagScreen,
  },
  KeytagScanner: {
    path: 'scan-keytag',
    load: async () =>
      (await import('#/features/gyms/keytags/screens/KeytagScannerScreen')).KeytagScannerScreen,
  },
} satisfies ScreenRoutes;
