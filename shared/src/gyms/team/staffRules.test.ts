import { describe, expect, test } from 'vitest';
import { inEnglish as t } from '../../localization/phrase.ts';
import { mondayFirst } from '../../utils/weekday.ts';
import { deskAction, deskQuery, setupLine } from '../classes/deskRules.ts';
import { addInvitee, emailInvitee, keepFailed } from '../members/invitees.ts';
import type { OrgViewer } from '../LiveOrg.ts';
import {
  memberBlocker,
  memberDraftFrom,
  memberEditRights,
  memberPatch,
  memberSavedLine,
  readPrice,
} from '../members/memberDraft.ts';
import { freezeLine, memberFacts } from '../members/memberFacts.ts';
import { bookedAhead, lastClasses } from '../classes/memberClasses.ts';
import type { MemberBooking, MemberFile } from '../members/MemberFile.ts';
import type { ScheduleSlot, SlotBooking } from '../classes/OrgSchedule.ts';
import { permissionsOf } from './orgRights.ts';
import { personActions } from '../members/personActions.ts';
import { coachChipNames, emptyRosterLine, removalCopy, rosterMatchedLine } from '../members/rosterWording.ts';
import {
  createSlotsRequest,
  newSlotDraft,
  slotBlocker,
  slotDraftFrom,
  slotPatch,
} from '../classes/slotDraft.ts';
import {
  cancelDateLine,
  canMarkNoShow,
  copyWeekLine,
  deleteSlotLine,
  removeBookingLine,
  sessionNote,
} from '../classes/slotWording.ts';
import { invitationFootnote, staffInvitationLine } from './staffInvitationWording.ts';

const viewer = (role: 'OWNER' | 'COACH' | 'FRONT_DESK', seat = {}): OrgViewer => ({
  role,
  isPlatformAdmin: false,
  permissions: permissionsOf({ role, ...seat }),
  assignableRoles: [],
});
const OWNER = memberEditRights(viewer('OWNER'));

const FILE: MemberFile = {
  memberId: 'm1',
  name: 'Ana Silva',
  email: 'ana@mail.test',
  status: 'ACTIVE',
  membershipStatus: 'ACTIVE',
  monthlyPriceCents: 12950,
  belt: ' brown',
  stripes: 1,
  referencePhotoCount: 0,
  checkedInNow: false,
  visits30d: 3,
  has247Access: false,
  photos: [],
  notes: [],
  passes: [],
  classes: { usePasses: false, passes: [], recent: [], today: '2026-03-09' },
};

describe('a member’s file', () => {
  const draft = memberDraftFrom(FILE);

  test('is read as typed texts, and changes only what was changed', () => {
    expect(draft).toMatchObject({ price: '129.50', belt: 'BROWN', phone: '' });
    expect(memberPatch(draft, { ...draft, price: '$129.5', name: 'Ana Silva ' }, OWNER)).toEqual({});
    expect(memberPatch(draft, { ...draft, email: '', price: '1,200' }, OWNER)).toEqual({
      email: '',
      monthlyPriceCents: 120_000,
    });
  });

  test.each([
    ['12,50', 1250],
    ['0,5', 50],
    ['1,234', 123_400],
    ['$1,234.50', 123_450],
    ['1.234,50', undefined],
    [' ', null],
  ])('reads the price %s as %s cents', (typed, cents) => {
    expect(readPrice(typed)).toBe(cents);
  });

  test('keeps a belt that the table doesn’t know, and what the viewer may not change', () => {
    const opened = memberDraftFrom({ ...FILE, belt: 'CORAL' });
    expect(memberPatch(opened, { ...opened, phone: '555' }, OWNER)).toEqual({ phone: '555' });
    const typed = { ...draft, price: '10', belt: 'BLACK', tierName: 'Gold', standing: 'FROZEN' as const };
    expect(memberPatch(draft, typed, memberEditRights(viewer('FRONT_DESK')))).toEqual({
      membershipStatus: 'FROZEN',
    });
    expect(memberPatch(draft, typed, memberEditRights(viewer('COACH', { canPromote: true })))).toEqual({
      belt: 'BLACK',
    });
  });

  test.each([
    [{}, {}, null],
    [{}, { name: ' ' }, 'Give them a name first.'],
    [{ userId: 'u1' }, { name: ' ' }, null],
    [{ email: 'odd' }, {}, null],
    [{}, { email: 'ana@' }, 'That email doesn’t look complete yet.'],
    [{}, { price: '12.345' }, 'Type the monthly price in dollars, like 129 or 129.50.'],
    [{}, { price: '1234567' }, 'Type the monthly price in dollars, like 129 or 129.50.'],
    [{ monthlyPriceCents: 0 }, { price: '' }, 'Type a monthly price, or 0 when they pay nothing.'],
    [{ monthlyPriceCents: null }, { price: '' }, null],
  ])('%o typed as %o says %s', (stored, typed, line) => {
    const file = { ...FILE, ...stored };
    const blocker = memberBlocker(file, { ...memberDraftFrom(file), ...typed }, OWNER);
    expect(blocker && t(blocker)).toBe(line);
  });

  test('is frozen with a reason by the desk, and without one by those who run memberships', () => {
    const frozen = { ...draft, standing: 'FROZEN' as const };
    expect(memberBlocker(FILE, frozen, memberEditRights(viewer('FRONT_DESK')))).not.toBeNull();
    expect(memberBlocker(FILE, frozen, OWNER)).toBeNull();
  });

  test('says at a glance what it holds', () => {
    const facts = memberFacts({
      ...FILE,
      phone: '555',
      emergencyContactName: ' Rui ',
      emergencyContactRelation: 'brother',
      emergencyContactPhone: '556',
      waiverSignedAt: new Date(2026, 2, 5, 12).toISOString(),
      waiverVersion: 'v2',
      monthlyPriceCents: 0,
      has247Access: true,
    });
    expect(
      facts.map(({ label, value }) => `${t(label)}: ${typeof value === 'string' ? value : t(value)}`),
    ).toEqual([
      'Contact: ana@mail.test · 555',
      'Emergency: Rui (brother) · 556',
      'Waiver: Signed Mar 5, 2026 (v2)',
      'Monthly: $0 a month',
      'Belt: Brown belt, 1 stripe',
      'Door access: 24/7',
    ]);
    expect(t(freezeLine({ frozenUntil: '2026-00-10', freezeReason: ' knee ' }))).toBe(
      'Until 2026-00-10 · knee',
    );
  });

  test('names the price that a card is charged, and none that nobody has agreed to', () => {
    const charged = {
      agreed: [{ planId: 'year', priceCents: 48_000, priceMonths: 12 }],
      on: '2026-04-01',
      state: 'RENEWS' as const,
    };
    const monthly = (planId: string) =>
      memberFacts({ ...FILE, planId, monthlyPriceCents: 9000, charged })
        .filter(({ label }) => t(label) === 'Monthly')
        .map(({ value }) => (typeof value === 'string' ? value : t(value)));
    expect(monthly('year')).toEqual(['$40 a month']);
    expect(monthly('dearer')).toEqual([]);
  });

  test('says what a save has done', () => {
    const promoted = { ...draft, belt: 'ORANGE', stripes: 2 };
    expect(t(memberSavedLine(' Ana Silva', { belt: 'ORANGE' }, promoted))).toBe(
      'Ana is now an orange belt, 2 stripes',
    );
    expect(t(memberSavedLine('Ana', { phone: '5' }, draft))).toBe('Ana’s file is saved');
  });
});

test('the roster counts people, names coaches shortly and says why it is empty', () => {
  expect(t(rosterMatchedLine(1204, 'ALL'))).toBe('1,204 people');
  expect(t(rosterMatchedLine(1, 'ALL'))).toBe('1 person');
  expect(t(rosterMatchedLine(1, 'ACTIVE'))).toBe('1 active');
  const coaches = ['Coach Sam Kerr', 'sam lee', 'Sam', 'Coach Bo Ito'];
  expect([
    ...coachChipNames(coaches.map((displayName) => ({ staffId: displayName, displayName }))).values(),
  ]).toEqual(['Sam K.', 'sam L.', 'Sam', 'Bo']);
  expect(t(emptyRosterLine('ALL', true, 'Sam K.'))).toBe('Nobody is assigned to Sam K. yet.');
  expect(t(emptyRosterLine('FROZEN', true, 'Sam K.'))).toBe('No members match that filter.');
  expect(t(removalCopy({ name: 'Ana Silva', status: 'INVITED' }, 'Forge').title)).toBe(
    'Cancel Ana’s invitation?',
  );
});

test('the desk looks for two letters, and checks in those who belong to the gym', () => {
  expect([' a ', ' an '].map(deskQuery)).toEqual([null, 'an']);
  expect(deskAction({ status: 'INVITED', checkedInNow: true })).toBeNull();
  expect(deskAction({ status: 'ACTIVE', checkedInNow: true })).toBe('checkOut');
  const steps = ['Logo', 'First class'].map((title, place) => ({
    title: { source: title },
    done: place < 1,
  }));
  expect(t(setupLine(steps))).toBe('1 of 2 set up · Next: First class');
  expect(t(setupLine([]))).toBe('0 of 0 set up');
});

test('a file lists what is ahead, and the last classes before it', () => {
  const booking = (
    bookingId: string,
    date: string | null,
    more: Partial<MemberBooking> = {},
  ): MemberBooking => ({
    bookingId,
    title: 'Ride',
    date,
    startMinutes: 600,
    status: 'BOOKED',
    checkedIn: false,
    ...more,
  });
  const all = [
    booking('later', '2026-03-12'),
    booking('here', '2026-03-09', { checkedIn: true }),
    booking('today', '2026-03-09'),
    booking('undated', null, { status: 'WAITLISTED' }),
    booking('missed', '2026-03-08', { status: 'NO_SHOW' }),
    booking('evening', '2026-03-08', { startMinutes: 1080 }),
  ];
  const names = (bookings: MemberBooking[]) => bookings.map(({ bookingId }) => bookingId);
  expect(names(bookedAhead(all, '2026-03-09'))).toEqual(['today', 'later']);
  expect(names(lastClasses(all, '2026-03-09', 3))).toEqual(['here', 'evening', 'missed']);
});

test('an admin changes a coach’s seat, and nobody the owner’s', () => {
  const admin = {
    ...viewer('OWNER'),
    role: 'ADMIN',
    assignableRoles: ['ADMIN', 'COACH', 'FRONT_DESK'],
  } as const;
  const coach = personActions({ role: 'COACH', canManage: true, isYou: false }, admin, 'BJJ');
  expect(coach).toMatchObject({ promoteSwitch: true, sellSwitch: true, remove: true, leave: false });
  expect(coach.roles).toEqual(['ADMIN', 'COACH', 'FRONT_DESK']);
  expect(personActions({ role: 'COACH', canManage: true, isYou: false }, admin, 'CLUB').promoteSwitch).toBe(
    false,
  );
  const owner = personActions({ role: 'OWNER', canManage: false, isYou: true }, viewer('OWNER'), 'BJJ');
  expect(owner).toMatchObject({ roles: [], handOver: false, remove: false, leave: false, editTitle: true });
});

describe('a class of the timetable', () => {
  const COACHES = [{ staffId: 's1', displayName: 'Bo Ito' }];
  const booking = (name: string, more: Partial<SlotBooking> = {}): SlotBooking => ({
    bookingId: name,
    name,
    status: 'BOOKED',
    checkedIn: false,
    ...more,
  });
  const SLOT: ScheduleSlot = {
    slotId: 'c1',
    title: 'Ride',
    kind: 'CLASS',
    dayOfWeek: 2,
    startMinutes: 18 * 60,
    durationMin: 45,
    capacity: 12,
    room: 'Studio',
    level: 'All levels',
    coachStaffId: 's1',
    roster: [booking('Ana')],
    waitlist: [booking('Rui', { status: 'WAITLISTED' })],
    date: '2026-03-11',
    bookedAhead: 7,
    mostBooked: 3,
  };

  test('is made for several weekdays, or for a single date', () => {
    const draft = { ...newSlotDraft(mondayFirst(4), COACHES, 'gone'), title: ' Ride ', capacity: 0 };
    const weekly = createSlotsRequest(
      { ...draft, days: [4, 0, 4].map(mondayFirst), numbered: true, coachStaffId: 's1' },
      1,
      COACHES,
    );
    expect(weekly).toMatchObject({
      weekOffset: 1,
      daysOfWeek: [0, 4],
      dayOfWeek: 0,
      title: 'Ride',
      capacity: 1,
      spotLabel: 'Place',
      coachName: 'Bo Ito',
    });
    const once = createSlotsRequest({ ...draft, oneTime: true, date: '2026-03-15' }, null, COACHES);
    expect(once).toMatchObject({ date: '2026-03-15', daysOfWeek: [6], coachStaffId: null });
    expect(once).not.toHaveProperty('weekOffset');
  });

  test('changes only what was changed, and never below those who are booked', () => {
    const draft = slotDraftFrom(SLOT);
    expect(slotPatch(SLOT, draft, COACHES, true)).toEqual({});
    expect(slotPatch(SLOT, { ...draft, coachStaffId: null, room: ' ' }, COACHES)).toEqual({
      clearCoach: true,
      room: 'Main Floor',
    });
    const blocker = slotBlocker({ ...draft, capacity: 2 }, SLOT.mostBooked);
    expect(blocker && t(blocker)).toBe('3 people are booked, so capacity can’t go below 3.');
  });

  test('has no-shows from the minute at which it begins, on the gym’s clock', () => {
    const at = (minute: number, today = '2026-03-11') =>
      canMarkNoShow(SLOT, booking('Ana'), { today, minute });
    expect([at(1079), at(1080), at(0, '2026-03-12'), at(1200, '2026-03-10')]).toEqual([
      false,
      true,
      true,
      false,
    ]);
  });

  test('says beforehand what happens to those who are booked', () => {
    expect(t(removeBookingLine('Ana', { ...SLOT, movesUp: true }, false))).toBe(
      'Ana loses their place in Ride at 6:00 PM. Rui, first on the waitlist, takes it.',
    );
    expect(t(removeBookingLine('Ana', { ...SLOT, movesUp: false }, false))).toContain('Everybody who waits');
    expect(t(deleteSlotLine(SLOT))).toContain('with its 7 bookings');
    expect(t(cancelDateLine(SLOT))).toBe(
      '1 person is booked and 1 on the waitlist. Everyone is released and told, and nothing they hold is used.',
    );
    expect(t(copyWeekLine([SLOT], [SLOT, SLOT]))).toBe(
      'This replaces next week’s 2 slots and their 4 bookings with this week’s 1 slot. This week’s bookings stay where they are.',
    );
    const note = sessionNote({ ...SLOT, substitute: true, usualCapacity: 20 });
    expect(note && t(note)).toBe('Substitute coach · 12 places today, usually 20');
  });
});

describe('invitations onto the team', () => {
  const NOW = Date.UTC(2026, 2, 9, 12);
  const HOUR = 3_600_000;
  const after = (ms: number) => new Date(NOW + ms).toISOString();

  test.each([
    [10_000, 'in 1 min'],
    [0, 'now'],
    [1.5 * HOUR, 'in 2 hr'],
    [30 * HOUR, 'tomorrow'],
    [36 * HOUR, 'in 2 days'],
  ])('with %i ms left, one expires %s', (left, until) => {
    const invitation = { kind: 'STAFF', role: 'COACH', expiresAt: after(left) } as const;
    expect(t(invitationFootnote(invitation, NOW))).toBe(`Expires ${until}`);
  });

  test('are dated from when they were last sent', () => {
    const sent = { status: 'SENT', createdAt: after(-90 * HOUR), expiresAt: after(72 * HOUR) } as const;
    expect(t(staffInvitationLine({ ...sent, lastSentAt: after(-2 * HOUR), invitedBy: 'Bo' }, NOW))).toBe(
      'Sent 2 hr ago by Bo · expires in 3 days',
    );
    expect(t(staffInvitationLine({ ...sent, status: 'DECLINED' }, NOW))).toBe('Said no thanks');
  });

  test('keep those who weren’t invited', () => {
    const people = ['a@x.test', 'b@x.test'].map(emailInvitee);
    expect(addInvitee(people, emailInvitee(' A@x.test'))).toHaveLength(2);
    expect(keepFailed(people, '', [{ email: 'B@x.test', reason: 'On the team' }])).toEqual([people[1]]);
  });
});
