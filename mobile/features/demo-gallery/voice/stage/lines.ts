import type { VoiceDemoStatus } from './VoiceDemoState';

const WORDS: Readonly<Record<VoiceDemoStatus, string>> = {
  connecting: 'Connecting',
  listening: 'Listening',
  hearing: 'Hearing you',
  thinking: 'Working on it',
  error: 'Connection issue',
};

export const statusWord = (status: VoiceDemoStatus) => WORDS[status];

const SEPARATOR = ' · ';

/** The two halves of a receipt's text. One without a separator is a value alone. */
export function splitReceipt(text: string): { label: string | undefined; value: string } {
  const cut = text.indexOf(SEPARATOR);
  if (cut < 0) return { label: undefined, value: text };
  return { label: text.slice(0, cut), value: text.slice(cut + SEPARATOR.length) };
}

/** Straight double quotes become curly ones. */
export const curlyQuotes = (text: string) => text.replace(/"([^"]*)"/g, '“$1”');
