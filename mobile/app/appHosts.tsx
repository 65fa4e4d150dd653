import type { ComponentType } from 'react';
import { ToastHost } from '#/components/toast/ToastHost';
import { useOfflineSync } from '#/db/sync/useOfflineSync';
import { ActiveWorkoutHost } from '#/features/active-workout/ActiveWorkoutHost';
import { useForegroundUserRefresh } from '#/lib/session/useForegroundUserRefresh';
import { HealthCheckHost } from './HealthCheckHost';

function ForegroundUserRefresh() {
  useForegroundUserRefresh();
  return null;
}

function OfflineSync() {
  useOfflineSync();
  return null;
}

/**
 * Components that run for the whole app and draw nothing, or draw above everything. They stand inside every provider and
 * the navigation, in this order. Each part of the app adds its own.
 */
const hosts: ComponentType[] = [
  ForegroundUserRefresh,
  OfflineSync,
  ActiveWorkoutHost,
  HealthCheckHost,
  ToastHost,
];

export const AppHosts = () => hosts.map((Host) => <Host key={hosts.indexOf(Host)} />);
