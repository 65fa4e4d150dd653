import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createPersonalStore } from './createPersonalStore';

type SourceDefaults = Readonly<Record<string, string>>;

/** Where each person's dishes came from the last time: a restaurant or home, by the family of the dish. */
const defaults = createPersonalStore<SourceDefaults>('describe:sourceDefaults:v1', {}, (picks) =>
  isRecord(picks)
    ? Object.fromEntries(
        Object.entries(picks).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
      )
    : {},
);

export const getSourceDefaults = defaults.get;

/** Remembers where such dishes come from, for the person who is signed in. */
export function saveSourceDefault(family: string, pick: string): SourceDefaults {
  defaults.update((picks) => (picks[family] === pick ? picks : { ...picks, [family]: pick }));
  return defaults.get();
}
