import type { MemberGymClassOffer } from '@corvanta/shared/src/gyms/MemberGym';
import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import { FACES } from '../../../content/faces/faces.table.ts';
import { parseClockTime } from '@corvanta/shared/src/utils/clockTime';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { weekStartIso } from '@corvanta/shared/src/utils/weekStartIso';
import { findAccount } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { openFiles } from '../gyms/staff/openFiles.ts';
import { openOrgInvitations } from '../gyms/staff/openOrgInvitations.ts';
import type { StoredBooking } from '../gyms/bookingRows.ts';
import { createGym } from '../gyms/createGym.ts';
import { openBookings } from '../gyms/openBookings.ts';
import { openGyms, type StoredGym, USUAL_RULES } from '../gyms/openGyms.ts';
import { openHoldings } from '../gyms/openHoldings.ts';
import { openMembers, type StoredMember } from '../gyms/openMembers.ts';
import { PLAN, sellerOf } from '../gyms/planOrders.ts';
import { openStaff } from '../gyms/openStaff.ts';
import { openTimetable } from '../gyms/openTimetable.ts';
import { openVisits } from '../gyms/openVisits.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openPaymentAccounts } from '../payments/openPaymentAccounts.ts';
import { openPayments } from '../payments/openPayments.ts';
import { GYMS, NOTES, WALK_INS } from './gyms.table.ts';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/** Nothing is charged to those with whom people try the app out: they may leave any gym at once. */
const TRIED_OUT = new Set(['rising', 'veteran', 'client']);

/** Three gyms with their teams, members, classes and a month of visits. `rising` is in two, and invited by the third. */
export function giveGyms(context: ServerContext) {
  const gyms = openGyms(context);
  let walkIns = 0;
  for (const seeded of GYMS) {
    // Data of an earlier day may lack some of these people.
    const isWhole = peopleOf(seeded).every((userName) => findSeeded(context, userName));
    if (gyms.findBySlug(seeded.org.slug) || !isWhole) continue;
    const names = WALK_INS.slice(walkIns, (walkIns += seeded.walkIns));
    inTransaction(context, () => giveGym(context, seeded, names));
  }
}

/** Whoever has an account. */
const peopleOf = ({ team, members, asked, invited, declined }: (typeof GYMS)[number]) =>
  [...[...team, ...members, ...asked].map(([one]) => one), ...invited, declined].filter(
    (one) => !one.includes('@'),
  );

const findSeeded = (context: ServerContext, userName: string) =>
  findAccount(context, { column: 'email', value: `${userName}@example.com` });

function giveGym(context: ServerContext, seeded: (typeof GYMS)[number], walkIns: readonly string[]) {
  const find = (userName: string) => findSeeded(context, userName)?.userId ?? '';
  const [[owner], ...team] = seeded.team as [(typeof seeded.team)[number], ...(typeof seeded.team)[number][]];
  const org = { ...seeded.org, timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone };
  const rules = { ...USUAL_RULES, ...seeded.rules };
  const gym = createGym(context, find(owner), org, { ...seeded.more, rules, plans: seeded.plans });
  const staff = openStaff(context);
  for (const [userName, role, title] of team) staff.add(gym, find(userName), role, title);
  const accounts = openPaymentAccounts(context);
  accounts.begin(`gym:${gym.orgId}`);
  accounts.sendForms(`gym:${gym.orgId}`, 'done');

  const members = openMembers(context);
  const longAgo = openMembers({ ...context, now: () => context.now() - 200 * DAY });
  const plans = openGyms(context).plans(gym.orgId);
  const toFile = (plan: MemberGymClassOffer | undefined) =>
    plan ? { planId: plan.planId, tierName: plan.name, monthlyPriceCents: plan.priceCents ?? 0 } : {};
  const memberships = plans.filter(({ kind }) => kind === 'MEMBERSHIP');
  const own = seeded.members.map(([userName, plan]) => {
    const invited = members.invite(gym, find(userName), find(owner));
    return longAgo.join(gym, { ...invited, file: toFile(plans[plan ?? -1]) });
  });
  const others = walkIns.map((name, place) =>
    addWalkIn(
      context,
      gym,
      longAgo.join(
        gym,
        members.add({
          orgId: gym.orgId,
          name,
          status: 'ACTIVE',
          file: toFile(memberships[place % memberships.length]),
        }),
      ),
      place,
    ),
  );
  for (const userName of seeded.invited) members.invite(gym, find(userName), find(owner));
  const byAddress = { email: 'jo@mail.example', invitedEmail: 'jo@mail.example', invitedBy: find(owner) };
  members.add({ orgId: gym.orgId, name: 'jo@mail.example', status: 'INVITED', file: byAddress });
  const refusing = members.invite(gym, find(seeded.declined), find(owner));
  members.change(refusing, { status: 'DECLINED' });
  const invitations = openOrgInvitations(context);
  for (const [to, role] of seeded.asked) {
    const whom = to.includes('@') ? { email: to } : { userId: find(to) };
    const terms = { kind: 'STAFF', title: null, message: null, invitedBy: find(owner) } as const;
    invitations.add({ ...terms, ...whom, orgId: gym.orgId, role });
  }

  giveClasses(context, gym, seeded.classes, find);
  const [, holder] = others;
  if (holder) giveOtherPasses(context, gym, holder);
  giveFiles(context, gym, [...own, ...others]);
  const active = [...own, ...others].filter(({ status }) => status === 'ACTIVE');
  giveVisits(context, active);
  givePayments(
    context,
    gym,
    own.filter((_, place) => !TRIED_OUT.has(seeded.members[place]?.[0] ?? '')),
  );
  const [rising] = own;
  if (rising && seeded.members[0]?.[0] === 'rising') givePast(context, gym, rising);
  giveBookings(context, gym, active);
}

/** They have paid for their plans by card these days. */
function givePayments(context: ServerContext, gym: StoredGym, members: readonly StoredMember[]) {
  for (const [daysAgo, { userId, memberId, file }] of members.entries()) {
    const { planId, tierName, monthlyPriceCents } = file;
    if (!userId || !planId || !tierName || !monthlyPriceCents) continue;
    const payments = openPayments({ ...context, now: () => context.now() - daysAgo * DAY });
    const id = `membership-${memberId}`;
    const terms = { title: tierName, amountCents: monthlyPriceCents, interval: 'MONTH' } as const;
    payments.ask({ id, seller: sellerOf(gym), payerId: userId, subject: `${PLAN}${planId}`, ...terms });
    payments.pay(id, 'paid');
  }
}

/** One of each kind that a desk meets. */
function addWalkIn(
  context: ServerContext,
  gym: StoredGym,
  member: StoredMember,
  place: number,
): StoredMember {
  const members = openMembers(context);
  const { date } = openGyms(context).timeIn(gym);
  const email = `${member.name.toLowerCase().replace(' ', '.')}@mail.example`;
  const waiverSignedAt = place % 4 === 3 ? null : new Date(context.now() - (190 - place) * DAY).toISOString();
  const belts =
    gym.niche === 'BJJ' ? { belt: ['WHITE', 'BLUE', 'PURPLE'][place % 3] ?? null, stripes: place % 4 } : {};
  const file = { ...member.file, email, waiverSignedAt, waiverVersion: '2', ...belts };
  const states: Partial<StoredMember>[] = [
    {},
    {},
    { membershipStatus: 'TRIAL' },
    { membershipStatus: 'PAST_DUE' },
    {
      membershipStatus: 'FROZEN',
      frozenUntil: addDaysYmd(date, 20),
      file: { ...file, freezeReason: 'Knee surgery' },
    },
    { membershipStatus: 'CANCELLED' },
    { status: 'LEFT', membershipStatus: 'CANCELLED' },
  ];
  return members.change(member, { file, ...states[place] });
}

function giveClasses(
  context: ServerContext,
  gym: StoredGym,
  classes: (typeof GYMS)[number]['classes'],
  find: (userName: string) => string,
) {
  const timetable = openTimetable(context);
  const team = openStaff(context).list(gym.orgId);
  const monday = weekStartIso(openGyms(context).timeIn(gym).date, 1);
  for (const { days, at, minutes, coach, level = 'All levels', kind = 'CLASS', ...rest } of classes) {
    const seat = coach ? team.find(({ userId }) => userId === find(coach)) : undefined;
    const account = seat && findAccount(context, { column: 'user_id', value: seat.userId });
    const { hour = 0, minute = 0 } = parseClockTime(at) ?? {};
    for (const day of days) {
      // An undated timetable has this week and the next one.
      for (const week of gym.isDated ? [0] : [0, 7]) {
        timetable.save({
          ...rest,
          kind,
          level,
          slotId: `${gym.slug}-${rest.title.toLowerCase().replaceAll(' ', '-')}-${day + week}`,
          orgId: gym.orgId,
          startMinutes: hour * 60 + minute,
          durationMin: minutes,
          coachStaffId: seat?.staffId ?? null,
          coachName: account?.settings.creatorProfile?.displayName ?? null,
          date: addDaysYmd(monday, day + week),
          isWeekly: gym.isDated,
        });
      }
    }
  }
}

/** Photos by which the desk knows people, notes, and who coaches whom. */
function giveFiles(context: ServerContext, gym: StoredGym, members: readonly StoredMember[]) {
  const files = openFiles(context);
  const coaches = openStaff(context)
    .list(gym.orgId)
    .filter(({ role }) => role === 'COACH');
  for (const [place, member] of members.entries()) {
    const { memberId, name } = member;
    const coach = coaches[place % (coaches.length + 1)];
    if (coach) openMembers(context).change(member, { coachStaffId: coach.staffId });
    const face = name.toLowerCase().replace(' ', '.');
    if (!member.userId && face in FACES) {
      const photo = { photoId: `${memberId}-face`, kind: 'DESK_ID', setAsPrimaryDeskPhoto: true } as const;
      files.addPhoto(memberId, photo, () => `${CONTENT_HOST}faces/${face}.webp`);
    }
    const note = NOTES[place % (NOTES.length * 2)];
    const at = openFiles({ ...context, now: () => context.now() - (place + 1) * 2 * DAY });
    if (note)
      at.addNote(memberId, 'Cara Lindqvist', { noteId: `${memberId}-note`, pinned: place === 0, body: note });
  }
}

/** Two or three times a week, in the morning or after work. Some are in right now. */
function giveVisits(context: ServerContext, members: readonly StoredMember[]) {
  const nowMs = context.now();
  for (const [place, member] of members.entries()) {
    const comeAt = (ms: number) => openVisits({ ...context, now: () => ms });
    for (let day = 28 - (place % 3); day > 0; day -= 2 + (place % 2)) {
      const cameAt = nowMs - day * DAY - (place % 5) * HOUR;
      comeAt(cameAt).checkIn(member, place % 2 ? 'DESK' : 'APP');
      comeAt(cameAt + (55 + place * 3) * 60_000).checkOut(member);
    }
    if (place % 3 === 1) comeAt(nowMs - (10 + place * 7) * 60_000).checkIn(member, 'DESK');
  }
}

/** The next days fill up. One class is full, and one is called off. */
function giveBookings(context: ServerContext, gym: StoredGym, members: readonly StoredMember[]) {
  const bookings = openBookings(context);
  const timetable = openTimetable(context);
  const { date, minute } = openGyms(context).timeIn(gym);
  const ahead = timetable
    .occurrences(gym, date, addDaysYmd(date, 8))
    .filter((one) => one.kind === 'CLASS' && (one.date > date || one.startMinutes > minute + 90));
  for (const [place, one] of ahead.entries()) {
    const isFull = place === 2;
    const coming = isFull ? one.capacity + 2 : (place * 5 + 3) % Math.min(one.capacity, members.length);
    const others = members.slice(1);
    for (let turn = 0; turn < Math.min(coming, others.length); turn += 1) {
      const member = others[(place + turn) % others.length];
      if (member) bookings.putIn(gym, member, one, { bookingId: `${one.slotId}-${one.date}-${turn}` });
    }
    for (let turn = others.length; turn < coming; turn += 1) {
      const guest = { memberId: null, name: `Guest ${turn - others.length + 1}` };
      bookings.putIn(gym, guest, one, { bookingId: `${one.slotId}-${one.date}-${turn}` });
    }
    if (place === 4) {
      bookings.callOff(gym, one);
      timetable.changeSession(one, { cancelled: true, cancelReason: 'The coach is ill' });
    }
  }
  const [first] = members;
  const [next] = ahead.filter((one) => one.date > date);
  if (first && next) bookings.putIn(gym, first, next, { bookingId: `${next.slotId}-${next.date}-own` });
}

/** One has run out, one begins later, and one was taken back. */
function giveOtherPasses(context: ServerContext, gym: StoredGym, { memberId }: StoredMember) {
  const plans = openGyms(context).plans(gym.orgId);
  const brief = plans.find(({ kind, startsOnFirstUse }) => kind !== 'MEMBERSHIP' && !startsOnFirstUse);
  if (!brief) return;
  for (const [days, name] of [
    [-60, 'old'],
    [20, 'next'],
    [0, 'void'],
  ] as const) {
    const at = openHoldings({ ...context, now: () => context.now() + days * DAY });
    at.givePass(gym, memberId, brief, `${memberId}-${name}`);
  }
  openHoldings(context).setVoid(memberId, `${memberId}-void`, true);
}

/** What somebody did in the last weeks: came, missed a class, and cancelled another one late. */
function givePast(context: ServerContext, gym: StoredGym, member: StoredMember) {
  const bookings = openBookings(context);
  const { date } = openGyms(context).timeIn(gym);
  const plans = openGyms(context).plans(gym.orgId);
  const holdings = openHoldings(context);
  const past = openHoldings({ ...context, now: () => context.now() - 20 * DAY });
  const passId = `${gym.slug}-pass`;
  const byPass = !member.file.planId;
  const [single, ten] = [
    plans.at(-1),
    plans.find(({ classes, kind }) => kind === 'PUNCHCARD' && classes === 10),
  ];
  if (byPass && single && ten) {
    past.givePass(gym, member.memberId, single, `${passId}-single`);
    holdings.givePass(gym, member.memberId, ten, passId);
  }
  const classes = openTimetable(context).list(gym.orgId);
  const states: Partial<StoredBooking>[] = [
    { checkedIn: true },
    { status: 'NO_SHOW', penalty: 'CLASS_USED' },
    { checkedIn: true, ...(byPass && { passId: `${passId}-single`, paidName: single?.name ?? null }) },
    { status: 'LATE_CANCEL', penalty: 'FEE', feeCents: gym.rules.lateCancelFeeUsd * 100 },
    { status: 'LATE_CANCEL', penalty: 'FEE', feeCents: gym.rules.lateCancelFeeUsd * 100, forgiven: true },
  ];
  for (const [place, state] of states.entries()) {
    bookings.save({
      bookingId: `${gym.slug}-past-${place}`,
      orgId: gym.orgId,
      slotId: 'past',
      date: addDaysYmd(date, -3 - place * 4),
      memberId: member.memberId,
      status: 'BOOKED',
      name: member.name,
      title: classes[place % classes.length]?.title ?? '',
      startMinutes: classes[place % classes.length]?.startMinutes ?? 0,
      checkedIn: false,
      spot: null,
      paidBy: byPass ? 'PASS' : 'MEMBERSHIP',
      paidName: byPass ? (ten?.name ?? null) : (member.file.tierName ?? null),
      passId: byPass ? passId : null,
      penalty: 'NOTHING',
      feeCents: 0,
      feePaid: false,
      forgiven: false,
      ...state,
    });
  }
}
