import type { GymNiche } from '@corvanta/shared/src/gyms/gymNiches';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { Gym, GymBusiness, GymDoor, WorkoutOfDay } from '../world/GymWorld';
import type { DemoPerson } from './people.table';
import type { ClassTemplate } from './week/buildSchedule';

/** Everything that is known of a gym that doesn't exist. */
export interface DemoGym {
  profile: Omit<Gym, 'floor'> & {
    /** The end of its public address. */
    slug: string;
    /** Under which it is found, too. */
    aliases: readonly string[];
    niche: GymNiche;
    addressLine: string;
    capacity: number;
    current: number;
  };
  doors: readonly Omit<GymDoor, 'gymId'>[];
  /** What people can learn and train there. */
  programs: readonly string[];
  weekdays: readonly DemoClass[];
  saturday: readonly DemoClass[];
  sunday: readonly DemoClass[];
  plans: readonly DemoPlan[];
  business: Omit<GymBusiness, 'gymId'>;
  team: readonly DemoStaff[];
  members: readonly DemoMember[];
  lifts?: readonly DemoLift[];
  mat?: readonly DemoMat[];
  wod?: Omit<WorkoutOfDay, 'gymId'>;
  spa?: readonly SpaService[];
}

export interface DemoClass extends ClassTemplate {
  name: string;
  durationMin: number;
  coach: DemoPerson;
  room: string;
  waitlist?: number;
}

export interface DemoPlan {
  id: string;
  name: string;
  priceUsd: number;
  per: Phrase;
  members: number;
}

export interface DemoStaff {
  person: DemoPerson;
  role: 'OWNER' | 'ADMIN' | 'COACH' | 'FRONT_DESK';
  task: string;
}

export interface DemoMember {
  person: DemoPerson;
  planId: string;
  /** Months. */
  since: number;
  visits: number;
}

export interface DemoLift {
  id: string;
  person: DemoPerson;
  lift: string;
  lb: number;
}

export interface DemoMat {
  person: DemoPerson;
  belt: 'white' | 'blue' | 'purple' | 'brown' | 'black';
  stripes: number;
  hours: number;
}

export interface SpaService {
  id: string;
  name: string;
  minutes: number;
  /** Those of today that are still free. */
  times: readonly string[];
}
