import { type RefObject, useCallback, useEffect, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, useWindowDimensions } from 'react-native';
import { workoutViewStore } from '#/features/training/active-workout/activeWorkoutStore';
import { useAmountKeyboard } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { useLatest } from '#/hooks/useLatest';
import type { ScrollHandle } from './useOpenAtCurrentSet';

/** Scrolls to the exercise that somebody has asked for by voice. The list tells where it stands with the result. */
export function useFollowFocusedExercise(scroll: RefObject<ScrollHandle | null>) {
  const keyboard = useAmountKeyboard();
  const latestHeight = useLatest(useWindowDimensions().height);
  const offset = useRef(0);
  useEffect(() => {
    let shown = workoutViewStore.getSnapshot().focusedEntryKey;
    return workoutViewStore.subscribe(() => {
      const { focusedEntryKey } = workoutViewStore.getSnapshot();
      if (focusedEntryKey === shown) return;
      shown = focusedEntryKey;
      const field = keyboard?.getFields().find(({ groupId }) => groupId === focusedEntryKey);
      const height = latestHeight.current;
      field?.measure((top) => {
        const isInView = top > height / 6 && top < height / 2;
        if (!isInView) scroll.current?.scrollTo({ y: offset.current + top - height / 3, animated: true });
      });
    });
  }, [keyboard, latestHeight, scroll]);
  return useCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  }, []);
}
