import type { OrgRoleEnum } from '@corvanta/shared/src/api/valueSets/orgRoleEnum.generated';
import type { BookingRules } from '@corvanta/shared/src/gyms/classes/BookingRules';
import type { NewOrg } from '@corvanta/shared/src/gyms/OrgDetail';
import type { StoredGym, StoredPlan } from '../gyms/openGyms.ts';
import type { StoredSlot } from '../gyms/openTimetable.ts';

interface SeededClass extends Partial<Pick<StoredSlot, 'kind' | 'category' | 'spotLabel' | 'level'>> {
  title: string;
  /** From 0, Monday. */
  days: readonly number[];
  /** On the clock. */
  at: string;
  minutes: number;
  capacity: number;
  room: string;
  /** By their handle. */
  coach?: string;
}

interface SeededGym {
  org: Omit<NewOrg, 'timeZone'>;
  more: Partial<StoredGym>;
  rules: Partial<BookingRules>;
  plans: readonly Omit<StoredPlan, 'planId'>[];
  /** By their handles, the owner first. */
  team: readonly (readonly [userName: string, role: OrgRoleEnum, title?: string])[];
  /** With the place of their plan. Null has none. */
  members: readonly (readonly [userName: string, plan: number | null])[];
  /** How many are on the roster without an account. */
  walkIns: number;
  invited: readonly string[];
  /** Has said no. */
  declined: string;
  /** Onto the team, by handle or address. */
  asked: readonly (readonly [to: string, role: OrgRoleEnum])[];
  classes: readonly SeededClass[];
}

const WEEKDAYS = [0, 1, 2, 3, 4];

/** Three gyms of different kinds. */
export const GYMS: readonly SeededGym[] = [
  {
    org: {
      name: 'North Dock Strength',
      shortName: 'North Dock',
      slug: 'north-dock',
      niche: 'STRENGTH',
      city: 'Zurich',
      region: 'ZH',
      brandAccent: '#b91c1c',
      monogram: 'ND',
    },
    more: {
      tagline: 'Heavy things, kind people',
      floorCapacity: 40,
      addressLine: 'Dock Road 3',
      postalCode: '8005',
      contactEmail: 'hello@northdock.example',
      phone: '+41 44 555 01 20',
    },
    rules: {
      bookingWindowDays: 10,
      lateCancelHr: 6,
      lateCancelFeeUsd: 10,
      noShowFeeUsd: 15,
      forfeitClass: true,
    },
    plans: [
      {
        name: '8 classes a month',
        kind: 'MEMBERSHIP',
        classes: 8,
        classPeriod: 'MONTH',
        priceCents: 8900,
        priceMonths: 1,
      },
      {
        name: 'Unlimited',
        kind: 'MEMBERSHIP',
        classes: null,
        classPeriod: 'MONTH',
        priceCents: 13_900,
        priceMonths: 1,
      },
      {
        name: 'Unlimited, a whole year',
        kind: 'MEMBERSHIP',
        classes: null,
        classPeriod: 'MONTH',
        priceCents: 139_000,
        priceMonths: 12,
      },
      {
        name: '10 classes',
        kind: 'PUNCHCARD',
        classes: 10,
        validDays: 120,
        startsOnFirstUse: true,
        priceCents: 15_000,
      },
      {
        name: 'Day pass',
        kind: 'DAY_PASS',
        classes: null,
        validDays: 1,
        startsOnFirstUse: true,
        priceCents: 2000,
      },
      {
        name: 'First week',
        kind: 'PUNCHCARD',
        classes: 3,
        validDays: 7,
        startsOnFirstUse: true,
        priceCents: 2500,
        forNewMembers: true,
      },
    ],
    team: [
      ['coach', 'OWNER', 'Founder'],
      ['veteran', 'ADMIN'],
      ['mia.torres', 'COACH', 'Head coach'],
      ['omar.h', 'COACH'],
      ['lena_park', 'FRONT_DESK'],
    ],
    members: [
      ['rising', 0],
      ['veteran', 1],
      ['noahweber', 1],
      ['priya.lifts', 0],
      ['client', 0],
    ],
    walkIns: 12,
    invited: ['sofia.r'],
    declined: 'grace_oh',
    asked: [
      ['noahweber', 'COACH'],
      ['hannah.b@mail.example', 'FRONT_DESK'],
    ],
    classes: [
      {
        title: 'Barbell basics',
        days: [0, 2, 4],
        at: '7:00',
        minutes: 60,
        capacity: 8,
        room: 'Main Floor',
        coach: 'mia.torres',
      },
      {
        title: 'Lunch lift',
        days: WEEKDAYS,
        at: '12:15',
        minutes: 45,
        capacity: 10,
        room: 'Main Floor',
        coach: 'omar.h',
      },
      {
        title: 'Squat clinic',
        days: [1, 3],
        at: '18:00',
        minutes: 75,
        capacity: 6,
        room: 'Platforms',
        coach: 'mia.torres',
        level: 'Some experience',
      },
      {
        title: 'Evening strength',
        days: WEEKDAYS,
        at: '19:30',
        minutes: 60,
        capacity: 8,
        room: 'Main Floor',
        coach: 'omar.h',
      },
      {
        title: 'Open gym',
        days: [5, 6],
        at: '9:00',
        minutes: 240,
        capacity: 40,
        room: 'Main Floor',
        kind: 'OPEN',
      },
      {
        title: 'First steps',
        days: [5],
        at: '10:00',
        minutes: 60,
        capacity: 6,
        room: 'Platforms',
        kind: 'INTRO',
        coach: 'mia.torres',
      },
    ],
  },
  {
    org: {
      name: 'Tidal Studio',
      shortName: 'Tidal',
      slug: 'tidal-studio',
      niche: 'STUDIO',
      city: 'Zurich',
      region: 'ZH',
      brandAccent: '#facc15',
      monogram: 'TS',
    },
    more: { tagline: 'Ride, stretch, breathe' },
    rules: {
      bookingWindowDays: 13,
      lateCancelHr: 12,
      lateCancelFeeUsd: 12,
      maxPerDay: 2,
      bookingClosesMin: 15,
    },
    plans: [
      {
        name: 'All classes',
        kind: 'MEMBERSHIP',
        classes: null,
        classPeriod: 'MONTH',
        priceCents: 15_900,
        priceMonths: 1,
      },
      {
        name: 'Mat only',
        kind: 'MEMBERSHIP',
        classes: 2,
        classPeriod: 'WEEK',
        priceCents: 7900,
        priceMonths: 1,
        categories: ['Mat'],
      },
      {
        name: '10 classes',
        kind: 'PUNCHCARD',
        classes: 10,
        validDays: 90,
        startsOnFirstUse: true,
        priceCents: 18_000,
      },
      { name: 'Single class', kind: 'PUNCHCARD', classes: 1, validDays: 30, priceCents: 2400 },
    ],
    team: [
      ['veteran', 'OWNER'],
      ['priya.lifts', 'COACH'],
      ['sofia.r', 'COACH'],
    ],
    members: [
      ['rising', null],
      ['mia.torres', 0],
      ['kenji.t', 1],
    ],
    walkIns: 10,
    invited: ['aisha.m'],
    declined: 'tomfoxx',
    asked: [['client', 'FRONT_DESK']],
    classes: [
      {
        title: 'Sunrise ride',
        days: WEEKDAYS,
        at: '6:45',
        minutes: 45,
        capacity: 12,
        room: 'Bike room',
        category: 'Ride',
        spotLabel: 'Bike',
        coach: 'priya.lifts',
      },
      {
        title: 'Slow flow',
        days: [0, 2, 4, 6],
        at: '9:30',
        minutes: 60,
        capacity: 14,
        room: 'Upstairs',
        category: 'Mat',
        coach: 'sofia.r',
      },
      {
        title: 'Reformer',
        days: [1, 3, 5],
        at: '17:30',
        minutes: 55,
        capacity: 6,
        room: 'Reformers',
        category: 'Reformer',
        spotLabel: 'Reformer',
        coach: 'sofia.r',
      },
      {
        title: 'Evening ride',
        days: [0, 1, 2, 3],
        at: '18:45',
        minutes: 45,
        capacity: 12,
        room: 'Bike room',
        category: 'Ride',
        spotLabel: 'Bike',
        coach: 'priya.lifts',
      },
    ],
  },
  {
    org: {
      name: 'Harbour Jiu-Jitsu',
      shortName: 'Harbour',
      slug: 'harbour-jiu-jitsu',
      niche: 'BJJ',
      city: 'Portland',
      region: 'OR',
      brandAccent: '#1d4ed8',
      monogram: 'HJJ',
    },
    more: { tagline: 'Leave your shoes and your ego at the door', isDated: false },
    rules: { usePasses: false, bookingWindowDays: 7, waitlistMax: 0 },
    plans: [
      {
        name: 'Unlimited mats',
        kind: 'MEMBERSHIP',
        classes: null,
        classPeriod: 'MONTH',
        priceCents: 14_500,
        priceMonths: 1,
      },
      {
        name: 'Drop-in',
        kind: 'DAY_PASS',
        classes: 1,
        validDays: 1,
        startsOnFirstUse: true,
        priceCents: 3000,
      },
    ],
    team: [
      ['coach', 'OWNER'],
      ['kenji.t', 'COACH', 'Black belt'],
    ],
    members: [
      ['omar.h', 0],
      ['jonas_runs', 0],
    ],
    walkIns: 8,
    invited: ['rising'],
    declined: 'big_eddie',
    asked: [['veteran', 'ADMIN']],
    classes: [
      {
        title: 'Fundamentals',
        days: [0, 2, 4],
        at: '18:00',
        minutes: 60,
        capacity: 20,
        room: 'Mat 1',
        coach: 'kenji.t',
      },
      {
        title: 'No-gi',
        days: [1, 3],
        at: '19:00',
        minutes: 75,
        capacity: 18,
        room: 'Mat 1',
        coach: 'kenji.t',
        level: 'Blue belt and up',
      },
      {
        title: 'Open mat',
        days: [5],
        at: '10:00',
        minutes: 120,
        capacity: 30,
        room: 'Both mats',
        kind: 'OPEN',
      },
    ],
  },
];

/** People on the rosters who have no account. */
export const WALK_INS = [
  'Alma Reyes',
  'Bruno Costa',
  'Carla Weiss',
  'Dmitri Volkov',
  'Emma Lindgren',
  'Farid Nasser',
  'Greta Hahn',
  'Hugo Martins',
  'Ida Sorensen',
  'Jamal Brooks',
  'Kaya Demir',
  'Leo Fontaine',
  'Marta Kowalska',
  'Nils Eriksen',
  'Olga Marin',
  'Pedro Alves',
  'Qiu Lan',
  'Rita Moreau',
  'Stefan Bauer',
  'Tomoko Ito',
  'Ugo Ferri',
  'Vera Novak',
  'Will Harper',
  'Xenia Petrou',
  'Yusuf Kaplan',
  'Zara Ahmed',
  'Anton Berg',
  'Bella Rossi',
  'Cem Aydin',
  'Dana Levy',
];

/** What staff write down of members. */
export const NOTES = [
  'Left shoulder: no overhead work until the physio has seen it.',
  'Prefers mornings. Ask about the spring meet.',
  'Trains for a first half marathon. Keep squats light on Fridays.',
  'Brings a friend next week.',
];
