import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { taughtStorage } from './taughtStorage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

type SourceDefaults = Readonly<Record<string, string>>;

/** Where each person's dishes came from the last time: a restaurant or home, by the family of the dish. */
const defaults = createPersonalStore<SourceDefaults>(
  {},
  taughtStorage('describe:sourceDefaults:v1', (picks) =>
    Object.fromEntries(
      Object.entries(toRecord(picks)).filter(
        (entry): entry is [string, string] => typeof entry[1] === 'string',
      ),
    ),
  ),
);

export const getSourceDefaults = defaults.getSnapshot;

/** Remembers where such dishes come from, for the person who is signed in. */
export function saveSourceDefault(family: string, pick: string): SourceDefaults {
  defaults.update((picks) => ({ ...picks, [family]: pick })).catch(reportUnexpected); // it is known until the app closes
  return defaults.getSnapshot();
}
