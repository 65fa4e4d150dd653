import { type Phrase, phrase } from '../../localization/phrase.ts';
import {
  type AutoResolvedValue,
  buildReducedDiffResult,
  type DiffDetail,
  type ReducedDiffResult,
} from './candidateDiff.ts';
import type { CanonicalProgram, ProgramImportCandidate, ProgramImportResult } from './CanonicalProgram.ts';
import { withPlaces } from './cloneProgram.ts';
import type { Significance } from './fields.ts';
import { wordPlace, wordValue } from './reviewWording.ts';

/** One question about the program. Its answer holds at every place of the same difference. */
export interface ReviewStep {
  id: string;
  /** "structure" decides how many weeks, days, exercises or sets there are. */
  type: 'structure' | 'value';
  rawSummary: string;
  question: Phrase;
  /** The place of the difference, or the first of several. */
  details: DiffDetail[];
  significance: Significance;
  note: Phrase | null;
  /** The exercise, day and week that it is about. A difference of several places has a note. */
  place: Phrase[];
  options: ReviewOption[];
}

export interface ReviewOption {
  /** The first reading that says so. */
  candidateId: string;
  value: string;
  label: Phrase;
  /** The same in full, where that says more. */
  detail: Phrase | null;
  names?: string[];
}

export interface ProgramImportReviewSession {
  result: ProgramImportResult;
  steps: ReviewStep[];
  autoResolved: AutoResolvedValue[];
  /** The chosen reading for each step. */
  selectedCandidates: Readonly<Record<string, string>>;
}

/** Compares the readings, and keeps what only the person can decide. */
export function createProgramImportReviewSession({
  candidates,
}: ProgramImportResult): ProgramImportReviewSession {
  const placed = candidates.map(({ candidateId, canonicalProgram }): ProgramImportCandidate => ({
    candidateId,
    canonicalProgram: withPlaces(canonicalProgram),
  }));
  const diff = buildReducedDiffResult(placed);
  return {
    result: { candidates: placed },
    steps: buildReviewSteps(diff, placed),
    autoResolved: diff.autoResolved,
    selectedCandidates: {},
  };
}

export const selectCandidate = (
  session: ProgramImportReviewSession,
  stepId: string,
  candidateId: string,
): ProgramImportReviewSession => ({
  ...session,
  selectedCandidates: { ...session.selectedCandidates, [stepId]: candidateId },
});

/** What decides on the most comes first. */
export function buildReviewSteps(
  { conflictPatterns, conflictGroups }: ReducedDiffResult,
  candidates: readonly ProgramImportCandidate[],
): ReviewStep[] {
  const programs = new Map(candidates.map((one) => [one.candidateId, one.canonicalProgram]));
  const steps = [
    ...conflictPatterns.flatMap(({ instances }) => toStep(instances, programs) ?? []),
    ...conflictGroups.flatMap(({ details }) => details.flatMap((detail) => toStep([detail], programs) ?? [])),
  ];
  const isStructure = ({ type }: ReviewStep) => Number(type === 'structure');
  return steps.sort((a, b) => isStructure(b) - isStructure(a));
}

function toStep(details: DiffDetail[], programs: ReadonlyMap<string, CanonicalProgram>): ReviewStep | null {
  const [first] = details;
  const [program] = programs.values();
  if (!first || !program) return null;
  const { field, path, significance, summary, values } = first;
  return {
    id: path,
    type: field.isStructure ? 'structure' : 'value',
    rawSummary: summary,
    question: field.question,
    details,
    significance,
    note:
      details.length > 1
        ? phrase(
            'This same difference appears in {count} places, so your choice here will be reused everywhere this pattern shows up.',
            { count: details.length },
          )
        : null,
    place: details.length > 1 ? [] : wordPlace(first.place, program),
    options: values
      .filter(({ value }, index) => values.findIndex((one) => one.value === value) === index)
      .map(({ candidateId, value }) => ({
        candidateId,
        value,
        ...wordValue(first, value, programs.get(candidateId) ?? program),
      }))
      // Numbers from the smallest on, everything else as the readings came.
      .sort((a, b) => Number(a.value) - Number(b.value) || 0),
  };
}
