import { formatBodyWeight } from '@corvanta/shared/src/training/measurements/bodyWeight';
import {
  leastHealthyKg,
  noLossText,
  type Person,
  whyNotLose,
} from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { PlainNote } from './PlainNote';

interface NoLossNoteProps {
  person: Person;
  goalWeightKg?: number | undefined;
}

/** Why no loss of weight is proposed to somebody, where that is so. */
export function NoLossNote({ person, goalWeightKg }: NoLossNoteProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const reason = whyNotLose(person, goalWeightKg);
  if (!reason) return null;
  const leastHealthy = formatBodyWeight(leastHealthyKg(person.heightCm), measurementSystem);
  return <PlainNote>{t(noLossText(reason, leastHealthy))}</PlainNote>;
}
