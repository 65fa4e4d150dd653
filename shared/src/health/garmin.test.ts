import { expect, test } from 'vitest';
import { activityCredit, totalsCredit, withShareCredit } from '../activity/activityCredit.ts';
import { goalEntriesCredit, goalPeriodCredit } from '../goals/goalCredits.ts';
import { inEnglish, phrase, type Phrase } from '../localization/phrase.ts';
import { aggregateAttribution, figureCredit, mergeAttributions } from './garminCredits.ts';
import { withoutGarminData } from './withoutGarminData.ts';

const SEVERAL = 'Includes data from Garmin devices';
const garmin = { sourceAttribution: 'Garmin' };
const week = [
  { entryDate: '2026-03-02T08:00:00Z', sourceAttribution: ' Garmin ' },
  { entryDate: '2026-03-09', sourceAttribution: 'Garmin fenix 8' },
  { sourceAttribution: 'Polar' },
];
const shared = phrase('Look at this {sport}!', { sport: 'run' });

test.each<[Phrase | null, string | null]>([
  [figureCredit(true, '  '), 'Includes Garmin data'],
  [figureCredit(false, '  '), null],
  [figureCredit(false, ' Polar '), 'Polar'],
  [mergeAttributions([' Garmin ', 'Garmin', null, '']), 'Garmin'],
  [aggregateAttribution([' Garmin ', 'Garmin']), 'Includes Garmin data'],
  [aggregateAttribution(['garmin', 'Garmin']), SEVERAL],
  [goalEntriesCredit(week), SEVERAL],
  [goalEntriesCredit(week, '2026-03-09'), 'Includes Garmin fenix 8 data'],
  [goalPeriodCredit({ cadence: 'WEEKLY' }, week, '2026-03-04'), 'Includes Garmin data'],
  [goalPeriodCredit({ cadence: 'DAILY' }, week, '2026-03-04'), null],
  [totalsCredit([{ source: 'garmin' }, { sourceAttribution: 'Polar' }, {}]), 'Includes Garmin data'],
  [totalsCredit([{ sourceAttribution: 'My Garmin' }, { sourceAttribution: 'Garminoid' }]), null],
  [withShareCredit(shared, activityCredit(garmin)), 'Look at this run! Recorded with Garmin.'],
  [withShareCredit(shared, ' '), 'Look at this run!'],
])('%# is credited as "%s"', (credit, text) => expect(credit && inEnglish(credit)).toBe(text));

test('an AI feature sees Garmin data only with consent', () => {
  const clean = { sets: [{ reps: 5 }], day: { steps: 900, source: 'HEALTHKIT' } };
  expect(withoutGarminData(clean, false)).toBe(clean);
  const mixed = {
    clean,
    nights: [{ providerId: ' GARMIN ' }, { hours: 7 }, { attribution: 'From Garmin.' }],
    total: { value: 3, sourceKey: 'activity:run' },
  };
  expect(withoutGarminData(mixed, true)).toBe(mixed);
  const seen = withoutGarminData(mixed, false);
  expect(seen).toEqual({ clean, nights: [{ hours: 7 }] });
  expect(seen.clean).toBe(clean);
  expect(withoutGarminData({ ...mixed, source: 'garmin' }, false)).toEqual({});
});
