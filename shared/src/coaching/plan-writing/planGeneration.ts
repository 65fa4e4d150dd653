import type { CoachingGeneratedPlanKindEnum } from '../../api/valueSets/coachingGeneratedPlanKindEnum.generated.ts';
import { type Phrase, phrase, type Translate } from '../../localization/phrase.ts';
import type { BriefFact } from './briefTemplate.ts';

/** What the assistant has written for a client. It lies in the coach's library. */
export interface CoachingGeneratedPlan {
  id: string;
  kind: CoachingGeneratedPlanKindEnum;
  title: string;
  weekCount?: number | null;
  sessionCount?: number | null;
  exerciseCount?: number | null;
}

export const SHORTEST_BRIEF = 12;
/** Writing a program takes longer than other requests. */
export const PLAN_GENERATION_TIMEOUT_MS = 90_000;

const MISSING_ANSWER_PHRASES: Readonly<Record<string, Phrase>> = {
  trainingDays: phrase('how many days a week they can train'),
  age: phrase('their age'),
  experience: phrase('their experience'),
  goals: phrase('their goals'),
  height: phrase('their height'),
  weight: phrase('their weight'),
  weightGoal: phrase('a goal weight'),
  preferredDays: phrase('the days that suit them'),
  scheduleNote: phrase('whether their schedule changes'),
  equipment: phrase('the equipment they have at home'),
  injuryAreas: phrase('where they are injured'),
  trackedInjuries: phrase('the injuries on their profile'),
  injuryNote: phrase('a note on their injury'),
  sleepHours: phrase('how much they sleep'),
  sleepPattern: phrase('how regular their sleep is'),
  stress: phrase('how full their life is'),
  travel: phrase('how often they are away'),
  pastAttempts: phrase('what they have tried before'),
  pastStruggles: phrase('what got in the way'),
  success: phrase('what success looks like to them'),
  successNote: phrase('their own words on success'),
  diet: phrase('their diet'),
  allergens: phrase('allergens'),
  avoidFoods: phrase('foods they skip'),
};

export const missingAnswerPhrase = ({ id, label }: Pick<BriefFact, 'id' | 'label'>, t: Translate): string => {
  const known = MISSING_ANSWER_PHRASES[id];
  return known ? t(known) : label.toLowerCase();
};

/** Names what nobody has asked the client yet. */
export function notAnsweredLine(facts: readonly BriefFact[], t: Translate): string | null {
  const missing = facts
    .filter(({ value, isAnswered = value !== '' }) => !isAnswered)
    .map((fact) => missingAnswerPhrase(fact, t));
  return missing.length > 0 ? t('Not answered yet: {list}.', { list: missing.join(', ') }) : null;
}

/** "8 weeks · 24 training days" */
export function resultFacts(
  { kind, weekCount, sessionCount, exerciseCount }: CoachingGeneratedPlan,
  t: Translate,
): string {
  const counted = (count: number | null | undefined, one: Phrase, many: (count: number) => Phrase) =>
    count ? t(count === 1 ? one : many(count)) : '';
  const parts =
    kind === 'PROGRAM'
      ? [
          counted(weekCount, phrase('1 week'), (count) => phrase('{count} weeks', { count })),
          counted(sessionCount, phrase('1 training day'), (count) =>
            phrase('{count} training days', { count }),
          ),
        ]
      : [counted(exerciseCount, phrase('1 exercise'), (count) => phrase('{count} exercises', { count }))];
  return parts.filter(Boolean).join(' · ');
}
