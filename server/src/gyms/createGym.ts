import type { NewOrg } from '@corvanta/shared/src/gyms/OrgDetail';
import { classCount, periodWord } from '@corvanta/shared/src/gyms/countWords';
import { onAccentFor } from '@corvanta/shared/src/gyms/onAccentFor';
import { inEnglish, phrase, type Translate } from '@corvanta/shared/src/localization/phrase';
import type { ServerContext } from '../context.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openSquads } from '../people/squads/squadRows.ts';
import { openGyms, type StoredGym, type StoredPlan, toGymOrg, USUAL_RULES } from './openGyms.ts';
import { openStaff } from './openStaff.ts';

const USUAL_ACCENT = '#0f766e';

type NewPlan = Omit<StoredPlan, 'planId'>;

const THREE_A_WEEK = phrase('{classes} a {period}', { classes: classCount(3), period: periodWord('WEEK') });

/**
 * What a new gym begins with, named in its owner's language. Nothing of it has a price, so it is given out at the desk.
 */
export const starterPlans = (t: Translate): readonly NewPlan[] => [
  { name: t('Unlimited'), kind: 'MEMBERSHIP', classes: null, classPeriod: 'MONTH' },
  { name: t(THREE_A_WEEK), kind: 'MEMBERSHIP', classes: 3, classPeriod: 'WEEK' },
  { name: t(classCount(10)), kind: 'PUNCHCARD', classes: 10, validDays: 180, startsOnFirstUse: true },
  { name: t('Day pass'), kind: 'DAY_PASS', classes: null, validDays: 1, startsOnFirstUse: true },
];

interface Extras extends Partial<StoredGym> {
  plans?: readonly NewPlan[];
}

/** Whoever makes a gym owns it. A further try with the same id changes the gym that is there. */
export function createGym(
  context: ServerContext,
  ownerId: string,
  org: NewOrg,
  { plans = starterPlans(inEnglish), ...extras }: Extras = {},
): StoredGym {
  const squads = openSquads(context);
  const gyms = openGyms(context);
  const brandAccent = org.brandAccent ?? USUAL_ACCENT;
  const details = {
    shortName: '',
    monogram: monogramOf(org.name),
    ...org,
    brandAccent,
    brandOnAccent: onAccentFor(brandAccent),
  };
  return inTransaction(context, () => {
    const known = extras.orgId && gyms.find(extras.orgId);
    if (known) {
      const changed = gyms.change(known, details);
      showInSquad(context, changed);
      return changed;
    }
    const squad = squads.create(ownerId, false, { name: org.name, description: '' });
    const gym = gyms.add(
      { ...details, rules: USUAL_RULES, isDated: true, ...extras, squadId: squad.squadId },
      plans,
    );
    showInSquad(context, gym);
    openStaff(context).add(gym, ownerId, 'OWNER');
    return gym;
  });
}

/** The squad wears the gym's name and colours. */
export function showInSquad(context: ServerContext, gym: StoredGym) {
  const squads = openSquads(context);
  const squad = squads.find(gym.squadId);
  const { brandAccent, brandOnAccent, monogram, markUrl = null } = toGymOrg(gym);
  const org = { brandAccent, brandOnAccent, monogram, markUrl };
  if (squad) squads.change(squad, squad.isPrivate, { name: gym.name, orgId: gym.orgId, org });
}

const monogramOf = (name: string) =>
  name
    .split(/\s+/)
    .map((word) => word.replace(/[^a-z0-9]/gi, '').charAt(0))
    .join('')
    .slice(0, 3)
    .toUpperCase();
