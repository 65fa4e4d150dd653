import { type Phrase, phrase } from '../../../localization/phrase.ts';
import { formatMinuteClock, wrapMinute } from '../../../utils/clockTime.ts';

interface FastingPlan {
  /** Hours without food. */
  fast: number;
  nickname: Phrase;
  blurb: Phrase;
  badge?: Phrase;
}

export const FASTING_PLANS: readonly FastingPlan[] = [
  { fast: 12, nickname: phrase('Overnight'), blurb: phrase('No late snacks, and breakfast as usual') },
  { fast: 14, nickname: phrase('Easy start'), blurb: phrase('A later breakfast or an earlier dinner') },
  {
    fast: 16,
    nickname: phrase('Classic'),
    blurb: phrase('Two or three meals between noon and evening'),
    badge: phrase('Most chosen'),
  },
  { fast: 18, nickname: phrase('Short window'), blurb: phrase('Two meals, for people who are used to it') },
  { fast: 20, nickname: phrase('One big meal'), blurb: phrase('Four hours to eat. Not for a start') },
];

/** The minutes of the day between which a plan has people eat, up to a last meal. */
export function eatingWindowOf(fastHours: number, eatEndMinutes: number) {
  const start = eatEndMinutes - (24 - fastHours) * 60;
  return {
    eatStartMinutes: wrapMinute(Math.round(start)),
    eatEndMinutes: wrapMinute(Math.round(eatEndMinutes)),
  };
}

export const eatingWindowLabel = ({
  eatStartMinutes,
  eatEndMinutes,
}: ReturnType<typeof eatingWindowOf>): Phrase =>
  phrase('Eat {start} – {end}', {
    start: formatMinuteClock(eatStartMinutes),
    end: formatMinuteClock(eatEndMinutes),
  });

/** How long a person eats between their first and their last meal. From one time to the same is a whole day. */
export const hoursBetween = (startMinutes: number, endMinutes: number) =>
  (wrapMinute(endMinutes - startMinutes) || 1440) / 60;
