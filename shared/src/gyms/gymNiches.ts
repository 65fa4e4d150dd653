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

export const NICHE_MODULES: Readonly<Record<GymNiche, readonly GymModule[]>> = {
  strength: ['prWall', 'classPlan', 'streaks'],
  crossfit: ['prWall', 'wod', 'classPlan', 'streaks'],
  bjj: ['classPlan', 'belts', 'matHours', 'sparring', 'streaks'],
  mma: ['classPlan', 'belts', 'matHours', 'fightCamp', 'sparring', 'streaks'],
  hybrid: ['prWall', 'wod', 'classPlan', 'belts', 'matHours', 'streaks'],
  club: ['streaks', 'amenities'],
  studio: ['classPlan', 'streaks'],
};

/** A newer server may know more kinds. */
export function nicheFromCode(code: string | null | undefined): GymNiche | undefined {
  const niche = code?.toLowerCase() ?? '';
  return Object.hasOwn(NICHE_LABEL, niche) ? (niche as GymNiche) : undefined;
}

interface ModularGym {
  niche: GymNiche;
  /** What this gym has beyond its kind, and does without. */
  modules?: { on?: readonly GymModule[]; off?: readonly GymModule[] };
}

export const gymModules = ({ niche, modules }: ModularGym): GymModule[] =>
  [...new Set([...NICHE_MODULES[niche], ...(modules?.on ?? [])])].filter(
    (module) => !modules?.off?.includes(module),
  );

/** Gyms that give belts. */
export const isCombatNiche = (niche: GymNiche | undefined) => niche === 'bjj' || niche === 'mma';
