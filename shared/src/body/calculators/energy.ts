import { type Phrase, phrase } from '../../localization/phrase.ts';
import { KCAL_PER_KG, mifflinStJeorBmr } from '../../food/nutrition-target/energyNeeds.ts';

export interface BodyStats {
  /** Anything but "male" takes the female form of an equation. */
  sex: string;
  ageYears: number;
  weightKg: number;
  heightCm: number;
  bodyFatPercent?: number | undefined;
}

export type FormulaId = 'mifflin' | 'harris' | 'katch' | 'cunningham' | 'oxford';

export interface Formula {
  id: FormulaId;
  shortName: string;
  requiresBodyFat: boolean;
}

export const TDEE_FORMULAS: readonly Formula[] = [
  { id: 'mifflin', shortName: 'Mifflin', requiresBodyFat: false },
  { id: 'harris', shortName: 'Harris', requiresBodyFat: false },
  { id: 'oxford', shortName: 'Oxford', requiresBodyFat: false },
  { id: 'katch', shortName: 'Katch', requiresBodyFat: true },
  { id: 'cunningham', shortName: 'Cunningham', requiresBodyFat: true },
];

/** Kilocalories a day at rest. Null where the equation needs a body fat that isn't known. */
export function calculateBmr(formulaId: FormulaId, stats: BodyStats): number | null {
  const { sex, ageYears, weightKg, heightCm, bodyFatPercent } = stats;
  const isMale = sex === 'male';
  const leanKg = bodyFatPercent === undefined ? null : weightKg * (1 - bodyFatPercent / 100);
  switch (formulaId) {
    case 'mifflin':
      return mifflinStJeorBmr({ sex: isMale ? 'male' : 'female', weightKg, heightCm, age: ageYears });
    case 'harris':
      return isMale
        ? 88.362 + 13.397 * weightKg + 4.799 * heightCm - 5.677 * ageYears
        : 447.593 + 9.247 * weightKg + 3.098 * heightCm - 4.33 * ageYears;
    case 'katch':
      return leanKg === null ? null : 370 + 21.6 * leanKg;
    case 'cunningham':
      return leanKg === null ? null : 500 + 22 * leanKg;
    case 'oxford':
      return bmrOxford(stats);
  }
}

/** By age: from which year on, and what a kilogram and the body itself take. */
const OXFORD = {
  male: [
    [60, 13.5, 514],
    [30, 14.2, 593],
    [-Infinity, 16, 545],
  ],
  female: [
    [60, 10.1, 569],
    [30, 9.74, 694],
    [-Infinity, 13.1, 558],
  ],
} as const;

export function bmrOxford({
  sex,
  ageYears,
  weightKg,
}: Pick<BodyStats, 'sex' | 'ageYears' | 'weightKg'>): number {
  const bands = OXFORD[sex === 'male' ? 'male' : 'female'];
  const [, perKg, base] = bands.find(([from]) => ageYears >= from) ?? bands[2];
  return perKg * weightKg + base;
}

/** Athletes as lean as this burn more than the average of their lean mass. */
const VERY_LEAN_PERCENT = 12;

export function recommendedFormula(bodyFatPercent: number | undefined): FormulaId {
  if (bodyFatPercent === undefined) return 'mifflin';
  return bodyFatPercent <= VERY_LEAN_PERCENT ? 'cunningham' : 'katch';
}

/** The person's pick, as long as it can be worked out. */
export function activeFormula(picked: FormulaId | null, bodyFatPercent: number | undefined): FormulaId {
  const formula = TDEE_FORMULAS.find(({ id }) => id === picked);
  return formula && (!formula.requiresBodyFat || bodyFatPercent !== undefined)
    ? formula.id
    : recommendedFormula(bodyFatPercent);
}

export interface GoalTarget {
  id: 'cut' | 'maintain' | 'bulk';
  label: Phrase;
  /** A day. */
  calories: number;
  deltaPercent: number;
  weeklyChangeKg: number;
  description: Phrase;
}

const USUAL_CUT_PERCENT = 20;
/** Less than this lacks what a body needs, however small it is. */
const LEAST_KCAL = { female: 1200, others: 1500 };
const BULK = 1.1;

/** What to eat to lose, keep and gain weight. */
export function goalTargets(
  tdee: number,
  { cutPercent = USUAL_CUT_PERCENT, sex }: { cutPercent?: number; sex?: string } = {},
): GoalTarget[] {
  const least = sex === undefined ? 0 : sex === 'female' ? LEAST_KCAL.female : LEAST_KCAL.others;
  const cut = Math.max(least, tdee * (1 - cutPercent / 100));
  const weeklyChange = (calories: number) => ((calories - tdee) * 7) / KCAL_PER_KG;
  return [
    {
      id: 'cut',
      label: phrase('Lose Fat'),
      calories: Math.round(cut),
      deltaPercent: -cutPercent,
      weeklyChangeKg: weeklyChange(cut),
      description: describeCut(cutPercent),
    },
    {
      id: 'maintain',
      label: phrase('Maintain'),
      calories: Math.round(tdee),
      deltaPercent: 0,
      weeklyChangeKg: 0,
      description: phrase('Eat at your TDEE to hold steady and recomp slowly'),
    },
    {
      id: 'bulk',
      label: phrase('Build Muscle'),
      calories: Math.round(tdee * BULK),
      deltaPercent: 10,
      weeklyChangeKg: weeklyChange(tdee * BULK),
      description: phrase('A lean 10% surplus that favors muscle over fat gain'),
    },
  ];
}

function describeCut(percent: number): Phrase {
  if (percent <= 14) return phrase('A gentle deficit that is easy to keep up');
  return percent <= 24
    ? phrase('A sustainable deficit that preserves muscle')
    : phrase('An aggressive deficit, best for short pushes');
}
