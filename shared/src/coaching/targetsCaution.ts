import { ageOn } from '../account/birthDate.ts';
import { type Phrase, phrase } from '../localization/phrase.ts';
import { parseBodyWeightInput } from '../measurements/bodyWeight.ts';
import { LEAST_KCAL } from '../nutrition-target/macroPlan.ts';
import { isGrowing, leastHealthyKg } from '../nutrition-target/weightAdvice.ts';
import { getEnergyUnitLabel } from '../units/energyUnit.ts';
import type { MeasurementSystem } from '../units/MeasurementSystem.ts';
import { wholeText } from '../units/numberText.ts';
import { parseYmd } from '../utils/localDay.ts';
import type { ClientProfile } from './ClientProfile.ts';
import { type ClientTargetsForm, parseDecimalText } from './clientTargetsForm.ts';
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
  const kcal = parseDecimalText(dailyKcal);
  // A coach isn't told of which sex a client is, so this is what holds for everybody.
  if (kcal !== null && kcal < LEAST_KCAL.female) {
    return phrase('Less than {energy} {unit} a day needs a doctor’s advice.', {
      energy: wholeText(LEAST_KCAL.female),
      unit: getEnergyUnitLabel(system),
    });
  }
  const goalKg = parseBodyWeightInput({ input: weightGoal, measurementSystem: system });
  if (!goalKg) return null;
  const age = ageOn(profile?.birthDate, parseYmd(today));
  if (age !== null && isGrowing({ age })) {
    return weightKg && goalKg < weightKg
      ? phrase('Losing weight while still growing needs a doctor’s advice.')
      : null;
  }
  const heightCm = profile?.progress?.heightCm;
  if (!heightCm || goalKg >= leastHealthyKg(heightCm)) return null;
  return phrase('For this height a healthy weight begins at {weight}.', {
    weight: formatCoachBodyWeight(leastHealthyKg(heightCm), system),
  });
}
