/*
 * Remembers on the device which moments of a week each person was congratulated on.
 * celebrateMoment writes an entry and useIsCelebrated reads it from the same store, both through
 * momentsOf, which accepts an entry only for the week asked about.
 */
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';

export type WeekMoment = 'reached' | 'best';

interface Celebrated {
  /** The first day of the week that it was. */
  week: string;
  moments: readonly string[];
}

/** What each person has been congratulated on, so that it happens once. */
const celebrated = createPersistedExternalStore<Readonly<Record<string, Celebrated>>>({
  initialValue: {},
  // Stored data of another shape becomes an entry with text fields, so momentsOf can compare and
  // search it without checks.
  sanitize: (stored) =>
    Object.fromEntries(
      Object.entries(toRecord(stored)).map(([personId, value]) => {
        const { week, moments } = toRecord(value);
        return [personId, { week: String(week), moments: Array.isArray(moments) ? moments.map(String) : [] }];
      }),
    ),
  ...deviceJson('activity.weekCard.moments.v1'),
});

const momentsOf = (all: Readonly<Record<string, Celebrated>>, personId: string, week: string) =>
  all[personId]?.week === week ? all[personId].moments : [];

export const useIsCelebrated = (personId: string, week: string, moment: WeekMoment | null) =>
  momentsOf(useExternalStore(celebrated), personId, week).includes(moment ?? '');

/**
 * Each person has one entry, so the first moment of a new week replaces the list of the week
 * before.
 */
export const celebrateMoment = (personId: string, week: string, moment: WeekMoment) =>
  void celebrated.update((all) => ({
    ...all,
    [personId]: { week, moments: [...momentsOf(all, personId, week), moment] },
  }));
