import type { OrgNicheEnum } from '../api/valueSets/orgNicheEnum.generated.ts';
import type { BookingRules } from './classes/BookingRules.ts';
import type { GymOrg } from './GymOrg.ts';

/** The steps that a new gym has taken. */
export interface OrgSetup {
  logo: boolean;
  firstClass: boolean;
  team: boolean;
  members: boolean;
  payments: boolean;
}

/** The whole record of a gym, for those who work there. */
export interface OrgDetail extends GymOrg {
  floorCapacity?: number | null;
  addressLine?: string | null;
  postalCode?: string | null;
  contactEmail?: string | null;
  phone?: string | null;
  websiteUrl?: string | null;
  timeZone: string;
  /** Holds `mark`, `logo` and `kit`, and what else the gym's brand has. */
  brand?: Record<string, unknown> | null;
  demoMode?: boolean;
  rules: BookingRules;
  setup: OrgSetup;
}

export interface NewOrg {
  name: string;
  timeZone: string;
  shortName?: string;
  slug: string;
  niche: OrgNicheEnum;
  city?: string;
  region?: string;
  brandAccent?: string;
  monogram?: string;
  /** The owner's, in which the first plans are named. */
  language?: string;
}

export interface OrgSlugCheck {
  isFree: boolean;
  /** For people to read. */
  reason?: string | null;
}
