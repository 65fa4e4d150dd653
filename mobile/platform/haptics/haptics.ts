import {
  ImpactFeedbackStyle,
  NotificationFeedbackType,
  impactAsync,
  notificationAsync,
  selectionAsync,
} from 'expo-haptics';
import { Vibration } from 'react-native';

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

/** Fails where the device has no such motor. */
export const tryImpact = (weight: ImpactWeight): Promise<void> => impactAsync(IMPACTS[weight]);

/** For so many milliseconds, or in turns of rest and vibration. */
export const vibrate = (pattern: number | readonly number[]) =>
  Vibration.vibrate(typeof pattern === 'number' ? pattern : [...pattern]);

export const playSelection = () => void selectionAsync().catch(unnoticed);
export const playImpact = (weight: ImpactWeight) => void impactAsync(IMPACTS[weight]).catch(unnoticed);
export const playNotification = (kind: NotificationKind) =>
  void notificationAsync(NOTIFICATIONS[kind]).catch(unnoticed);
