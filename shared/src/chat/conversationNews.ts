import { type Phrase, phrase, type PhraseValue } from '../localization/phrase.ts';

/** What a conversation itself tells. */
export interface ConversationNews {
  what: keyof typeof LINES;
  /** Whoever did it, and then those to whom it was done. */
  userIds: string[];
  /** What the group is called from then on. */
  title?: string | undefined;
  /** What these people are called now. Null for somebody whose account is gone. */
  names?: (string | null)[] | undefined;
}

interface Told {
  name: PhraseValue;
  others: PhraseValue;
  title: string;
}

const LINES = {
  made: ({ name }: Told) => phrase('{name} made this group', { name }),
  named: ({ name, title }: Told) => phrase('{name} named the group “{title}”', { name, title }),
  added: ({ name, others }: Told) => phrase('{name} added {others}', { name, others }),
  removed: ({ name, others }: Told) => phrase('{name} removed {others}', { name, others }),
  joined: ({ name }: Told) => phrase('{name} joined', { name }),
  left: ({ name }: Told) => phrase('{name} left', { name }),
  coachingBegan: () => phrase('Coaching has begun'),
  coachingEnded: () => phrase('Coaching has ended'),
};

/** The line that people read. Undefined for news that only a newer app knows. */
export function tellConversationNews({ what, names = [], title = '' }: ConversationNews): Phrase | undefined {
  if (!Object.hasOwn(LINES, what)) return undefined;
  const [name = '', ...others] = names.map((one) => one ?? phrase('Somebody'));
  return LINES[what]({ name, others: joinPhrases(others), title });
}

function joinPhrases(names: readonly PhraseValue[]): PhraseValue {
  const last = names.at(-1) ?? '';
  if (names.length < 2) return last;
  const items = names.slice(0, -1).reduce((first, next) => phrase('{first}, {next}', { first, next }));
  return phrase('{items} and {last}', { items, last });
}
