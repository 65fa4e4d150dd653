import type { GoalConfig } from './GoalConfig.ts';

/** Whether a goal fills itself, from workouts or steps for example. */
export const isAutomatic = ({ trackingSource }: Pick<GoalConfig, 'trackingSource'>): boolean =>
  (trackingSource ?? 'MANUAL') !== 'MANUAL';
