import { type ComponentRef, type RefObject, useEffect, useRef } from 'react';
import { type ScrollView, useWindowDimensions } from 'react-native';
import { readSetFieldId } from '#/components/amount-keyboard/setFieldId';
import { useAmountKeyboard } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { useTabBarFloatOffset } from '#/components/tab-bar/useTabBarClearance';
import { effortQuestionStore } from '#/features/training/active-workout/activeWorkoutStore';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { useStorePart } from '#/hooks/useStorePart';
import { STEP_ROOM } from '../stepRoom';
import { nextOpenSet } from '../tabletop/openSet';

/** The names of the columns show above the set. */
const ABOVE = 120;

/**
 * Keeps in sight what the person is to do now. The question how hard a set was stands below the sets, where the rest would
 * cover its answers. On a small screen the next set would lie below the button that logs it.
 */
export function useStepInView(
  scroll: RefObject<ComponentRef<typeof ScrollView> | null>,
  offset: RefObject<number>,
  entryKey: string | undefined,
) {
  const isAsked = useStorePart(effortQuestionStore, (question) => question?.entryKey === entryKey);
  const setNumber = useEntryPart(
    entryKey ?? '',
    (entry) => nextOpenSet(entry?.exerciseData ?? [])?.set.setNumber,
  );
  const { height: windowHeight } = useWindowDimensions();
  const end = windowHeight - useTabBarFloatOffset(STEP_ROOM);
  const keyboard = useAmountKeyboard();
  const wasAsked = useRef<boolean>(undefined);
  useEffect(() => {
    const frame = requestAnimationFrame(() => {
      const isNew = wasAsked.current !== isAsked;
      wasAsked.current = isAsked;
      const scrollTo = (y: number) => scroll.current?.scrollTo({ y, animated: true });
      if (isAsked) {
        if (isNew) scroll.current?.scrollToEnd({ animated: true });
        return;
      }
      const field = keyboard?.getFields().find(({ inputId }) => {
        const set = readSetFieldId(inputId);
        return set?.entryKey === entryKey && set?.setNumber === setNumber;
      });
      // While somebody types, the keyboard decides.
      if (!field || keyboard?.request.getSnapshot()) {
        if (isNew) scrollTo(0);
        return;
      }
      field.measure((top, height) => {
        const isInView = top >= ABOVE && top + height <= end;
        if (isNew || !isInView) scrollTo(Math.max(0, offset.current + top + height - end));
      });
    });
    return () => cancelAnimationFrame(frame);
  }, [end, entryKey, isAsked, keyboard, offset, scroll, setNumber]);
}
