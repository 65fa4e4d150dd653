import { useEffect, useSyncExternalStore } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { hideSplash } from '#/platform/splash/splash';
import { appStart } from './appStart';
import { BootstrappedApp } from './BootstrappedApp';
import { ErrorFallback } from './ErrorFallback';
import { StartupSpinner } from './StartupSpinner';
import { startWatchdog } from './startupWatchdog';

/** A failed start is tried again whenever the person comes back to the app. */
export function App() {
  const start = useExternalStore(appStart);
  const isActive = useSyncExternalStore(onAppPhaseChange, getAppPhase) === 'active';
  const showsFailure = start.at === 'failed' && isActive;

  useEffect(startWatchdog, []);

  useEffect(() => {
    if (isActive) void appStart.attempt();
  }, [isActive]);

  useEffect(() => {
    if (showsFailure) hideSplash();
  }, [showsFailure]);

  if (start.at === 'running') return <BootstrappedApp themeBootstrap={start.loaded} />;
  if (showsFailure) return <ErrorFallback error={start.error} onRetry={() => void appStart.attempt()} />;
  return <StartupSpinner />;
}
