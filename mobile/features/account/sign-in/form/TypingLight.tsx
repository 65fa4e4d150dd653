import { createContext, type ReactNode, type RefObject, use, useEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';

export type Typed = (field: RefObject<ViewInstance | null>, length: number) => void;

/** Hears of every change of a field's text. */
export const TypingLightContext = createContext<Typed | null>(null);

/** Lets the lights behind a page answer to what is typed in the field. Other pages have none. */
export function TypingLight({ text, children }: { text: string; children: ReactNode }) {
  const onTyped = use(TypingLightContext);
  const field = useRef<ViewInstance>(null);
  const shown = useRef(text);
  useEffect(() => {
    if (shown.current === text) return;
    shown.current = text;
    onTyped?.(field, text.length);
  }, [onTyped, text]);
  return onTyped ? <View ref={field}>{children}</View> : children;
}
