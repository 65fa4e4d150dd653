import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { firstNameOfPerson } from '@corvanta/shared/src/people/squads/squadWidget';
import type { Gym, ShareKey } from './GymWorld';
import { SHARE_COPY } from './shares.table';

/** "Jamal and Ivy are going", for a class. */
export function friendsGoingSummary(friends: readonly string[], t: Translate, max = 2): string {
  const names = friends.map((displayName) => firstNameOfPerson({ displayName }));
  const [only = ''] = names;
  if (names.length === 0) return t('No friends booked yet');
  if (names.length === 1) return t('{name} is going', { name: only });
  if (names.length <= max) return t('{names} are going', { names: joinWords(names, t) });
  const known = names.slice(0, max).join(', ');
  const count = names.length - max;
  return count === 1
    ? t('{names} + 1 friend going', { names: known })
    : t('{names} + {count} friends going', { names: known, count });
}

/** What a gym sees of a member's training, and what it doesn't. */
export function privacyLine({ shortName, shares }: Pick<Gym, 'shortName' | 'shares'>, t: Translate): string {
  const all = Object.keys(SHARE_COPY) as ShareKey[];
  const seen = all.filter((key) => shares.includes(key));
  const kept = all.filter((key) => !shares.includes(key));
  const words = (keys: readonly ShareKey[], form: 'seen' | 'kept') =>
    joinWords(
      keys.map((key) => t(SHARE_COPY[key][form])),
      t,
    );
  const lead =
    seen.length > 0
      ? t('{gym} sees {things}', { gym: shortName, things: words(seen, 'seen') })
      : t('{gym} sees nothing', { gym: shortName });
  const [first] = kept;
  if (!first) return lead;
  const things = capitalised(words(kept, 'kept'));
  const isOne = kept.length === 1 && !SHARE_COPY[first].plural;
  const rest = isOne ? t('{things} stays private', { things }) : t('{things} stay private', { things });
  return `${lead} · ${rest}`;
}

const joinWords = (words: readonly string[], t: Translate) =>
  words.length < 2
    ? words.join('')
    : t('{words} and {last}', { words: words.slice(0, -1).join(', '), last: words.at(-1) ?? '' });

const capitalised = (text: string) => text.charAt(0).toLocaleUpperCase() + text.slice(1);
