import type { CanonicalProgram } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import {
  createProgramImportReviewSession,
  selectCandidate,
} from '@corvanta/shared/src/training/program-import/reviewSession';
import { expect, test } from 'vitest';
import { IDLE, type ProgramReview } from './importWork';
import { keepImport, readKeptImport } from './keptImport';

const programOf = (programTitle: string): CanonicalProgram => ({
  programTitle,
  programDescription: null,
  programSlug: null,
  author: null,
  className: null,
  totalWeeks: 0,
  totalDays: 0,
  programWeeks: [],
});

test('the newest answers outlive the app, and go with the import', async () => {
  const session = createProgramImportReviewSession({
    candidates: ['a', 'b'].map((candidateId) => ({ candidateId, canonicalProgram: programOf(candidateId) })),
  });
  const [step] = session.steps;
  const answer = (candidateId: string): ProgramReview => ({
    stage: 'reviewing',
    step: 0,
    importId: 'import-1',
    session: selectCandidate(session, step?.id ?? '', candidateId),
    content: null,
    isWorkout: false,
    earlier: [],
    madeLists: new Map([['choice', 'list-1']]),
  });
  await Promise.all([keepImport(answer('a')), keepImport(answer('b'), 'Squat 3x5')]);
  const kept = await readKeptImport();
  expect(kept).toMatchObject({
    text: 'Squat 3x5',
    importId: 'import-1',
    step: 0,
    selectedCandidates: { 'Program Title': 'b' },
    madeLists: [['choice', 'list-1']],
  });
  expect(kept && createProgramImportReviewSession(kept.result).steps).toEqual(session.steps);
  await keepImport(IDLE);
  expect(await readKeptImport()).toBeNull();
});
