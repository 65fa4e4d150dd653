import { onAppPhaseChange } from './appState';

/** Resolves once the person is back in the app. */
export const nextReturn = () =>
  new Promise<void>((resolve) => {
    const stop = onAppPhaseChange((phase) => {
      if (phase !== 'active') return;
      stop();
      resolve();
    });
  });
