import {
  ImpactFeedbackStyle,
  NotificationFeedbackType,
  impactAsync,
  notificationAsync,
  selectionAsync,
} from 'expo-haptics';

export type ImpactWeight = 'light' | 'medium' | 'heavy';
export type NotificationKind = 'success' | 'warning' | 'error';

const IMPACTS = {
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
};
const NOTIFICATIONS = {
  success: NotificationFeedbackType.Success,
  warning: NotificationFeedbackType.Warning,
  error: NotificationFeedbackType.Error,
};

// A device without a motor refuses. Callers don't depend on the vibration, so the error is ignored.
const unnoticed = () => {};

export const playSelection = () => void selectionAsync().catch(unnoticed);
export const playImpact = (weight: ImpactWeight) => void impactAsync(IMPACTS[weight]).catch(unnoticed);
export const playNotification = (kind: NotificationKind) =>
  void notificationAsync(NOTIFICATIONS[kind]).catch(unnoticed);
