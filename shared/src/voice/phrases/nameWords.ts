import { fold } from '../../text/tokenize.ts';

/** The words, without accents, of a name as somebody typed it, or of something that was said. */
export const nameWords = (text: string): string[] =>
  fold(text)
    .replace(/['’]/g, '')
    .split(/[^a-z0-9.]+/)
    .map((word) => word.replace(/^\.+|\.+$/g, ''))
    .filter(Boolean);
