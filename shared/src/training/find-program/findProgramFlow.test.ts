import { expect, test } from 'vitest';
import type { UserPrivateMeta } from '../../account/UserInfo.ts';
import {
  buildPicksRequest,
  type FindProgramRecord,
  pendingRecord,
  picksRequestKey,
  profilePatch,
  profileQuestionsFor,
  toggleInterest,
  visibleQuestions,
  withProfileAnswers,
} from './findProgramFlow.ts';

const TODAY = new Date(2026, 5, 15);
const ALL = ['gender', 'birthDate', 'goals', 'experience'] as const;
const answered = (record: FindProgramRecord, answers: Partial<FindProgramRecord['answers']>) => ({
  ...record,
  answers: { ...record.answers, ...answers },
});

test.each<[profile: UserPrivateMeta, questions: string[]]>([
  [{}, [...ALL]],
  [{ gender: 'Potato', age: 40, fitnessGoals: ['Lose fat'], experienceLevel: 'Beginner' }, ['gender']],
  [{ gender: 'Male', birthDate: '1990-01-01', fitnessGoals: [] }, ['goals', 'experience']],
])('of %j these are asked: %j', (profile, questions) => {
  expect(profileQuestionsFor(profile)).toEqual(questions);
});

test('whoever trains at a gym isn’t asked where', () => {
  const record = pendingRecord({ workoutLocation: 'gym' });
  expect(record.answers.workoutLocation).toBe('gym');
  expect(visibleQuestions(record)).toEqual(['focus', 'around']);
  expect(visibleQuestions(pendingRecord({ workoutLocation: 'moon' }))).toContain('where');
});

test('what was answered elsewhere is dropped, and the open question stays', () => {
  const at = (question: string): FindProgramRecord => {
    const record = pendingRecord(null, ALL);
    return { ...record, questionIndex: visibleQuestions(record).indexOf(question as 'where') };
  };
  const openOf = (record: FindProgramRecord) => visibleQuestions(record)[record.questionIndex];
  const still = { missingProfileQuestions: ALL, workoutLocation: null };
  const record = at('gender');
  expect(withProfileAnswers(record, still)).toBe(record);
  const moved = (
    question: string,
    missing: readonly (typeof ALL)[number][],
    workoutLocation: string | null,
  ) => openOf(withProfileAnswers(at(question), { missingProfileQuestions: missing, workoutLocation }));
  expect(moved('gender', ['gender'], 'home')).toBe('gender');
  expect(moved('goals', ['gender'], null)).toBe('gender');
  expect(moved('birthDate', [], null)).toBe('around');
  expect(moved('where', ALL, 'gym')).toBe('focus');
});

test.each<[chosen: string[], pressed: string, expected: string[]]>([
  [['chest', 'mobility', 'legs'], 'wholeBody', ['mobility', 'wholeBody']],
  [['wholeBody', 'mobility'], 'back', ['mobility', 'back']],
  [['wholeBody'], 'wholeBody', []],
  [['wholeBody'], 'stamina', ['wholeBody', 'stamina']],
])('%j and a press on "%s" make %j', (chosen, pressed, expected) => {
  expect(toggleInterest(chosen, pressed)).toEqual(expected);
});

test('answers go before the profile, and the same wishes have the same key', () => {
  const profile: UserPrivateMeta = { fitnessGoals: ['Lose fat'], experienceLevel: 'Advanced', age: 50 };
  const born = { birthYear: 1996, birthMonth: 6, birthDay: 16 };
  const { answers } = answered(pendingRecord(), { ...born, interests: ['back', 'core'], note: '  ' });
  const request = buildPicksRequest(answers, profile, TODAY);
  expect(request).toEqual({
    fitnessGoals: ['Lose fat'],
    experienceLevel: 'Advanced',
    programInterests: ['back', 'core'],
    programCircumstances: [],
    age: 29,
  });
  expect(picksRequestKey({ ...request, programInterests: ['core', 'back'] })).toBe(picksRequestKey(request));
  expect(picksRequestKey({ ...request, age: 30 })).not.toBe(picksRequestKey(request));
});

test('only what was asked goes into the profile', () => {
  const record = answered(pendingRecord(null, ['gender', 'birthDate']), {
    gender: 'Female',
    fitnessGoals: ['Lose fat'],
    birthYear: 2001,
    birthMonth: 2,
    birthDay: 30,
  });
  expect(profilePatch(record, TODAY)).toEqual({ gender: 'Female' });
  expect(profilePatch({ ...record, profileQuestions: ['experience'] }, TODAY)).toBeNull();
});
