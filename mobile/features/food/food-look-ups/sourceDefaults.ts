import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { sessionState } from '#/lib/session/sessionState';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { secureJson } from '#/lib/stores/secureJson';

type SourceDefaults = Readonly<Record<string, string>>;

const NONE: SourceDefaults = {};

/** Where each person's dishes came from the last time: a restaurant or home, by the family of the dish. */
const defaults = createPersistedExternalStore<Readonly<Record<string, SourceDefaults>>>({
  ...secureJson('describe:sourceDefaults:v1'),
  initialValue: {},
  sanitize: (stored) =>
    isRecord(stored)
      ? Object.fromEntries(Object.entries(stored).map(([userId, picks]) => [userId, readPicks(picks)]))
      : {},
});

const readPicks = (picks: unknown): SourceDefaults =>
  isRecord(picks)
    ? Object.fromEntries(
        Object.entries(picks).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
      )
    : {};

const currentUserId = () => sessionState.getSnapshot().authData?.userInfo.userId ?? '';

export const getSourceDefaults = (): SourceDefaults => defaults.getSnapshot()[currentUserId()] ?? NONE;

/** Remembers where such dishes come from, for the person who is signed in. */
export function saveSourceDefault(family: string, pick: string): SourceDefaults {
  const userId = currentUserId();
  if (userId && getSourceDefaults()[family] !== pick) {
    defaults.update((all) => ({ ...all, [userId]: { ...all[userId], [family]: pick } }));
  }
  return getSourceDefaults();
}
