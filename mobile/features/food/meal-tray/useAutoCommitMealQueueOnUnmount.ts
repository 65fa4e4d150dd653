import { useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { useLogMeal } from './useLogMeal';

/** Logs the tray when the component goes: for what is no screen of its own. */
export function useAutoCommitMealQueueOnUnmount() {
  const logMeal = useLatest(useLogMeal());
  useEffect(() => () => void logMeal.current(), [logMeal]);
}
