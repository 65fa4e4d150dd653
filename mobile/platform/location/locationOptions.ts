import type { PermissionAnswer } from '../permission/permission';

export interface LocationOptions {
  accuracy: 'best' | 'high';
  /** The least way and time between two updates. */
  distanceIntervalM: number;
  timeIntervalMs: number;
}

/** A person may allow the app to know only roughly where they are. */
export interface LocationPermission {
  status: PermissionAnswer;
  ios?: { accuracy: 'full' | 'reduced' } | undefined;
  android?: { accuracy: 'fine' | 'coarse' | 'none' } | undefined;
}

/** What the phone shows for as long as it updates in the background. */
export interface LocationNotice {
  title: string;
  body: string;
}
