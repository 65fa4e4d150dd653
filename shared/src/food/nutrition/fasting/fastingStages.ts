import { type Phrase, phrase } from '../../../localization/phrase.ts';
import { wrapMinute } from '../../../utils/clockTime.ts';
import { computeFastingState, type FastingConfig } from './fasting.ts';

interface StageText {
  /** Hours after the last meal. */
  fromHour: number;
  name: Phrase;
  line: Phrase;
}

/**
 * What a body does without food. The hours are rough, since meals and people differ: Cahill, "Fuel Metabolism in
 * Starvation" (2006); Anton and others, "Flipping the Metabolic Switch" (2018).
 */
export const FASTING_STAGES: readonly StageText[] = [
  { fromHour: 0, name: phrase('Digesting'), line: phrase('Your body takes in your last meal.') },
  {
    fromHour: 4,
    name: phrase('Settling'),
    line: phrase('The meal is taken in, and blood sugar is back to where it was.'),
  },
  {
    fromHour: 8,
    name: phrase('Living on stores'),
    line: phrase('Sugar that the liver has stored covers much of your energy.'),
  },
  {
    fromHour: 12,
    name: phrase('Switching over'),
    line: phrase('That store runs low, and more energy comes from fat.'),
  },
  { fromHour: 16, name: phrase('Mostly fat'), line: phrase('Fat covers the larger part of your energy.') },
  {
    fromHour: 20,
    name: phrase('Ketones'),
    line: phrase('The liver turns some of the fat into ketones, which the brain can use.'),
  },
];

export interface FastingStage extends StageText {
  status: 'done' | 'current' | 'upcoming';
  /** The minute of the day at which it begins. Null when this fast ends before. */
  atMinute: number | null;
}

/** Where a person stands in their fast at a moment. While they eat, all of it lies ahead. */
export function fastingStagesAt(config: FastingConfig, now: Date) {
  const { eatStartMinutes, eatEndMinutes } = config;
  const { phase, secondsRemaining } = computeFastingState(eatStartMinutes, eatEndMinutes, now);
  const fastHours = wrapMinute(eatStartMinutes - eatEndMinutes) / 60;
  const hoursFasted = phase === 'fasting' ? fastHours - secondsRemaining / 3600 : null;
  const current = FASTING_STAGES.findLast(({ fromHour }) => hoursFasted !== null && fromHour <= hoursFasted);
  const stages = FASTING_STAGES.map((stage): FastingStage => {
    const { fromHour } = stage;
    const isAhead = !current || fromHour > current.fromHour;
    return {
      ...stage,
      status: isAhead ? 'upcoming' : stage === current ? 'current' : 'done',
      atMinute: fromHour < fastHours ? wrapMinute(eatEndMinutes + fromHour * 60) : null,
    };
  });
  return { phase, secondsRemaining, fastHours, hoursFasted, stages };
}
