import { ageOn } from '@corvanta/shared/src/account/birthDate';
import {
  type BodyInputs,
  goalOf,
  planForInputs,
  startInputs,
  weeksToGoal,
  withChanges,
} from '@corvanta/shared/src/food/nutrition-target/bodyInputs';
import { readGoalProfile } from '@corvanta/shared/src/food/nutrition-target/goalProfile';
import { presentWeightKg } from '@corvanta/shared/src/food/nutrition-target/presentWeightKg';
import {
  leastHealthyKg,
  noLossText,
  whyNotLose,
} from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import { goalTypeForWeights, PACES } from '@corvanta/shared/src/food/nutrition-target/weightGoal';
import { formatBodyWeight } from '@corvanta/shared/src/training/measurements/bodyWeight';
import { getEnergyUnitLabel } from '@corvanta/shared/src/units/energyUnit';
import { roundTo, wholeText } from '@corvanta/shared/src/units/numberText';
import { addDaysYmd, daysBetween, parseYmd } from '@corvanta/shared/src/utils/localDay';
import { isYoung } from '../../../account/isYoung.ts';
import { findActiveTarget } from '../../../food/nutrition/nutritionTargets.ts';
import { toLink } from '../../../utils/toLink.ts';
import type { Answer } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import type { Said } from '../understand.ts';
import { isAboutSomebodyElse } from '../understand/readSomebodyElse.ts';
import { readWeightGoal, type ToldGoal } from '../understand/readWeightGoal.ts';

/** Where people set their goal weight, and what they eat for it. */
const GOALS_PAGE = toLink('nutrition-goals');

export const tellGoalsPage = ({ t }: Asker): Answer => ({
  text: t('You set your goal weight, and what to eat for it, here: {link}', { link: GOALS_PAGE }),
});

/** What a goal weight would take. Nothing is stored: they set it themselves, where all that follows from it is shown. */
export function tellWeightGoal(asker: Asker, { own, text }: Said, before?: ToldGoal): Answer {
  const { context, rows, userId, account, system, t, today } = asker;
  const profile = account.settings.userPrivateMeta;
  const known = readGoalProfile(profile?.nutritionGoalProfile);
  const presentKg = presentWeightKg({
    profileKg: profile?.weightKg,
    toldAt: known.weightToldAt,
    weighIns: rows.readAll(userId, 'weight_log'),
  });
  if (!presentKg) return { text: t('You have no weigh-ins yet. Tell me your weight, and I log it.') };
  if (isAboutSomebodyElse({ own, text, isKnown: () => false })) {
    return { text: t('I only know what you weigh, so your goal stays as it is.') };
  }
  const told = readWeightGoal(own, { now: asker.now, isMetric: system === 'metric', presentKg });
  const kg = told.kg ?? before?.kg;
  if (!kg) return tellGoalsPage(asker);
  const by = told.by ?? before?.by ?? null;
  const leaves: Answer['leaves'] = [{ about: 'weightGoal', kg, by }];
  const age = ageOn(profile?.birthDate, asker.now) ?? profile?.age;
  const started = startInputs(
    { ...profile, ...(age && { age }) },
    known,
    findActiveTarget(rows, userId),
    presentKg,
  );
  const wanted = withChanges(started, { goalWeightKg: kg, ownKcal: undefined });
  const isLoss = goalTypeForWeights(presentKg, kg) === 'LOSE';
  const reason = isLoss ? (isYoung(context, account) ? 'growing' : whyNotLose(wanted, kg)) : null;
  // Nobody is told what is healthy for a height that they haven't told.
  if (reason && reason !== 'growing' && !profile?.heightCm) return tellGoalsPage(asker);
  if (reason) {
    return { text: t(noLossText(reason, formatBodyWeight(leastHealthyKg(wanted.heightCm), system))) };
  }
  const goal = goalOf(wanted);
  const at = (ratePct: number): BodyInputs => ({ ...wanted, ratePct });
  const daysAt = (ratePct: number) => 7 * (weeksToGoal(at(ratePct)) ?? Infinity);
  const days = by ? daysBetween(today, by) : null;
  const paces = goal === 'MAINTAIN' ? [] : listPaces(PACES[goal]);
  const inTime = days === null ? undefined : paces.find((pace) => daysAt(pace) <= days);
  const isTooFast = days !== null && inTime === undefined && goal !== 'MAINTAIN';
  const pace = inTime ?? (isTooFast ? (paces.at(-1) ?? 0) : wanted.ratePct);
  const left = daysAt(pace);
  const said = {
    weight: formatBodyWeight(kg, system, { maximumFractionDigits: 0 }),
    energy: `${wholeText(roundTo(planForInputs(at(pace)).kcal, -1))} ${getEnergyUnitLabel(system)}`,
    day: by ? asker.sayDay(by) : '',
    month: Number.isFinite(left) ? sayMonth(asker, addDaysYmd(today, Math.round(left))) : '',
  };
  const takes =
    inTime !== undefined
      ? t('{weight} by {day} takes about {energy} a day.', said)
      : !said.month
        ? t('For {weight}, eat about {energy} a day.', said)
        : isTooFast
          ? t(
              '{weight} by {day} is faster than is good for you. With about {energy} a day you get there around {month}.',
              said,
            )
          : t('With about {energy} a day you get to {weight} around {month}.', said);
  const isUp = goal === 'GAIN' && DOWN.test(own);
  const present = formatBodyWeight(presentKg, system);
  return {
    text: [
      isUp && t('By your last weigh-in you are at {present}, so that is more than now.', { present }),
      takes,
      !started.profileHasStats && t('That is for an average adult, as I don’t know your height and age yet.'),
      t('Set it as your goal here: {link}', { link: GOALS_PAGE }),
    ]
      .filter(Boolean)
      .join(' '),
    leaves,
  };
}

const DOWN = /\b(?:down|lose|drop|under|bajar\w*)\b/i;

/** The slowest first. */
const listPaces = ({ min, max, step }: (typeof PACES)['LOSE']) =>
  Array.from({ length: Math.round((max - min) / step) + 1 }, (_none, index) => min + index * step);

const sayMonth = ({ language }: Asker, day: string) =>
  parseYmd(day).toLocaleDateString(language, { month: 'long', year: 'numeric' });
