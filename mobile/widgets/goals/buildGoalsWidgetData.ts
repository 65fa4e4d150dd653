import { emojiForValue, getEmojiOptions } from '@corvanta/shared/src/goals/emojiTheme';
import { shownGoalAmount } from '@corvanta/shared/src/goals/goalAmount';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { type GoalSummary, summarizeGoal } from '@corvanta/shared/src/goals/goalMath';
import type { LoggedDay } from '@corvanta/shared/src/goals/GoalProgressEntry';
import { formatGoalValue, goalUnitFor } from '@corvanta/shared/src/goals/goalTexts';
import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { getT } from '#/lib/localization/chosenLanguage';
import type { WidgetPayload } from '../HomeWidget';
import { buildWidgetPalette, type WidgetPalette, type WidgetTheme } from '../widgetTheme';

export interface GoalsWidgetEntry {
  title: string;
  /** Empty without one. */
  emoji: string;
  color: string;
  valueLabel: string;
  cadenceLabel: string;
  /** 0 to 1, or null for what is only ticked off. */
  progress: number | null;
  complete: boolean;
  streak: number;
}

export interface GoalsWidgetData extends WidgetPayload {
  /** "dayOff" when there are goals, and none is due today. */
  status: 'ready' | 'dayOff' | 'empty' | 'signedOut';
  /** Today's, in the person's order. */
  entries: readonly GoalsWidgetEntry[];
  completedToday: number;
  trackedToday: number;
  headline: string;
  /** Whose data the values contain. Empty where nobody asks to be named. */
  credit: string;
  palette: WidgetPalette;
}

interface GoalsInput {
  isSignedIn: boolean;
  hasGoals: boolean;
  goals: readonly GoalInstance[];
  /** What was logged for a goal. */
  entriesOf: (goal: GoalInstance) => readonly LoggedDay[];
  credit?: Phrase | null;
  theme: WidgetTheme;
  now: Date;
}

const CADENCES: Readonly<Record<GoalInstance['cadence'], Phrase>> = {
  DAILY: phrase('Every day'),
  WEEKLY: phrase('Every week'),
  MONTHLY: phrase('Every month'),
  TOTAL: phrase('In total'),
};

export function buildGoalsWidgetData({
  isSignedIn,
  hasGoals,
  goals,
  entriesOf,
  credit,
  theme,
  now,
}: GoalsInput): GoalsWidgetData {
  const today = toLocalYmd(now);
  const entries = goals.map((goal) => toEntry(goal, summarizeGoal(goal, entriesOf(goal), today)));
  return {
    status: !isSignedIn ? 'signedOut' : entries.length > 0 ? 'ready' : hasGoals ? 'dayOff' : 'empty',
    ...countGoals(entries),
    credit: credit ? getT()(credit) : '',
    lastUpdated: now.toISOString(),
    theme,
    palette: buildWidgetPalette(theme),
  };
}

/** The goals of a day with what follows from them. */
export function countGoals(entries: readonly GoalsWidgetEntry[]) {
  const t = getT();
  const next = firstIncomplete(entries);
  const headline = next
    ? phrase('Next: {goal}', { goal: next.title })
    : entries.length > 0
      ? phrase('All done today')
      : phrase('No goals yet');
  return {
    entries,
    completedToday: entries.filter(({ complete }) => complete).length,
    trackedToday: entries.length,
    headline: t(headline),
  };
}

/** The goal to turn to. Null once all are done. */
export const firstIncomplete = (entries: readonly GoalsWidgetEntry[]): GoalsWidgetEntry | null =>
  entries.find(({ complete }) => !complete) ?? null;

function toEntry(goal: GoalInstance, summary: GoalSummary): GoalsWidgetEntry {
  const t = getT();
  const { name, iconKind, iconValue, accentColor, cadence } = goal;
  const value = toValue(goal, summary);
  return {
    title: name,
    emoji: (iconKind === 'EMOJI' && iconValue) || '',
    color: accentColor ?? '',
    valueLabel: value ? t(value) : '',
    cadenceLabel: t(CADENCES[cadence]),
    progress: isMeasured(goal) ? summary.periodProgress : null,
    complete: summary.complete,
    streak: summary.streak,
  };
}

const isMeasured = ({ measurementType }: GoalInstance) =>
  measurementType === 'GOAL_COUNT' || measurementType === 'COUNTDOWN_TIMER';

/** Null where the tick says it all, and before anything is logged. */
function toValue(goal: GoalInstance, { todayValue, periodValue }: GoalSummary): Phrase | null {
  const { measurementType: type, target, unit } = goal;
  switch (type) {
    case 'CHECKBOX':
      return null;
    case 'EMOJI_CHOICE': {
      const emoji = emojiForValue(getEmojiOptions(goal), todayValue);
      return emoji ? phraseFromData(emoji) : null;
    }
    case 'GOAL_COUNT':
    case 'COUNTER': {
      const amount = shownGoalAmount(goal, periodValue);
      const wanted = type === 'GOAL_COUNT' && target ? shownGoalAmount(goal, target) : null;
      const count =
        wanted === null
          ? phrase('{count}', { count: toText(amount) })
          : phrase('{count} / {target}', { count: toText(amount), target: toText(wanted) });
      if (!unit) return count;
      return phrase('{amount} {unit}', {
        amount: count,
        unit: phraseFromData(goalUnitFor(wanted ?? amount, unit)),
      });
    }
    case 'STAR_RATING':
    case 'COUNTDOWN_TIMER':
      return todayValue > 0 ? formatGoalValue(type, todayValue, unit) : null;
  }
}

const toText = (amount: number) => (Number.isInteger(amount) ? wholeText(amount) : String(amount));
