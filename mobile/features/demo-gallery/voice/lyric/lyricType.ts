import type { TextStyle } from 'react-native';
import { typography } from '#/components/type/tokens';

/** What people say: large and calm. */
export const LYRIC_TYPE = { ...typography.h1, fontSize: 32, lineHeight: 40 } satisfies TextStyle;
export const LYRIC_WORD_GAP = 9;
export const LYRIC_MAX_LINES = 3;

/** What the app has to say. */
export const QUIET_TYPE = { ...typography.bodyLarge, lineHeight: 22 } satisfies TextStyle;
export const QUIET_WORD_GAP = 5;
export const QUIET_MAX_LINES = 2;
export const QUIET_STAGGER_MS = 45;

/** How far a word rises as it arrives. */
export const WORD_RISE = 12;

/** The ink of words that are being thought about. */
export const HANDED_OVER_TONE = 0.5;

const TONES = [1, 0.88, 0.76, 0.66, 0.58];

/** The newest word is the darkest, and none fades beyond reading. */
export const toneForAge = (age: number) => TONES[age] ?? 0.52;

/** "Say" leads, and what could be said follows. */
export function splitHint(hint: string): { lead: string; body: string } {
  const cut = hint.indexOf(' ');
  return cut < 0 ? { lead: '', body: hint } : { lead: hint.slice(0, cut), body: hint.slice(cut + 1) };
}

export const wordsOf = (text: string) => text.split(' ').filter(Boolean);
