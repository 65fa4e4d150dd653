import type { OrgNicheEnum } from '../api/valueSets/orgNicheEnum.generated.ts';
import { type Phrase, phrase } from '../localization/phrase.ts';

/** What kind of gym it is. */
export type GymNiche = Lowercase<OrgNicheEnum>;

export type GymModule =
  | 'prWall'
  | 'wod'
  | 'classPlan'
  | 'belts'
  | 'matHours'
  | 'fightCamp'
  | 'sparring'
  | 'streaks'
  | 'amenities';

export const NICHE_LABEL: Readonly<Record<GymNiche, Phrase>> = {
  strength: phrase('Strength'),
  crossfit: phrase('CrossFit'),
  bjj: phrase('BJJ'),
  mma: phrase('MMA'),
  hybrid: phrase('Hybrid'),
  club: phrase('Fitness club'),
  studio: phrase('Class studio'),
};

/** A newer server may know more kinds. */
export function nicheFromCode(code: string | null | undefined): GymNiche | undefined {
  const niche = code?.toLowerCase() ?? '';
  return Object.hasOwn(NICHE_LABEL, niche) ? (niche as GymNiche) : undefined;
}

/** Gyms that give belts. */
export const isCombatNiche = (niche: GymNiche | undefined) => niche === 'bjj' || niche === 'mma';
