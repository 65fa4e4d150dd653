import { useEffect, useRef } from 'react';
import { announce } from '#/platform/accessibility/accessibility';

/** Whoever hears the app learns what a press of a button has made of the value beside it. Call the answer as it is pressed. */
export function useSpokenStep(value: string) {
  const isPressed = useRef(false);
  useEffect(() => {
    if (isPressed.current) announce(value);
    isPressed.current = false;
  }, [value]);
  return () => {
    isPressed.current = true;
  };
}
