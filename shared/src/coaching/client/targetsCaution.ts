import { ageOn } from '../../account/birthDate.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { parseBodyWeightInput } from '../../measurements/bodyWeight.ts';
import { kcalToKeepWeight } from '../../nutrition-target/energyNeeds.ts';
import { LEAST_KCAL } from '../../nutrition-target/macroPlan.ts';
import { isGrowing, leastHealthyKg, whyNotLose } from '../../nutrition-target/weightAdvice.ts';
import { getEnergyUnitLabel } from '../../units/energyUnit.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { wholeText } from '../../units/numberText.ts';
import { readAmount } from '../../units/readAmount.ts';
import { parseYmd } from '../../utils/localDay.ts';
import type { ClientProfile } from './ClientProfile.ts';
import type { ClientTargetsForm } from './clientTargetsForm.ts';
import { formatCoachBodyWeight } from './formatCoachBodyWeight.ts';

interface AboutClient {
  profile: ClientProfile | undefined;
  weightKg: number | null | undefined;
  /** YYYY-MM-DD. */
  today: string;
}

/** What a coach should know before asking somebody to eat or to weigh so little. It keeps nothing from being saved. */
export function targetsCaution(
  { dailyKcal, weightGoal }: Pick<ClientTargetsForm, 'dailyKcal' | 'weightGoal'>,
  { profile, weightKg, today }: AboutClient,
  system: MeasurementSystem,
): Phrase | null {
  const kcal = readAmount(dailyKcal, { isWhole: true });
  const age = ageOn(profile?.birthDate, parseYmd(today));
  const heightCm = profile?.progress?.heightCm;
  const least = leastKcal(age, heightCm, weightKg);
  if (kcal !== null && kcal < least) {
    return phrase('Less than {energy} {unit} a day needs a doctor’s advice.', {
      energy: wholeText(least),
      unit: getEnergyUnitLabel(system),
    });
  }
  const goalKg = parseBodyWeightInput({ input: weightGoal, measurementSystem: system });
  if (!goalKg) return null;
  if (age !== null && isGrowing({ age })) {
    return weightKg && goalKg < weightKg
      ? phrase('Losing weight while still growing needs a doctor’s advice.')
      : null;
  }
  if (!heightCm || goalKg >= leastHealthyKg(heightCm)) return null;
  return phrase('For this height a healthy weight begins at {weight}.', {
    weight: formatCoachBodyWeight(leastHealthyKg(heightCm), system),
  });
}

const USUAL_AGE = 30;

/**
 * Nobody should eat less. A body that grows or weighs too little needs what keeps its weight. A coach isn't told of which
 * sex a client is and how much they move, so it is what holds for everybody.
 */
function leastKcal(age: number | null, heightCm?: number | null, weightKg?: number | null): number {
  if (!heightCm || !weightKg) return LEAST_KCAL.female;
  const body = { age: age ?? USUAL_AGE, heightCm, weightKg };
  const needed = whyNotLose(body) ? kcalToKeepWeight({ ...body, sex: 'female', activity: 'sedentary' }) : 0;
  return Math.max(LEAST_KCAL.female, Math.round(needed));
}
