import { useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useLogMeal } from './useLogMeal';

/** Logs the tray when the screen is closed. What opens on top of it is no leaving. */
export function useAutoCommitMealQueueOnLeave(enabled = true) {
  const navigation = useRootStackNavigation();
  const logMeal = useLatest(useLogMeal());
  useEffect(
    () => (enabled ? navigation.addListener('beforeRemove', () => void logMeal.current()) : undefined),
    [enabled, logMeal, navigation],
  );
}
