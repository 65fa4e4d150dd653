import { formatGoalValue } from '@corvanta/shared/src/goals/goalTexts';
import { shownGoalAmount } from '@corvanta/shared/src/goals/goalAmount';
import { averageReading, isReading } from '@corvanta/shared/src/goals/nextGoalValue';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { valuesByDay } from '@corvanta/shared/src/goals/goalMath';
import { matchGoal } from '@corvanta/shared/src/voice/phrases/parseGoal';
import { readProgress } from '../../../goals/progressRows.ts';
import type { Answer } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import type { Period } from '../understand/Wish.ts';
import { namesCatalogued } from '../understand/namesCatalogued.ts';
import { withoutShortNames } from './findTrainedExercise.ts';
import { toGoalCard } from './logByHand.ts';

const MOST_GOALS = 4;

export function tellGoals(asker: Asker): Answer {
  const { t } = asker;
  const goals = asker.allowed(asker.rows.readAll(asker.userId, 'goal_instances')).slice(0, MOST_GOALS);
  if (goals.length === 0) return { text: t('You have no goals yet. You can set one on Today.') };
  return {
    text: t('This is where your goals stand.'),
    cards: goals.map((goal) => toGoalCard(asker, goal)),
  };
}

/** The goal whose name is in a question, both in the words that the rules know. */
export function findAskedGoal(
  asker: Asker,
  sentence: string,
  inKnownWords: (name: string) => string,
): GoalInstance | undefined {
  const goals = asker.rows.readAll(asker.userId, 'goal_instances');
  const named = goals.map(({ name, measurementType }) => ({
    name: inKnownWords(name),
    type: measurementType,
  }));
  const match = matchGoal(withoutShortNames(sentence), named);
  if (!match) return undefined;
  // Pull-ups are half of the way to push-ups.
  if (match.score <= 0.5 && namesCatalogued(sentence)) return undefined;
  return goals[named.findIndex(({ name }) => name === match.name)];
}

/** What was done for one goal on the days that were asked for. */
export function tellGoal(asker: Asker, goal: GoalInstance, period: Period): Answer {
  const { t, rows, userId } = asker;
  const { from, to } = asker.daysOf(period);
  const { name, measurementType: type, goalInstanceId, unit } = goal;
  const days = [...valuesByDay(asker.allowed(readProgress(rows, userId, goalInstanceId)))].filter(
    ([day, value]) => day >= from && day <= to && value > 0,
  );
  const sum = days.reduce((all, [, value]) => all + value, 0);
  const done = isReading(unit) ? averageReading(new Map(days)) : sum;
  const values = { name, when: period.name };
  const isCounted = type === 'COUNTER' || type === 'GOAL_COUNT' || type === 'COUNTDOWN_TIMER';
  const cards = period.to === 0 ? { cards: [toGoalCard(asker, goal)] } : {};
  if (days.length === 0) return { text: t('Nothing is logged for “{name}” {when}.', values), ...cards };
  const text = isCounted
    ? t('“{name}” {when}: {value}.', {
        ...values,
        value: formatGoalValue(type, shownGoalAmount(goal, done), goal.unit),
      })
    : period.from === period.to
      ? t('“{name}” is done {when}.', values)
      : days.length === 1
        ? t('“{name}” {when}: done on 1 day.', values)
        : t('“{name}” {when}: done on {count} days.', { ...values, count: days.length });
  return { text, ...cards };
}
