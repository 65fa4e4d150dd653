import { isRecord } from '../../utils/isRecord.ts';
import { toRecord } from '../../utils/toRecord.ts';
import {
  type FindProgramRecord,
  pendingRecord,
  type ProfileQuestion,
  type SetupAnswers,
} from './findProgramFlow.ts';
import { GENDER_OPTIONS } from './findProgramOptions.table.ts';

const PROFILE_QUESTIONS: readonly ProfileQuestion[] = ['gender', 'birthDate', 'goals', 'experience'];

/** A stored record, field by field. Null for anything that is none. */
export function readFindProgramRecord(stored: unknown): FindProgramRecord | null {
  if (!isRecord(stored) || stored.status !== 'pending') return null;
  const asked = texts(stored.profileQuestions);
  const index = stored.questionIndex;
  return {
    ...pendingRecord(),
    phase: stored.phase === 'picks' ? 'picks' : 'questions',
    questionIndex: typeof index === 'number' && Number.isSafeInteger(index) && index > 0 ? index : 0,
    answers: readAnswers(toRecord(stored.answers)),
    locationFromSignup: stored.locationFromSignup === true,
    profileQuestions: PROFILE_QUESTIONS.filter((question) => asked.includes(question)),
  };
}

const readAnswers = (answers: Record<string, unknown>): SetupAnswers => ({
  gender: GENDER_OPTIONS.find(({ value }) => value === answers.gender)?.value ?? null,
  birthYear: number(answers.birthYear),
  birthMonth: number(answers.birthMonth),
  birthDay: number(answers.birthDay),
  fitnessGoals: texts(answers.fitnessGoals),
  experienceLevel: text(answers.experienceLevel),
  workoutLocation: text(answers.workoutLocation),
  interests: texts(answers.interests),
  circumstances: texts(answers.circumstances),
  note: text(answers.note) ?? '',
});

const text = (value: unknown) => (typeof value === 'string' ? value : null);
const number = (value: unknown) => (typeof value === 'number' ? value : null);
const texts = (value: unknown) =>
  Array.isArray(value) ? value.filter((one): one is string => typeof one === 'string') : [];
