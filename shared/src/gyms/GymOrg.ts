import type { OrgNicheEnum } from '../api/valueSets/orgNicheEnum.generated.ts';

/** A gym as everybody sees it who has to do with it. */
export interface GymOrg {
  orgId: string;
  /** Its public address ends on it. */
  slug: string;
  name: string;
  /** May be empty: the name stands in. */
  shortName: string;
  city?: string | null;
  region?: string | null;
  niche: OrgNicheEnum;
  tagline?: string | null;
  brandAccent: string;
  /** The colour of texts on `brandAccent`. */
  brandOnAccent: string;
  monogram: string;
  /** A short address of the logo. */
  markUrl?: string | null;
}
