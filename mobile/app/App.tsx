import { useEffect, useSyncExternalStore } from 'react';
import { loadThemePreferences } from '#/components/theme/themePreferences';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { hideSplash } from '#/platform/splash/splash';
import { BootstrappedApp } from './BootstrappedApp';
import { ErrorFallback } from './ErrorFallback';
import { createBootstrap } from './bootstrap';
import { firstScreenLoads } from './startupLoads';
import { StartupSpinner } from './StartupSpinner';
import { startWatchdog } from './startupWatchdog';

const bootstrap = createBootstrap(async () => {
  const [themePreferences] = await Promise.all([
    loadThemePreferences(),
    ...firstScreenLoads.map((load) => load()),
  ]);
  return themePreferences;
});

/** A failed start is tried again whenever the person comes back to the app. */
export function App() {
  const start = useExternalStore(bootstrap);
  const isActive = useSyncExternalStore(onAppPhaseChange, getAppPhase) === 'active';
  const showsFailure = start.at === 'failed' && isActive;

  useEffect(startWatchdog, []);

  useEffect(() => {
    if (isActive) void bootstrap.attempt();
  }, [isActive]);

  useEffect(() => {
    if (showsFailure) hideSplash();
  }, [showsFailure]);

  if (start.at === 'running') return <BootstrappedApp themeBootstrap={start.loaded} />;
  if (showsFailure) return <ErrorFallback error={start.error} onRetry={() => void bootstrap.attempt()} />;
  return <StartupSpinner />;
}
