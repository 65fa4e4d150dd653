import { AccessibilityInfo } from 'react-native';

/** Whether the person asked the system for less motion. */
export const getReducedMotion = (): Promise<boolean> => AccessibilityInfo.isReduceMotionEnabled();

/** Returns the function that stops listening. */
export function onReducedMotionChange(listener: (isReduced: boolean) => void): () => void {
  const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', listener);
  return () => subscription.remove();
}

/** Whether a screen reader is on. */
export const getScreenReader = (): Promise<boolean> => AccessibilityInfo.isScreenReaderEnabled();

/** Has the screen reader say this text, when one is on. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
