import { type Phrase, phrase, type Translate } from '../../localization/phrase.ts';
import {
  COACH_INTAKE_STEP_IDS,
  type CoachIntakeAnswers,
  type CoachIntakeStepId,
  isIntakeStepAnswered,
} from './coachIntake.ts';
import {
  HOME_EQUIPMENT_OPTIONS,
  INJURY_AREA_OPTIONS,
  type IntakeOption,
  PAST_ATTEMPT_OPTIONS,
  PAST_STRUGGLE_OPTIONS,
  PREFERRED_DAY_OPTIONS,
  SLEEP_HOURS_OPTIONS,
  SLEEP_PATTERN_OPTIONS,
  STRESS_LEVEL_OPTIONS,
  SUCCESS_MARKER_OPTIONS,
  TRAINING_DAYS_OPTIONS,
  TRAVEL_OPTIONS,
} from './coachIntakeOptions.table.ts';

/** What the questions are called in a coach's list. */
export const COACH_INTAKE_LABELS: Record<CoachIntakeStepId, Phrase> = {
  trainingDays: phrase('Days a week'),
  trainingSchedule: phrase('Days that suit them'),
  homeEquipment: phrase('Equipment at home'),
  injuries: phrase('What hurts'),
  sleep: phrase('Sleep'),
  stress: phrase('Stress'),
  travel: phrase('Away from home'),
  pastAttempts: phrase('Tried before'),
  pastStruggles: phrase('Got in the way'),
  successVision: phrase('What success looks like'),
};

export interface IntakeSummary {
  id: CoachIntakeStepId;
  value: string;
  note?: string;
}

type Chosen = string | number;

const pick = <Value extends Chosen>(
  options: readonly IntakeOption<Value>[],
  chosen: Value | readonly Value[] | null | undefined,
): Phrase[] => {
  const values: readonly (Value | null | undefined)[] = Array.isArray(chosen) ? chosen : [chosen as Value];
  return options.filter(({ value }) => values.includes(value)).map(({ label }) => label);
};

const ANY_DAY = phrase('Any day works');

const LABELS: Record<CoachIntakeStepId, (answers: CoachIntakeAnswers) => readonly Phrase[]> = {
  trainingDays: ({ trainingDaysPerWeek: days }) => {
    const known = pick(TRAINING_DAYS_OPTIONS, days);
    return known.length > 0 ? known : [phrase('{days} days', { days: days ?? 0 })];
  },
  trainingSchedule: (a) => [
    ...pick(PREFERRED_DAY_OPTIONS, a.preferredDays),
    ...(a.scheduleFlexible ? [ANY_DAY] : []),
  ],
  homeEquipment: (a) => pick(HOME_EQUIPMENT_OPTIONS, a.homeEquipment),
  injuries: (a) => pick(INJURY_AREA_OPTIONS, a.injuryAreas),
  sleep: (a) => [...pick(SLEEP_HOURS_OPTIONS, a.sleepHours), ...pick(SLEEP_PATTERN_OPTIONS, a.sleepPattern)],
  stress: (a) => pick(STRESS_LEVEL_OPTIONS, a.stressLevel),
  travel: (a) => pick(TRAVEL_OPTIONS, a.travelFrequency),
  pastAttempts: (a) => pick(PAST_ATTEMPT_OPTIONS, a.pastAttempts),
  pastStruggles: (a) => pick(PAST_STRUGGLE_OPTIONS, a.pastStruggles),
  successVision: (a) => pick(SUCCESS_MARKER_OPTIONS, a.successMarkers),
};

/** One line for each question that was answered. */
export const summarizeIntake = (
  answers: CoachIntakeAnswers | null | undefined,
  t: Translate,
): IntakeSummary[] =>
  COACH_INTAKE_STEP_IDS.flatMap((id) => {
    if (!answers || !isIntakeStepAnswered(id, answers)) return [];
    const words = LABELS[id](answers).map((label) => t(label));
    const note = id === 'injuries' ? answers.injuryNote : id === 'successVision' ? answers.successNote : null;
    return { id, value: words.join(' · '), ...(note?.trim() && { note: note.trim() }) };
  });
