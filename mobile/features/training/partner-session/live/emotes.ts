import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';

export interface Emote {
  id: string;
  label: Phrase;
  icon: string;
  /** They burst over the screen of whoever gets it. */
  emojis: string[];
}

/** What partners throw at each other. */
export const EMOTES: readonly Emote[] = [
  { id: 'high_five', label: phrase('High five'), icon: '🙌', emojis: ['🙌', '🖐️', '✋', '🤚', '👏', '✨'] },
  { id: 'gas_up', label: phrase('Gas up'), icon: '🔥', emojis: ['🔥', '💪', '⚡', '😤', '🚀', '💯'] },
  { id: 'laugh', label: phrase('Laugh at'), icon: '😂', emojis: ['😂', '🤣', '😆', '😹'] },
  { id: 'love', label: phrase('Love'), icon: '❤️', emojis: ['❤️', '😍', '🥰', '💕', '💖'] },
];

/** Nothing for one that only a newer version knows. */
export const getEmote = (id: string) => EMOTES.find((emote) => emote.id === id);
