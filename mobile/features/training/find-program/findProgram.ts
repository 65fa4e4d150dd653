import type { UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import {
  type FindProgramRecord,
  isAnswered,
  knownFactsOf,
  pendingRecord,
  profilePatch,
  profileQuestionsFor,
  type SetupAnswers,
  visibleQuestions,
  withProfileAnswers,
} from '@corvanta/shared/src/training/find-program/findProgramFlow';
import { readFindProgramRecord } from '@corvanta/shared/src/training/find-program/readFindProgramRecord';
import { changeUserSettings } from '#/lib/session/userSettings';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';

/** How far the person is with looking for a program. The next start goes on there. */
export const findProgramRecord = createPersistedExternalStore<FindProgramRecord | null>({
  initialValue: null,
  sanitize: readFindProgramRecord,
  ...deviceJson('cv-find-program'),
});

type Profile = UserPrivateMeta | null | undefined;

const change = (to: (record: FindProgramRecord) => FindProgramRecord) =>
  findProgramRecord.update((record) => record && to(record));

/** Begins, or takes over what the profile has learnt elsewhere. */
export const openFindProgram = (profile: Profile) =>
  findProgramRecord.update((record) =>
    record
      ? withProfileAnswers(record, knownFactsOf(profile))
      : pendingRecord(profile, profileQuestionsFor(profile)),
  );

export const answerSetup = (answers: Partial<SetupAnswers>) =>
  change((record) => ({ ...record, answers: { ...record.answers, ...answers } }));

export const goToSetupQuestion = (questionIndex: number) =>
  change((record) => ({ ...record, phase: 'questions', questionIndex }));

export const endFindProgram = () => void findProgramRecord.set(null);

/** Goes on at once. After the last question, what was told of the person goes into their profile. */
export async function continueFindProgram(today = new Date()): Promise<void> {
  const record = findProgramRecord.getSnapshot();
  if (!record) return;
  const questions = visibleQuestions(record);
  const isLast = record.questionIndex >= questions.length - 1;
  const isDone = isLast && isAnswered(questions.at(-1) ?? '', record.answers);
  const patch = isDone ? profilePatch(record, today) : null;
  change((now) =>
    isLast ? { ...now, phase: 'picks' } : { ...now, questionIndex: record.questionIndex + 1 },
  );
  if (!isDone) return;
  if (patch && !(await changeUserSettings(patch))) {
    // The questions stay in the record, so they are asked again.
    console.warn('Train setup: saving the profile answers failed');
    return;
  }
  change((now) => ({ ...now, profileQuestions: [] }));
}
