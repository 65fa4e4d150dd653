import { type Phrase, phrase } from '../../localization/phrase.ts';
import { wholeText } from '../../units/numberText.ts';

interface DayEnergy {
  eaten: number;
  goal: number;
  unit: string;
  isToday: boolean;
}

/** Says how a day's eating stands to its goal, and how much of the goal is reached. */
export function todayEnergyLine(day: DayEnergy): { energyLine: Phrase | null; progress: number | null } {
  const { eaten, goal } = day;
  return { energyLine: lineOf(day), progress: goal > 0 ? Math.min(1, eaten / goal) : null };
}

function lineOf({ eaten, goal, unit, isToday }: DayEnergy): Phrase | null {
  if (!(goal > 0)) {
    return eaten > 0 ? phrase('{eaten} {unit} so far', { eaten: wholeText(eaten), unit }) : null;
  }
  if (!isToday) {
    return phrase('{eaten} of {goal} {unit}', { eaten: wholeText(eaten), goal: wholeText(goal), unit });
  }
  if (eaten === 0) return phrase('{goal} {unit} to go', { goal: wholeText(goal), unit });
  return goal >= eaten
    ? phrase('{left} {unit} left', { left: wholeText(goal - eaten), unit })
    : phrase('{over} {unit} over', { over: wholeText(eaten - goal), unit });
}
