import { CATALOGUE_VERSION } from '@corvanta/shared/src/training/exercises/catalogueVersion.generated';
import type { ServerModule } from '../context.ts';

/** Not wrapped like other answers: the app reads it before anything else, outside its client. */
export const healthCheck: ServerModule = {
  routes: (api) => {
    api.get('/health', () => {
      const { schemaVersion, cacheVersion } = CATALOGUE_VERSION;
      return {
        minimumAppVersion: '1.0.0',
        appUpdateUrl: null,
        exerciseCache: { schemaVersion, cacheVersion },
      };
    });
  },
};
