import { useEffect, useSyncExternalStore } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { WelcomeOpening } from '#/features/onboarding/welcome/WelcomeOpening';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { hideSplash } from '#/platform/splash/splash';
import { appBootstrap } from './appBootstrap';
import { BootstrappedApp } from './BootstrappedApp';
import { ErrorFallback } from './ErrorFallback';
import { isFirstLook } from './firstRunScreens';
import { StartupSpinner } from './StartupSpinner';
import { startWatchdog } from './startupWatchdog';

/** A failed start is tried again whenever the person comes back to the app. */
export function App() {
  const start = useExternalStore(appBootstrap);
  const isActive = useSyncExternalStore(onAppPhaseChange, getAppPhase) === 'active';
  const showsFailure = start.at === 'failed' && isActive;

  useEffect(startWatchdog, []);

  useEffect(() => {
    if (isActive) void appBootstrap.attempt();
  }, [isActive]);

  useEffect(() => {
    if (showsFailure) hideSplash();
  }, [showsFailure]);

  if (start.at === 'running') return <BootstrappedApp themeBootstrap={start.loaded} />;
  if (showsFailure) return <ErrorFallback error={start.error} onRetry={() => void appBootstrap.attempt()} />;
  return isFirstLook() ? <WelcomeOpening /> : <StartupSpinner />;
}
