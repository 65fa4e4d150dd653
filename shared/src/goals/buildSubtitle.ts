import { type Phrase, phrase, phraseFromData } from '../localization/phrase.ts';
import { formatDaysLogged } from '../units/formatters.ts';
import { amountText } from '../units/numberText.ts';
import { emojiForValue, getEmojiOptions } from './emojiTheme.ts';
import { shownGoalAmount } from './goalAmount.ts';
import type { GoalInstance } from './GoalInstance.ts';
import type { GoalSummary } from './goalMath.ts';
import { formatTimerDuration, goalUnitFor } from './goalTexts.ts';
import { dayOffText, goalPracticeDays } from './practiceDays.ts';

/** How a goal stands on the day on show, in a line. */
export function buildSubtitle(goal: GoalInstance, summary: GoalSummary, today: string, day: string): Phrase {
  const isToday = day === today;
  const period = periodWord(goal, isToday);
  const { todayValue, complete, daysLogged } = summary;
  const withDays = (result: Phrase) =>
    phrase('{result} {period} · {days}', { result, period, days: formatDaysLogged(daysLogged) });
  if (summary.dayOff && todayValue <= 0) {
    return isToday ? dayOffText(goalPracticeDays(goal), today) : phrase('Day off');
  }
  switch (goal.measurementType) {
    case 'CHECKBOX':
      return complete ? withDays(phrase('Done', 'completed')) : notYet(goal, isToday);
    case 'EMOJI_CHOICE': {
      const emoji = emojiForValue(getEmojiOptions(goal), todayValue);
      if (emoji) return withDays(phraseFromData(emoji));
      return isToday ? phrase('How did it go?') : phrase('Not logged');
    }
    case 'COUNTDOWN_TIMER': {
      const target = formatTimerDuration(goal.target ?? 0);
      if (complete) return withDays(phrase('Done', 'completed'));
      return todayValue > 0
        ? phrase('{done} of {target}', { done: formatTimerDuration(todayValue), target })
        : phrase('{duration} timer', { duration: target });
    }
    case 'STAR_RATING': {
      if (todayValue <= 0) return isToday ? phrase('Rate your day') : phrase('Not rated');
      const stars = todayValue / 2;
      return stars === 1
        ? phrase('1 star {period}', { period })
        : phrase('{stars} stars {period}', { stars, period });
    }
    case 'COUNTER':
    case 'GOAL_COUNT':
      return phrase('{amount} {period}', { amount: countText(goal, summary.periodValue), period });
  }
}

function countText(goal: GoalInstance, value: number): Phrase {
  const { measurementType, target, unit } = goal;
  const count = shownGoalAmount(goal, value);
  const isCounted = measurementType === 'GOAL_COUNT' && Boolean(target);
  const wanted = shownGoalAmount(goal, target ?? 0);
  const amount = isCounted
    ? phrase('{count} / {target}', { count: amountText(count), target: amountText(wanted) })
    : phrase('{count}', { count: amountText(count) });
  if (!unit) return amount;
  return phrase('{amount} {unit}', {
    amount,
    unit: phraseFromData(goalUnitFor(isCounted ? wanted : count, unit)),
  });
}

function notYet({ cadence }: GoalInstance, isToday: boolean): Phrase {
  switch (cadence) {
    case 'DAILY':
      return isToday ? phrase('Not yet today') : phrase('Not yet that day');
    case 'WEEKLY':
      return phrase('Not yet this week');
    case 'MONTHLY':
      return phrase('Not yet this month');
    case 'TOTAL':
      return phrase('Not yet');
  }
}

function periodWord({ cadence }: GoalInstance, isToday: boolean): Phrase {
  switch (cadence) {
    case 'DAILY':
      return isToday ? phrase('today', 'after what was done') : phrase('that day');
    case 'WEEKLY':
      return phrase('this week');
    case 'MONTHLY':
      return phrase('this month');
    case 'TOTAL':
      return phrase('total', 'after a count');
  }
}
