import type { Ref } from 'react';
import type { PressableInstance } from 'react-native';

type PressableRef = Ref<PressableInstance> | undefined;

/** React Native's touchables for browsers say no hints, which would leave people without what stands below a title. */
export function hintedRef(ref: PressableRef, hint: string | undefined): PressableRef {
  if (!hint) return ref;
  return (touchable) => {
    if (touchable instanceof HTMLElement) touchable.setAttribute('aria-description', hint);
    if (typeof ref === 'function') return ref(touchable);
    if (ref) ref.current = touchable;
    return undefined;
  };
}
