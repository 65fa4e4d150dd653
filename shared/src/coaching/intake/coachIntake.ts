import { type Phrase, phrase } from '../../localization/phrase.ts';
import { cutText } from '../../text/cutText.ts';
import { INTAKE_NONE } from './coachIntakeOptions.table.ts';

/** What coaches may ask new clients, in this order. */
export const COACH_INTAKE_STEP_IDS = [
  'trainingDays',
  'trainingSchedule',
  'homeEquipment',
  'injuries',
  'sleep',
  'stress',
  'travel',
  'pastAttempts',
  'pastStruggles',
  'successVision',
] as const;
export type CoachIntakeStepId = (typeof COACH_INTAKE_STEP_IDS)[number];

/** A missing field and null both mean that a question is open. The choices are in `coachIntakeOptions.table`. */
export interface CoachIntakeAnswers {
  trainingDaysPerWeek?: number | null;
  preferredDays?: readonly string[] | null;
  /** Any day suits them. */
  scheduleFlexible?: boolean | null;
  homeEquipment?: readonly string[] | null;
  injuryAreas?: readonly string[] | null;
  injuryNote?: string | null;
  sleepHours?: string | null;
  sleepPattern?: string | null;
  stressLevel?: number | null;
  travelFrequency?: string | null;
  pastAttempts?: readonly string[] | null;
  pastStruggles?: readonly string[] | null;
  successMarkers?: readonly string[] | null;
  successNote?: string | null;
}

/** What decides which questions a person sees. */
export interface CoachIntakeContext {
  /** The questions that the coach asks. */
  enabledSteps: readonly string[];
  workoutLocation: string | null;
  answers: CoachIntakeAnswers;
}

export const INTAKE_NOTE_MAX_LENGTH = 500;

export const isCoachIntakeStepId = (id: string): id is CoachIntakeStepId =>
  COACH_INTAKE_STEP_IDS.some((one) => one === id);

const STEP_TEXTS: Record<CoachIntakeStepId, { title: Phrase; subtitle: Phrase }> = {
  trainingDays: {
    title: phrase('How many days a week can you **train**?'),
    subtitle: phrase('An honest number is better than a brave one.'),
  },
  trainingSchedule: {
    title: phrase('Which **days** suit you?'),
    subtitle: phrase('Your coach plans around the rest of your life.'),
  },
  homeEquipment: {
    title: phrase('What do you have **at home**?'),
    subtitle: phrase('Choose everything that you can use.'),
  },
  injuries: {
    title: phrase('Does anything **hurt**?'),
    subtitle: phrase('Old injuries count as well.'),
  },
  sleep: {
    title: phrase('How do you **sleep**?'),
    subtitle: phrase('Muscles grow at night.'),
  },
  stress: {
    title: phrase('How much **stress** is there?'),
    subtitle: phrase('Work, family, everything together.'),
  },
  travel: {
    title: phrase('How often are you **away**?'),
    subtitle: phrase('Hotel rooms need another plan.'),
  },
  pastAttempts: {
    title: phrase('What have you **tried** before?'),
    subtitle: phrase('Choose as many as you like.'),
  },
  pastStruggles: {
    title: phrase('What got **in the way**?'),
    subtitle: phrase('So that it need not happen again.'),
  },
  successVision: {
    title: phrase('How will you know that it **worked**?'),
    subtitle: phrase('Your coach reads this first.'),
  },
};

export const coachIntakeStep = (id: CoachIntakeStepId) => STEP_TEXTS[id];

export function isIntakeStepVisible(
  id: string,
  { enabledSteps, workoutLocation, answers }: CoachIntakeContext,
): boolean {
  if (!enabledSteps.includes(id)) return false;
  if (id === 'homeEquipment') return workoutLocation === 'home';
  if (id === 'pastStruggles') {
    const [only, ...others] = answers.pastAttempts ?? [];
    return only !== INTAKE_NONE || others.length > 0;
  }
  return true;
}

const isSet = (value: unknown) => value !== null && value !== undefined;
const hasAny = (list: readonly string[] | null | undefined) => (list?.length ?? 0) > 0;
const hasText = (text: string | null | undefined) => Boolean(text?.trim());

const IS_ANSWERED: Record<CoachIntakeStepId, (answers: CoachIntakeAnswers) => boolean> = {
  trainingDays: (a) => isSet(a.trainingDaysPerWeek),
  trainingSchedule: (a) => hasAny(a.preferredDays) || a.scheduleFlexible === true,
  homeEquipment: (a) => hasAny(a.homeEquipment),
  injuries: (a) => hasAny(a.injuryAreas) || hasText(a.injuryNote),
  sleep: (a) => Boolean(a.sleepHours) || Boolean(a.sleepPattern),
  stress: (a) => isSet(a.stressLevel),
  travel: (a) => Boolean(a.travelFrequency),
  pastAttempts: (a) => hasAny(a.pastAttempts),
  pastStruggles: (a) => hasAny(a.pastStruggles),
  successVision: (a) => hasAny(a.successMarkers) || hasText(a.successNote),
};

export const isIntakeStepAnswered = (id: string, answers: CoachIntakeAnswers): boolean =>
  isCoachIntakeStepId(id) && IS_ANSWERED[id](answers);

export const toSavedNote = (note: string | null | undefined) =>
  cutText(note?.trim() ?? '', INTAKE_NOTE_MAX_LENGTH) || null;

const FIELDS: Record<CoachIntakeStepId, (answers: CoachIntakeAnswers) => CoachIntakeAnswers> = {
  trainingDays: (a) => ({ trainingDaysPerWeek: a.trainingDaysPerWeek ?? null }),
  trainingSchedule: (a) => ({
    preferredDays: a.preferredDays ?? null,
    scheduleFlexible: a.scheduleFlexible ?? null,
  }),
  homeEquipment: (a) => ({ homeEquipment: a.homeEquipment ?? null }),
  injuries: (a) => ({ injuryAreas: a.injuryAreas ?? null, injuryNote: toSavedNote(a.injuryNote) }),
  sleep: (a) => ({ sleepHours: a.sleepHours ?? null, sleepPattern: a.sleepPattern ?? null }),
  stress: (a) => ({ stressLevel: a.stressLevel ?? null }),
  travel: (a) => ({ travelFrequency: a.travelFrequency ?? null }),
  pastAttempts: (a) => ({ pastAttempts: a.pastAttempts ?? null }),
  pastStruggles: (a) => ({ pastStruggles: a.pastStruggles ?? null }),
  successVision: (a) => ({
    successMarkers: a.successMarkers ?? null,
    successNote: toSavedNote(a.successNote),
  }),
};

/** The fields of a question, all of them open. */
export const blankIntakeStep = (id: CoachIntakeStepId) => FIELDS[id]({});

/** The answers to the questions that were asked, or null when all of them are open. */
export function intakeAnswersForSave(
  answers: CoachIntakeAnswers,
  context: Omit<CoachIntakeContext, 'answers'>,
): CoachIntakeAnswers | null {
  const asked = COACH_INTAKE_STEP_IDS.filter((id) => isIntakeStepVisible(id, { ...context, answers }));
  const saved: CoachIntakeAnswers = Object.assign({}, ...asked.map((id) => FIELDS[id](answers)));
  return COACH_INTAKE_STEP_IDS.some((id) => isIntakeStepAnswered(id, saved)) ? saved : null;
}

/** Says so when fewer days were chosen than the person wants to train. */
export function scheduleShortfallNote({
  trainingDaysPerWeek,
  preferredDays,
  scheduleFlexible,
}: CoachIntakeAnswers): Phrase | null {
  const chosen = preferredDays?.length ?? 0;
  if (!isSet(trainingDaysPerWeek) || scheduleFlexible || chosen === 0) return null;
  const days = trainingDaysPerWeek ?? 0;
  if (chosen >= days) return null;
  return phrase('You said {days} days a week. {missing} more to pick.', { days, missing: days - chosen });
}

/** Adds an answer or takes it away. "None" and the others exclude each other. */
export function toggleIntakeValue(current: readonly string[] | null | undefined, value: string): string[] {
  const list = current ?? [];
  if (list.includes(value)) return list.filter((one) => one !== value);
  return value === INTAKE_NONE ? [value] : [...list.filter((one) => one !== INTAKE_NONE), value];
}
