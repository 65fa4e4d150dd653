import type { GoalInstance } from './GoalInstance.ts';

export const DEFAULT_MOOD_EMOJIS: readonly string[] = ['😞', '😕', '😐', '🙂', '😄'];

type Themed = Pick<GoalInstance, 'theme'>;

/** The options of an emoji goal, the first of which counts 1. */
export function getEmojiOptions({ theme }: Themed): readonly string[] {
  const emojis: unknown = theme?.emojis;
  const options = Array.isArray(emojis) ? emojis.filter((one) => typeof one === 'string' && one !== '') : [];
  return options.length > 0 ? options : DEFAULT_MOOD_EMOJIS;
}

export const buildEmojiTheme = (emojis: readonly string[]) => ({ emojis: [...emojis] });

export const emojiForValue = (emojis: readonly string[], value: number): string | undefined =>
  emojis[Math.round(value) - 1];
