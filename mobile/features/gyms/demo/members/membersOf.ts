import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { amountText } from '@corvanta/shared/src/units/numberText';
import type { LaunchedGym } from '../../world/GymWorld';
import { demoGym } from '../demoGyms';
import { PEOPLE } from '../people.table';

interface PlanRow {
  id: string;
  name: Phrase;
  price: Phrase;
  members: number;
}

export const priceOf = ({ priceUsd, per }: { priceUsd: number; per: Phrase }) =>
  phrase('${amount} {period}', { amount: priceUsd, period: per });

/** What a gym sells. A trial gym has what was switched on for it. */
export function plansOf(gymId: string, trial: LaunchedGym | undefined): PlanRow[] {
  if (trial) {
    return trial.chargeItems.map(({ id, name, members, amountCents }) => ({
      id,
      name,
      price: phrase('${amount} this month', { amount: amountText(amountCents / 100) }),
      members,
    }));
  }
  return (demoGym(gymId)?.plans ?? []).map(({ id, name, priceUsd, per, members }) => ({
    id,
    name: phraseFromData(name),
    price: priceOf({ priceUsd, per }),
    members,
  }));
}

interface MemberRow {
  name: string;
  plan: Phrase;
  detail: Phrase;
}

export function membersOf(gymId: string, trial: LaunchedGym | undefined): MemberRow[] {
  if (trial) {
    return (trial.gym.floor?.people ?? []).map((name) => ({
      name,
      plan: trial.chargeItems[0]?.name ?? phrase('New member'),
      detail: phrase('New today'),
    }));
  }
  const gym = demoGym(gymId);
  return (gym?.members ?? []).map(({ person, planId, visits }) => ({
    name: PEOPLE[person],
    plan: phraseFromData(gym?.plans.find(({ id }) => id === planId)?.name ?? ''),
    detail: phrase('{count} visits this month', { count: visits }),
  }));
}
