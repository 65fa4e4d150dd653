import { phrase } from '@corvanta/shared/src/localization/phrase';
import { findActiveTarget } from '../../../food/nutrition/nutritionTargets.ts';
import type { Asker } from '../Asker.ts';
import { LATELY } from '../understand/readPeriod.ts';
import type { Period } from '../understand/Wish.ts';
import { listDue } from './suggestTraining.ts';
import { tellFoodGoal, tellWeight } from './tellHealth.ts';
import { tellTraining } from './tellTraining.ts';

const FOUR_WEEKS: Period = { from: 27, to: 0, name: phrase('in the last {count} weeks', { count: 4 }) };

/** What the app knows of somebody, in a sentence. */
const FACTS: Partial<Record<string, (asker: Asker) => string | false | undefined>> = {
  calories: (asker) =>
    Boolean(findActiveTarget(asker.rows, asker.userId)?.dailyKcal) && tellFoodGoal(asker).text,
  protein({ rows, userId, t }) {
    const { proteinG } = findActiveTarget(rows, userId) ?? {};
    return proteinG
      ? t('Your plan has {protein} g of protein a day.', { protein: Math.round(proteinG) })
      : '';
  },
  weight: (asker) =>
    asker.rows.readAll(asker.userId, 'weight_log').length > 0 && tellWeight(asker, LATELY).text,
  trained: (asker) =>
    asker.readFinishedWorkouts(FOUR_WEEKS.from).length > 0 && tellTraining(asker, '', FOUR_WEEKS).text,
  next(asker) {
    const [next] = listDue(asker, []);
    return next && asker.t('Next for you: {workout}.', { workout: next.title });
  },
};

export const tellFact = (asker: Asker, name: string): string => FACTS[name]?.(asker) || '';
