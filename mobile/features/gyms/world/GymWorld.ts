import type { OrgRoleEnum } from '@corvanta/shared/src/api/valueSets/orgRoleEnum.generated';
import type { LiveOrg, OrgInvitation } from '@corvanta/shared/src/gyms/LiveOrg';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { AvatarPicture } from '#/components/kit/Avatar';

/** What a gym may see of its members' own training. */
export type ShareKey = 'checkIns' | 'lifts' | 'matHours' | 'workouts' | 'body';

export interface Gym {
  /** Of a real gym its `orgId`. */
  id: string;
  name: string;
  shortName: string;
  brandColor: string;
  /** Reads on the brand colour. */
  onBrandText?: string;
  accentColor?: string;
  /** The name as a logotype. */
  wordmark?: string;
  tagline?: string;
  city: string;
  /** Everything else stays with the member. */
  shares: readonly ShareKey[];
  floor?: GymFloor;
  /** A fitness club, with a spa and a pass of its own. */
  club?: true;
}

export interface GymFloor {
  capacity: number;
  current: number;
  /** Some of those who are there, by name. */
  people?: readonly string[];
}

export interface GymDoor {
  id: string;
  gymId: string;
  name: string;
  distanceFt: number;
  /** Everybody on the team may open it. */
  staffCanUnlock: boolean;
  /** When it locks itself. */
  autoLock: Phrase;
}

/** A class of the day. */
export interface GymClass {
  id: string;
  gymId: string;
  title: string;
  startMinutes: number;
  durationMin?: number;
  coach?: string;
  room?: string;
  /** Classes without one take whoever comes. */
  capacity?: number;
  booked?: number;
  waitlist?: number;
  checkedIn?: number;
  done?: boolean;
}

export interface GymBusiness {
  gymId: string;
  activeMembers: number;
  newThisMonth: number;
  /** Of this month so far. */
  revenueUsd: number;
  /** For each day of the week, from Monday. */
  visits: readonly number[];
}

export interface WorkoutOfDay {
  id: string;
  gymId: string;
  name: string;
  lines: readonly string[];
}

export interface MatEntry {
  id: string;
  gymId: string;
  athlete: string;
  belt: string;
  stripes: number;
  matHoursThisMonth: number;
}

/** Where somebody acts: for themselves, or for a gym that they run or work for. */
export type GymContext = PersonalContext | RunGymContext;

export interface PersonalContext {
  kind: 'personal';
  id: string;
  name: string;
  subtitle: Phrase;
  picture?: AvatarPicture | undefined;
}

export interface RunGymContext {
  kind: 'gym';
  id: string;
  gymId: string;
  name: string;
  /** Corvanta's administrators have none. */
  role: OrgRoleEnum | null;
  /** Only real gyms have it. */
  live?: LiveOrg;
}

/** What the gyms of a world hold. */
export interface GymTables {
  gyms: readonly Gym[];
  doors: readonly GymDoor[];
  classes: readonly GymClass[];
  business: readonly GymBusiness[];
  wods: readonly WorkoutOfDay[];
  matEntries: readonly MatEntry[];
  contexts: readonly GymContext[];
}

/** The real gyms in which somebody has a seat. */
export interface LiveWorld {
  personal: PersonalContext;
  gyms: readonly Gym[];
  contexts: readonly RunGymContext[];
  invitations: readonly OrgInvitation[];
}

/** A trial gym, which lives as long as the screen on which it was set up. */
export interface LaunchedGym {
  gym: Gym;
  doors: readonly GymDoor[];
  business: GymBusiness;
  classes: readonly GymClass[];
  wod?: WorkoutOfDay;
  matEntries: readonly MatEntry[];
  chargeItems: readonly ChargeItem[];
  openedLabel: Phrase;
  context: RunGymContext;
  /** How many members came along from another system. */
  importedMembers: number;
  setup: GymSetup;
}

/** A plan, and what it brings in this month. */
export interface ChargeItem {
  id: string;
  name: Phrase;
  members: number;
  amountCents: number;
}

export interface GymSetup {
  stripeConnected: boolean;
  dailyPayouts: boolean;
  smartRetries: boolean;
  tapToPay: boolean;
  waiver: boolean;
  tiers: Readonly<Record<string, boolean>>;
  importSource: string | null;
}
