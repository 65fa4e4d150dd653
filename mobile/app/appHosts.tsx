import type { ComponentType } from 'react';
import { ToastHost } from '#/components/toast/ToastHost';
import { useOfflineSync } from '#/db/sync/useOfflineSync';
import { ActiveWorkoutHost } from '#/features/training/active-workout/ActiveWorkoutHost';
import { ExerciseCacheBootstrap } from '#/features/training/exercise-cache/ExerciseCacheBootstrap';
import { useNotificationInboxSync } from '#/lib/notifications/useNotificationInboxSync';
import { useForegroundUserRefresh } from '#/lib/session/useForegroundUserRefresh';
import { DiscoverHdrBridge, PoofModeBridge } from './bridges';
import { HealthCheckHost } from './HealthCheckHost';
import { RecordsHost } from './RecordsHost';
import { RefusedSavesHost } from './RefusedSavesHost';
import { ClaimDeepLinkCapture } from './links/ClaimDeepLinkCapture';
import { UnbuiltChatSheet } from './unbuilt/UnbuiltChatSheet';

function ForegroundUserRefresh() {
  useForegroundUserRefresh();
  return null;
}

function NotificationInboxSync() {
  useNotificationInboxSync();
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
  NotificationInboxSync,
  OfflineSync,
  ActiveWorkoutHost,
  ClaimDeepLinkCapture,
  DiscoverHdrBridge,
  PoofModeBridge,
  UnbuiltChatSheet,
  HealthCheckHost,
  ExerciseCacheBootstrap,
  RecordsHost,
  RefusedSavesHost,
  ToastHost,
];

export const AppHosts = () => hosts.map((Host) => <Host key={hosts.indexOf(Host)} />);
