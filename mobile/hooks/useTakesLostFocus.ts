import { type RefObject, useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { takeLostFocus } from '#/platform/accessibility/takeLostFocus';

/**
 * For a view that comes in the place of another one: people with a keyboard go on from there. One that `isUrgent` lies over
 * a page that goes on.
 */
export function useTakesLostFocus(isUrgent = false): RefObject<ViewInstance | null> {
  const view = useRef<ViewInstance>(null);
  useEffect(() => takeLostFocus(view.current, isUrgent), [isUrgent]);
  return view;
}
