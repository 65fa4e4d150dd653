import { useEffect, useState } from 'react';
import { useReducedMotion } from '#/hooks/useReducedMotion';

const STEP_MS = 17;

/** As much of a text as is typed by now; whoever wants less motion has all of it at once. Emoji of several parts come whole. */
export function useTypedText(text: string, stepMs = STEP_MS): string {
  const reducedMotion = useReducedMotion();
  const [typed, setTyped] = useState({ text, count: 0 });
  useEffect(() => {
    if (reducedMotion || !text) return undefined;
    const length = charactersOf(text).length;
    let count = 0;
    const timer = setInterval(() => {
      count += 1;
      if (count >= length) clearInterval(timer);
      setTyped({ text, count });
    }, stepMs);
    return () => clearInterval(timer);
  }, [reducedMotion, stepMs, text]);
  if (reducedMotion) return text;
  return typed.text === text ? charactersOf(text).slice(0, typed.count).join('') : '';
}

// Some phones have no segmenter: there, a character is a code point.
const segmenter = 'Segmenter' in Intl ? new Intl.Segmenter('en') : null;

const charactersOf = (text: string): string[] =>
  segmenter ? Array.from(segmenter.segment(text), ({ segment }) => segment) : Array.from(text);
