import { inEnglish as t } from '@corvanta/shared/src/localization/phrase';
import { expect, test } from 'vitest';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { Gym, GymClass, GymContext, RunGymContext } from './GymWorld';
import { sectionsFor } from './gymSections';
import { resolveActiveContextId } from './resolveActiveContextId';
import { scheduleFor } from './scheduleFor';
import { friendsGoingSummary, privacyLine } from './socialLines';

const gym = (id: string, more: Partial<Gym> = {}): Gym => ({
  id,
  name: id,
  shortName: id,
  brandColor: '#0f766e',
  city: '',
  shares: [],
  ...more,
});
const lesson = (id: string, more: Partial<GymClass> = {}): GymClass => ({
  id,
  gymId: 'oak',
  title: id,
  startMinutes: 600,
  ...more,
});

test('classes stand in their order, and say which gym they are in where there are several', () => {
  const classes = [
    lesson('Squats', { startMinutes: 750, capacity: 20, booked: 20, waitlist: 3 }),
    lesson('Bench', { startMinutes: 750, capacity: 20, booked: 12, done: true }),
    lesson('Yoga', { gymId: 'elm', startMinutes: 0, booked: 4 }),
  ];
  const gyms = [gym('oak'), gym('elm')];
  const all = scheduleFor(classes, gyms, 'all');
  expect(
    all.map(({ timeLabel, availability, badge }) => [t(timeLabel), t(availability), badge?.label]),
  ).toEqual([
    ['12:00 AM', 'Walk in', 'elm'],
    ['12:30 PM', '12 of 20 booked · Done', 'oak'],
    ['12:30 PM', 'Full, 3 on waitlist', 'oak'],
  ]);
  expect(scheduleFor(classes, gyms, 'oak').every(({ badge }) => badge === undefined)).toBe(true);
});

const live = (orgId: string, viewer: Partial<LiveOrg['viewer']> = {}) =>
  ({
    orgId,
    viewer: { isPlatformAdmin: false, permissions: [], assignableRoles: [], ...viewer },
  }) as unknown as LiveOrg;
const runs = (gymId: string, more: Partial<RunGymContext> = {}): RunGymContext => ({
  kind: 'gym',
  id: `org-${gymId}`,
  gymId,
  name: gymId,
  role: 'OWNER',
  live: live(gymId),
  ...more,
});
const me: GymContext = { kind: 'personal', id: 'me', name: 'Ada', subtitle: { source: '' } };

test('a wish that can’t be met yet changes nothing, and counts once it can', () => {
  const wish = { kind: 'org', orgId: 'elm' } as const;
  expect(resolveActiveContextId([me, runs('oak')], wish)).toBe('org-oak');
  expect(resolveActiveContextId([me, runs('oak'), runs('elm')], wish)).toBe('org-elm');
  const waiting = { invitationsWaiting: true, preferredId: 'org-oak' };
  expect(resolveActiveContextId([me, runs('oak')], null, waiting)).toBe('me');
  expect(resolveActiveContextId([me, runs('oak')], { kind: 'context', id: 'org-oak' }, waiting)).toBe(
    'org-oak',
  );
  expect(resolveActiveContextId([], null)).toBe('');
});

test('a role opens the sections that it has rights for, and money is the owner’s', () => {
  const sections = (context: RunGymContext, one?: Gym) => sectionsFor(context, one).map(({ value }) => value);
  expect(sections(runs('oak', { role: null, live: live('oak', { isPlatformAdmin: true }) }))).toEqual([
    'floor',
    'classes',
    'members',
    'payments',
    'team',
    'settings',
  ]);
  expect(sections(runs('oak', { live: live('oak', { permissions: ['members.view'] }) }))).toEqual([
    'floor',
    'classes',
    'members',
  ]);
  const { live: _live, ...demo } = runs('oak', { role: 'COACH' });
  expect(sections(demo)).toEqual(['floor', 'classes', 'wod', 'team']);
});

test('says who goes to a class, and what a gym sees', () => {
  const friends = ['Ana Diaz', 'Ben Otto', 'Cleo Park', 'Dan Li'];
  expect([0, 1, 2, 3, 4].map((count) => friendsGoingSummary(friends.slice(0, count), t))).toEqual([
    'No friends booked yet',
    'Ana is going',
    'Ana and Ben are going',
    'Ana, Ben + 1 friend going',
    'Ana, Ben + 2 friends going',
  ]);
  const all = ['checkIns', 'lifts', 'matHours', 'workouts', 'body'] as const;
  expect(privacyLine(gym('Oak', { shares: all }), t)).not.toContain('private');
  expect(privacyLine(gym('Oak', { shares: all.slice(0, 4) }), t)).toMatch(
    / · What you weigh and eat stays private$/,
  );
  expect(privacyLine(gym('Oak'), t)).toMatch(/^Oak sees nothing · Your check-ins, .* and .* stay private$/);
});
