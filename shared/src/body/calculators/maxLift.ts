import { POUNDS_PER_KG } from '../../units/poundsPerKg.ts';
import { clamp } from '../../utils/clamp.ts';
import {
  AGE_GROUPS,
  type AgeGroup,
  getStrengthStandards,
  type Lift,
  type LiftGender,
  STANDARD_BODY_WEIGHTS,
  STRENGTH_LEVELS,
  type StrengthLevel,
} from './strengthStandards.table.ts';

export interface MaxLiftResult {
  /** In the unit that was typed. */
  oneRM: number;
  oneRMkg: number;
  /** The maximum by body weight. */
  ratio: number;
  level: StrengthLevel;
  bodyweightKg: number;
  ageGroup: AgeGroup;
}

export interface MaxLiftInput {
  liftType: Lift;
  /** As typed. */
  weight: string;
  reps: string;
  bodyweight: string;
  gender: LiftGender;
  ageGroup: AgeGroup;
  isImperial: boolean;
}

/** From one set, by Brzycki's formula. It fits no more than 36 repetitions. Null when a number is missing or odd. */
export function calculateMaxLift({ liftType, gender, ageGroup, isImperial, ...typed }: MaxLiftInput) {
  const [weight, reps, bodyweight] = [typed.weight, typed.reps, typed.bodyweight].map((text) =>
    Number.parseFloat(text.replace(',', '.')),
  );
  if (!weight || !reps || !bodyweight || weight <= 0 || reps < 1 || reps > 36 || bodyweight <= 0) return null;
  const oneRM = (weight * 36) / (37 - reps);
  const toKg = (value: number) => (isImperial ? value / POUNDS_PER_KG : value);
  const ratio = toKg(oneRM) / toKg(bodyweight);
  const standards = getStrengthStandards(liftType, gender, ageGroup);
  const result: MaxLiftResult = {
    oneRM,
    oneRMkg: toKg(oneRM),
    ratio,
    level: STRENGTH_LEVELS.find((level) => ratio >= standards[level]) ?? 'untrained',
    bodyweightKg: toKg(bodyweight),
    ageGroup,
  };
  return result;
}

export function findAgeGroup(age: number | null | undefined): AgeGroup {
  const [first, ...others] = AGE_GROUPS;
  return others.findLast((group) => (age ?? 30) >= Number.parseInt(group, 10)) ?? first ?? '18-39';
}

/** The weights that each level means at a range of body weights. */
export function buildStandardsTable({
  liftType,
  gender,
  ageGroup,
  isImperial,
  bodyweightKg,
}: Pick<MaxLiftInput, 'liftType' | 'gender' | 'ageGroup' | 'isImperial'> & { bodyweightKg: number | null }) {
  const standards = getStrengthStandards(liftType, gender, ageGroup);
  const factor = isImperial ? POUNDS_PER_KG : 1;
  const near =
    bodyweightKg === null
      ? null
      : clamp(
          Math.round(bodyweightKg / 10) * 10,
          Math.min(...STANDARD_BODY_WEIGHTS),
          Math.max(...STANDARD_BODY_WEIGHTS),
        );
  return STANDARD_BODY_WEIGHTS.map((kilograms) => ({
    bodyweight: isImperial ? Math.round(kilograms * factor) : kilograms,
    isOwn: kilograms === near,
    weights: STRENGTH_LEVELS.toReversed().map((level) => Math.round(standards[level] * kilograms * factor)),
  }));
}
