import {
  type ImpactWeight,
  type NotificationKind,
  playImpact,
  playNotification,
  playSelection,
} from '#/platform/haptics/haptics';

/** Vibrations as feedback. No call waits, and a device without a motor does nothing. */
export const haptics = {
  /** The light tick of a picker or a toggle. */
  selection: () => playSelection(),
  impact: (weight: ImpactWeight) => playImpact(weight),
  notification: (kind: NotificationKind) => playNotification(kind),
  light: () => playImpact('light'),
  medium: () => playImpact('medium'),
  heavy: () => playImpact('heavy'),
  success: () => playNotification('success'),
  warning: () => playNotification('warning'),
  error: () => playNotification('error'),
};
