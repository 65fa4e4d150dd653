import { DEMO_MINUTE, DEMO_WEEKDAY } from '@corvanta/shared/src/gyms/demoClock';
import { isDemoGymAddress } from '@corvanta/shared/src/gyms/gymAddress';
import { expect, test } from 'vitest';
import { unlockableDoors } from '../world/unlockableDoors';
import { DEMO_GYMS, demoGym } from './demoGyms';
import { DEMO_TABLES } from './demoTables';
import { applyBrandToDraft, buildGymFromDraft, emptyDraft, stepBlocker } from './setup/setupDraft';
import { LANTERN } from './setup/brands.table';
import { buildSchedule, type ClassTemplate } from './week/buildSchedule';

test('each demo gym is found by its names, and no real gym can have one of them', () => {
  for (const gym of DEMO_GYMS) {
    const { id, slug, aliases } = gym.profile;
    for (const name of [id, slug, ...aliases]) {
      expect(demoGym(` ${name.toUpperCase()} `)).toBe(gym);
      expect(isDemoGymAddress(name)).toBe(true);
    }
  }
  expect(demoGym('nowhere')).toBeUndefined();
});

test('each demo gym has an evening to look at', () => {
  for (const { profile, members, plans } of DEMO_GYMS) {
    const classes = DEMO_TABLES.classes.filter(({ gymId }) => gymId === profile.id);
    expect(classes.length).toBeGreaterThanOrEqual(4);
    expect(classes.length).toBeLessThanOrEqual(8);
    expect(classes.some(({ startMinutes }) => startMinutes > DEMO_MINUTE)).toBe(true);
    expect(members.every(({ planId }) => plans.some(({ id }) => id === planId))).toBe(true);
  }
});

test('the demo’s owner opens no door of a gym where they have no seat', () => {
  const doorsOf = (gymId: string) => unlockableDoors(DEMO_TABLES.contexts, DEMO_TABLES.doors, gymId);
  expect(doorsOf('iron')).toHaveLength(3);
  expect(doorsOf('foundry')).toEqual([]);
});

test('a demo week is full on its evening as its templates say, and believable on other days', () => {
  const templates: ClassTemplate[] = [
    { id: 'late', start: DEMO_MINUTE + 1, capacity: 10, booked: 5, checkedIn: 3 },
    { id: 'now', start: DEMO_MINUTE, capacity: 10, booked: 10, checkedIn: 7 },
    { id: 'early', start: 400, capacity: 20, booked: 19, checkedIn: 18 },
    { id: 'open', start: 700 },
  ];
  const weekend: ClassTemplate[] = [
    { id: 'swim', start: 600, capacity: 8, booked: 0 },
    { id: 'walk', start: 700, capacity: 8 },
  ];
  const { week, booked, checkedIn } = buildSchedule(templates, weekend, [], ['Strength']);
  expect(week.map((day) => day.length)).toEqual([4, 4, 4, 4, 3, 2, 0]);
  expect(booked.get(`now-d${DEMO_WEEKDAY}`)).toBe(10);
  expect([...checkedIn.keys()]).toEqual([`early-d${DEMO_WEEKDAY}`, `now-d${DEMO_WEEKDAY}`]);
  expect(booked.get('swim')).toBe(0);
  expect(booked.has('walk')).toBe(false);
  for (const { id, capacity = 0 } of week.flat()) {
    expect(booked.get(id) ?? 0).toBeGreaterThanOrEqual(0);
    expect(booked.get(id) ?? 0).toBeLessThanOrEqual(capacity);
  }
});

test('a trial gym goes on step by step, and gets an id of its own', () => {
  const blockers = [0, 1, 2, 3, 4].map((step) => stepBlocker(step, emptyDraft())?.source);
  expect(blockers).toEqual([
    'Add your gym name',
    'Choose where your members are now',
    'Connect Stripe to take payments',
    'Pair at least one door',
    undefined,
  ]);
  const noPlans = { ...emptyDraft(), setupPath: 'plans' as const, tiers: { unlimited: false } };
  expect(stepBlocker(1, noPlans)?.source).toBe('Turn on at least one plan');

  const idOf = (name: string, taken: string[] = []) =>
    buildGymFromDraft({ ...emptyDraft(), name }, taken).gym.id;
  expect(idOf('!!!')).toBe('gym');
  expect(idOf('Iron & Oak Gym', ['iron-oak-gym', 'iron-oak-gym-2'])).toBe('iron-oak-gym-3');
});

test('a trial gym has only the doors that were paired, and wears the brand it was filled in from', () => {
  const draft = applyBrandToDraft(emptyDraft(), LANTERN);
  const doors = draft.doors.map((door, index) => ({ ...door, paired: index === 1 }));
  const { gym, doors: built, importedMembers } = buildGymFromDraft({ ...draft, doors }, []);
  expect(gym).toMatchObject({
    club: true,
    shares: ['checkIns'],
    wordmark: 'LANTERN',
    onBrandText: '#171717',
  });
  expect(built).toMatchObject([{ id: `${gym.id}-door-0`, name: 'Studio', staffCanUnlock: false }]);
  expect(importedMembers).toBe(0);
});
