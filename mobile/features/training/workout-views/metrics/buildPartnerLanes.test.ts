import { expect, test } from 'vitest';
import { buildPartnerLanes } from './buildPartnerLanes';
import type { SessionPartner } from '../partnerPresence';

const partner = (id: string, status: SessionPartner['status'] = 'active'): SessionPartner => ({
  id,
  name: id,
  color: '#3B82F6',
  avatarUri: null,
  status,
});
const logged = (
  partnerId: string,
  cellKey: string,
  value: number | string,
  loggedAt: number | null = 100,
) => ({
  cellKey,
  contribution: { partnerId, value, measurementCode: '', loggedAt },
});
const exercises = [
  { exerciseCode: 'CURL:DB', isWeightPerSide: true, exerciseData: [{ setNumber: 1 }] },
  { exerciseCode: 'SQUAT', exerciseData: [{ setNumber: 1 }, { setNumber: 2 }] },
];
const session = { exercises, partners: [partner('mo'), partner('ida', 'left')], sinceMs: 100, volumes: null };
const volumesOf = (options: Partial<Parameters<typeof buildPartnerLanes>[0]>) =>
  buildPartnerLanes({ ...session, contributions: [], ...options }).map((lane) => [
    lane.partnerId,
    lane.volumeKg,
  ]);

test.each([
  ['weight times repetitions', [logged('mo', 'SQUAT:1:WEIGHT', 40), logged('mo', 'SQUAT:1:REPS', '10')], 400],
  [
    'twice for a weight in each hand',
    [logged('mo', 'CURL:DB:1:WEIGHT', 20), logged('mo', 'CURL:DB:1:REPS', 10)],
    400,
  ],
  [
    'the latest value',
    [logged('mo', 'SQUAT:1:WEIGHT', 40), logged('mo', 'SQUAT:1:REPS', 8), logged('mo', 'SQUAT:1:WEIGHT', 50)],
    400,
  ],
  [
    'no weight without repetitions',
    [logged('mo', 'SQUAT:1:WEIGHT', 40), logged('mo', 'SQUAT:2:REPS', 10)],
    0,
  ],
  [
    'nothing from before the start',
    [logged('mo', 'SQUAT:1:WEIGHT', 40, 99), logged('mo', 'SQUAT:1:REPS', 10)],
    0,
  ],
  ['nothing without a time', [logged('mo', 'SQUAT:1:WEIGHT', 40, null), logged('mo', 'SQUAT:1:REPS', 10)], 0],
  [
    'no set that the own workout lacks',
    [logged('mo', 'SQUAT:3:WEIGHT', 40), logged('mo', 'SQUAT:3:REPS', 10)],
    0,
  ],
])('a partner has lifted %s', (_what, contributions, volume) => {
  expect(volumesOf({ contributions })).toEqual([['mo', volume]]);
});

test("the session's own totals come first, and whoever left has no lane", () => {
  const contributions = [logged('mo', 'SQUAT:1:WEIGHT', 40), logged('mo', 'SQUAT:1:REPS', 10)];
  expect(volumesOf({ contributions, volumes: { mo: 1200, ida: 900 } })).toEqual([['mo', 1200]]);
  expect(volumesOf({ contributions, volumes: {} })).toEqual([['mo', 0]]);
  expect(volumesOf({ partners: [] })).toEqual([]);
});
