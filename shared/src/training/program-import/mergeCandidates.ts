import { toLooseValue } from './candidateDiff.ts';
import type { CanonicalProgram, ProgramImportCandidate } from './CanonicalProgram.ts';
import { settleChoices } from './choiceSlots.ts';
import { cloneProgram } from './cloneProgram.ts';
import type { ProgramImportReviewSession, ReviewStep } from './reviewSession.ts';

/** One program of all readings: what most agree on, and what the person chose. */
export function mergeCanonicalProgram(session: ProgramImportReviewSession): CanonicalProgram {
  const { steps, autoResolved, selectedCandidates, result } = session;
  const { candidates } = result;
  const base =
    candidates.find(({ candidateId }) => candidateId === pickBaseCandidateId(session)) ?? candidates[0];
  if (!base) throw new Error('No candidates provided for merge.');
  const merged = withoutExtras(cloneProgram(base.canonicalProgram));
  // Without questions the first reading is used unchanged.
  if (steps.length === 0) return merged;

  const programOf = (candidateId: string | undefined) =>
    candidates.find((one) => one.candidateId === candidateId)?.canonicalProgram;
  const isStructure = ({ field }: { field: { isStructure?: boolean } }) => field.isStructure === true;
  const byMajority = (wanted: boolean) => {
    for (const { field, place, agreeing } of autoResolved.filter((one) => isStructure(one) === wanted)) {
      const source = programOf(agreeing[0]);
      // Copied, not written as text: a number stays one.
      if (source) field.copy(merged, source, place);
    }
  };
  const byChoice = (wanted: boolean) => {
    for (const step of steps.filter(({ type }) => (type === 'structure') === wanted)) {
      applyStep(merged, step, selectedCandidates[step.id], candidates);
    }
  };
  // First which weeks, days and sets there are, then what they hold.
  byMajority(true);
  byChoice(true);
  byMajority(false);
  byChoice(false);
  settleChoices(merged, candidates);
  merged.totalWeeks = merged.programWeeks.length;
  merged.totalDays = merged.programWeeks.reduce(
    (sum, week) => sum + (week.workoutProgramDays?.length ?? 0),
    0,
  );
  return merged;
}

/**
 * Takes the chosen value at each place from any reading that has it there, because a reading may have something else
 * elsewhere.
 */
function applyStep(
  merged: CanonicalProgram,
  { details, options }: ReviewStep,
  selected: string | undefined,
  candidates: readonly ProgramImportCandidate[],
): void {
  const chosen =
    options.find(({ candidateId }) => candidateId === selected) ??
    details[0]?.values.find(({ candidateId }) => candidateId === selected);
  if (!chosen) return;
  for (const { field, place, values } of details) {
    const donor = values.find(({ value }) => toLooseValue(value) === toLooseValue(chosen.value));
    const source = candidates.find(({ candidateId }) => candidateId === donor?.candidateId);
    if (source) field.copy(merged, source.canonicalProgram, place);
  }
}

/** The reading chosen for the program's structure, or the one that was chosen most often. */
export function pickBaseCandidateId({
  steps,
  selectedCandidates,
  result,
}: ProgramImportReviewSession): string | undefined {
  const structural = steps.find(({ type, id }) => type === 'structure' && selectedCandidates[id]);
  if (structural) return selectedCandidates[structural.id];
  const votes = new Map<string, number>();
  for (const id of Object.values(selectedCandidates)) votes.set(id, (votes.get(id) ?? 0) + 1);
  const [favourite] = [...votes].reduce<readonly [string | undefined, number]>(
    (best, one) => (one[1] > best[1] ? one : best),
    [undefined, 0],
  );
  return favourite ?? result.candidates[0]?.candidateId;
}

function withoutExtras(program: CanonicalProgram): CanonicalProgram {
  for (const entry of program.programWeeks.flatMap((week) =>
    (week.workoutProgramDays ?? []).flatMap((day) => day.workoutData ?? []),
  )) {
    entry.workoutDataType = null;
    entry.additionalData = null;
  }
  return program;
}
