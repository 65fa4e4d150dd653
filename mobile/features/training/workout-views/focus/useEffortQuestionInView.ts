import { type ComponentRef, type RefObject, useEffect } from 'react';
import type { ScrollView } from 'react-native';
import { effortQuestionStore } from '#/features/training/active-workout/activeWorkoutStore';
import { useStorePart } from '#/hooks/useStorePart';

/** The question how hard a set was stands below the sets, where the rest would cover its answers. */
export function useEffortQuestionInView(
  scroll: RefObject<ComponentRef<typeof ScrollView> | null>,
  entryKey: string | undefined,
) {
  const isAsked = useStorePart(effortQuestionStore, (question) => question?.entryKey === entryKey);
  useEffect(() => {
    const frame = requestAnimationFrame(() => {
      if (isAsked) scroll.current?.scrollToEnd({ animated: true });
      else scroll.current?.scrollTo({ y: 0, animated: true });
    });
    return () => cancelAnimationFrame(frame);
  }, [isAsked, scroll]);
}
