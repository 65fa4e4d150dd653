import { splitGraphemes } from '@corvanta/shared/src/text/splitGraphemes';
import { useEffect, useState } from 'react';
import { useReducedMotion } from '#/hooks/useReducedMotion';

const STEP_MS = 17;

/** As much of a text as is typed by now; whoever wants less motion has all of it at once. Emoji of several parts come whole. */
export function useTypedText(text: string, stepMs = STEP_MS): string {
  const reducedMotion = useReducedMotion();
  const [typed, setTyped] = useState({ text, count: 0 });
  useEffect(() => {
    if (reducedMotion || !text) return undefined;
    const length = splitGraphemes(text).length;
    let count = 0;
    const timer = setInterval(() => {
      count += 1;
      if (count >= length) clearInterval(timer);
      setTyped({ text, count });
    }, stepMs);
    return () => clearInterval(timer);
  }, [reducedMotion, stepMs, text]);
  if (reducedMotion) return text;
  return typed.text === text ? splitGraphemes(text).slice(0, typed.count).join('') : '';
}
