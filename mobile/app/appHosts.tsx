import type { ComponentType } from 'react';
import { ToastHost } from '#/components/toast/ToastHost';
import { useForegroundUserRefresh } from '#/lib/session/useForegroundUserRefresh';
import { HealthCheckHost } from './HealthCheckHost';

function ForegroundUserRefresh() {
  useForegroundUserRefresh();
  return null;
}

/**
 * Components that run for the whole app and draw nothing, or draw above everything. They stand inside every provider and
 * the navigation, in this order. Each part of the app adds its own.
 */
const hosts: ComponentType[] = [ForegroundUserRefresh, HealthCheckHost, ToastHost];

export const AppHosts = () => hosts.map((Host) => <Host key={hosts.indexOf(Host)} />);
