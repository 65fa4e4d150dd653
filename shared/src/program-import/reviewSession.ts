import { type Phrase, phrase } from '../localization/phrase.ts';
import {
  type AutoResolvedValue,
  buildReducedDiffResult,
  type DiffDetail,
  type ReducedDiffResult,
} from './candidateDiff.ts';
import type { ProgramImportCandidate, ProgramImportResult } from './CanonicalProgram.ts';
import { withPlaces } from './cloneProgram.ts';
import type { Significance } from './fields.ts';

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
  options: ReviewOption[];
}

export interface ReviewOption {
  /** The first reading that says so. */
  candidateId: string;
  value: string;
  label: Phrase;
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
    steps: buildReviewSteps(diff),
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
export function buildReviewSteps({ conflictPatterns, conflictGroups }: ReducedDiffResult): ReviewStep[] {
  const steps = [
    ...conflictPatterns.flatMap(({ instances }) => toStep(instances) ?? []),
    ...conflictGroups.flatMap(({ details }) => details.flatMap((detail) => toStep([detail]) ?? [])),
  ];
  const isStructure = ({ type }: ReviewStep) => Number(type === 'structure');
  return steps.sort((a, b) => isStructure(b) - isStructure(a));
}

function toStep(details: DiffDetail[]): ReviewStep | null {
  const [first] = details;
  if (!first) return null;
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
    options: values
      .filter(({ value }, index) => values.findIndex((one) => one.value === value) === index)
      .map(({ candidateId, value }) => ({ candidateId, value, label: wordValue(first, value) })),
  };
}

const counted = (count: number, one: Phrase, many: Phrase) => (count === 1 ? one : many);

/** A value as people read it. */
function wordValue({ field, place }: DiffDetail, value: string): Phrase {
  const count = Number(value) || 0;
  switch (field.name) {
    case 'Week Count':
      return counted(count, phrase('1 week'), phrase('{count} weeks', { count }));
    case 'Workout Count':
      return counted(count, phrase('1 day'), phrase('{count} days', { count }));
    case 'Exercise Count':
      return counted(count, phrase('1 exercise'), phrase('{count} exercises', { count }));
    case 'Set Count':
      return counted(count, phrase('1 set'), phrase('{count} sets', { count }));
    case 'Measurement Count':
      return counted(count, phrase('1 target'), phrase('{count} targets', { count }));
    case 'Measurement Value':
      if (!value) return phrase('No target');
      if (place.measurement === 'REPS') return phrase('{value} reps', { value });
      return place.measurement === 'RPE' ? phrase('RPE {value}', { value }) : phrase('{value}', { value });
    default:
      return value ? phrase('{value}', { value }) : phrase('Nothing');
  }
}
