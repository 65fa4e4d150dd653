import { createContext, use } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { type SharedValue, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { type RevealRange, sectionProgress } from './sectionProgress';
import { usePageOfSection } from './usePageScroll';

const SectionProgressContext = createContext<Readonly<SharedValue<number>> | null>(null);
export const SectionProgress = SectionProgressContext.Provider;

/** How far the section around a drawing has come into view, from 0 to 1. */
export function useReveal(): Readonly<SharedValue<number>> {
  const progress = use(SectionProgressContext);
  if (!progress) throw new Error('useReveal needs a <PageSection> above it.');
  return progress;
}

/** Turns a section's place on its page into how far it has come into view. */
export function useSectionProgress(title: string, range: RevealRange) {
  const { scrollY, viewportHeight, contentHeight, tops } = usePageOfSection();
  const reducedMotion = useReducedMotion();
  const top = useSharedValue(Number.POSITIVE_INFINITY);
  const progress = useDerivedValue(() => {
    if (reducedMotion) return 1;
    if (top.value === Number.POSITIVE_INFINITY || contentHeight.value === 0) return 0;
    const view = {
      scrollY: scrollY.value,
      viewportHeight: viewportHeight.value,
      contentHeight: contentHeight.value,
    };
    return sectionProgress(top.value, view, range);
  });
  return {
    progress,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      top.set(nativeEvent.layout.y);
      tops.set({ ...tops.get(), [title]: nativeEvent.layout.y });
    },
  };
}
