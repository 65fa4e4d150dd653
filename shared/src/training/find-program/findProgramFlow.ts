import type { UserPrivateMeta } from '../../account/UserInfo.ts';
import { type BirthDateDraft, buildBirthDateIso, getAgeFromDraft } from '../../account/birthDate.ts';
import { clamp } from '../../utils/clamp.ts';
import { BODY_PART_INTERESTS, WHOLE_BODY } from './findProgramOptions.table.ts';

export type ProfileQuestion = 'gender' | 'birthDate' | 'goals' | 'experience';
export type SetupQuestionId = 'where' | 'focus' | 'around' | ProfileQuestion;

export interface SetupAnswers extends BirthDateDraft {
  gender: NonNullable<UserPrivateMeta['gender']> | null;
  fitnessGoals: readonly string[];
  experienceLevel: string | null;
  workoutLocation: string | null;
  interests: readonly string[];
  circumstances: readonly string[];
  note: string;
}

/** How far a person is with looking for a program. */
export interface FindProgramRecord {
  status: 'pending';
  phase: 'questions' | 'picks';
  /** Among the visible questions. */
  questionIndex: number;
  answers: SetupAnswers;
  /** Where they train was known before, so it isn't asked. */
  locationFromSignup: boolean;
  profileQuestions: readonly ProfileQuestion[];
  /** When it ends, the Train tab shows. */
  landOnTrain: true;
}

/** What the server chooses programs by. */
export interface PicksRequest {
  workoutLocation?: string;
  fitnessGoals: readonly string[];
  experienceLevel?: string;
  programInterests: readonly string[];
  programCircumstances: readonly string[];
  programNeedsNote?: string;
  gender?: string;
  age?: number;
}

type Profile = UserPrivateMeta | null | undefined;

/** What a program needs first. What only rounds it off comes last. */
const QUESTIONS: readonly SetupQuestionId[] = [
  'where',
  'focus',
  'around',
  'goals',
  'experience',
  'gender',
  'birthDate',
];

/** What the profile doesn't tell yet. */
export const profileQuestionsFor = (profile: Profile): ProfileQuestion[] => {
  const isMissing: Record<ProfileQuestion, boolean> = {
    gender: !profile?.gender || profile.gender === 'Potato',
    birthDate: !profile?.birthDate && !profile?.age,
    goals: !profile?.fitnessGoals?.length,
    experience: !profile?.experienceLevel,
  };
  return (Object.keys(isMissing) as ProfileQuestion[]).filter((question) => isMissing[question]);
};

const knownLocation = (profile: Profile) =>
  profile?.workoutLocation === 'gym' || profile?.workoutLocation === 'home' ? profile.workoutLocation : null;

export function pendingRecord(
  profile?: Profile,
  profileQuestions: readonly ProfileQuestion[] = [],
): FindProgramRecord {
  const workoutLocation = knownLocation(profile);
  return {
    status: 'pending',
    phase: 'questions',
    questionIndex: 0,
    answers: {
      gender: null,
      birthYear: null,
      birthMonth: null,
      birthDay: null,
      fitnessGoals: [],
      experienceLevel: null,
      workoutLocation,
      interests: [],
      circumstances: [],
      note: '',
    },
    locationFromSignup: workoutLocation !== null,
    profileQuestions,
    landOnTrain: true,
  };
}

type Asked = Pick<FindProgramRecord, 'locationFromSignup' | 'profileQuestions'>;

export const visibleQuestions = ({ locationFromSignup, profileQuestions }: Asked): SetupQuestionId[] =>
  QUESTIONS.filter((question) => {
    if (question === 'where') return !locationFromSignup;
    return question === 'focus' || question === 'around' || profileQuestions.includes(question);
  });

interface KnownFacts {
  missingProfileQuestions: readonly ProfileQuestion[];
  workoutLocation: string | null;
}

/** Drops what was answered elsewhere meanwhile, and stays at the same question or the next that is left. */
export function withProfileAnswers(
  record: FindProgramRecord,
  { missingProfileQuestions, workoutLocation }: KnownFacts,
): FindProgramRecord {
  const kept = record.profileQuestions.filter((question) => missingProfileQuestions.includes(question));
  const adopts = !record.locationFromSignup && workoutLocation !== null;
  if (kept.length === record.profileQuestions.length && !adopts) return record;
  const changed: FindProgramRecord = {
    ...record,
    profileQuestions: kept,
    ...(adopts && {
      locationFromSignup: true,
      answers: { ...record.answers, workoutLocation: record.answers.workoutLocation ?? workoutLocation },
    }),
  };
  const before = visibleQuestions(record);
  const after = visibleQuestions(changed);
  const place = clamp(record.questionIndex, 0, before.length - 1);
  const next = before.slice(place).find((question) => after.includes(question));
  return { ...changed, questionIndex: next ? after.indexOf(next) : Math.max(0, after.length - 1) };
}

export const knownFactsOf = (profile: Profile): KnownFacts => ({
  missingProfileQuestions: profileQuestionsFor(profile),
  workoutLocation: knownLocation(profile),
});

export function isAnswered(question: string, answers: SetupAnswers): boolean {
  switch (question) {
    case 'gender':
      return answers.gender !== null;
    case 'birthDate':
      return true; // this question may stay unanswered
    case 'goals':
      return answers.fitnessGoals.length > 0;
    case 'experience':
      return answers.experienceLevel !== null;
    case 'where':
      return answers.workoutLocation !== null;
    case 'focus':
      return answers.interests.length > 0;
    case 'around':
      return answers.circumstances.length > 0;
    default:
      return false;
  }
}

export const toggle = (list: readonly string[], value: string): string[] =>
  list.includes(value) ? list.filter((one) => one !== value) : [...list, value];

const isBodyPart = (interest: string) => BODY_PART_INTERESTS.some((part) => part === interest);

/** The whole body and its parts replace each other. */
export function toggleInterest(interests: readonly string[], interest: string): string[] {
  const rivals = (other: string) =>
    interest === WHOLE_BODY ? isBodyPart(other) : isBodyPart(interest) && other === WHOLE_BODY;
  return toggle(interests.includes(interest) ? interests : interests.filter((one) => !rivals(one)), interest);
}

export function buildPicksRequest(answers: SetupAnswers, profile: Profile, today: Date): PicksRequest {
  const note = answers.note.trim();
  const experienceLevel = answers.experienceLevel ?? profile?.experienceLevel;
  const gender = answers.gender ?? profile?.gender;
  const age = getAgeFromDraft(answers, today) ?? profile?.age;
  return {
    ...(answers.workoutLocation && { workoutLocation: answers.workoutLocation }),
    fitnessGoals: answers.fitnessGoals.length > 0 ? answers.fitnessGoals : (profile?.fitnessGoals ?? []),
    ...(experienceLevel && { experienceLevel }),
    programInterests: answers.interests,
    programCircumstances: answers.circumstances,
    ...(note && { programNeedsNote: note }),
    ...(gender && { gender }),
    ...(age && { age }),
  };
}

/** Equal for requests that ask for the same, in whatever order they were answered. */
export const picksRequestKey = (request: PicksRequest): string =>
  JSON.stringify({
    w: request.workoutLocation ?? '',
    g: request.fitnessGoals.toSorted(),
    e: request.experienceLevel ?? '',
    i: request.programInterests.toSorted(),
    c: request.programCircumstances.toSorted(),
    n: request.programNeedsNote ?? '',
    x: request.gender ?? '',
    a: request.age ?? '',
  });

/** What was answered about the person themselves, to be kept in their profile. */
export function profilePatch(
  { answers, profileQuestions }: FindProgramRecord,
  today: Date,
): Partial<UserPrivateMeta> | null {
  const asked = (question: ProfileQuestion) => profileQuestions.includes(question);
  const birthDate = buildBirthDateIso(answers);
  const patch: Partial<UserPrivateMeta> = {
    ...(asked('gender') && answers.gender && { gender: answers.gender }),
    ...(asked('birthDate') && birthDate && { birthDate, age: getAgeFromDraft(answers, today) }),
    ...(asked('goals') && answers.fitnessGoals.length > 0 && { fitnessGoals: [...answers.fitnessGoals] }),
    ...(asked('experience') && answers.experienceLevel && { experienceLevel: answers.experienceLevel }),
  };
  return Object.keys(patch).length > 0 ? patch : null;
}
