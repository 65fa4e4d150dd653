/*
 * Takes the matched groups of an import and makes the program that is saved, or says which items
 * still stand in the way. The checks run from cheap to costly: first the groups themselves, then
 * the server's answer on each exercise. Only when both find nothing are the choices applied and
 * the lists made, so an import that is stopped here leaves no lists behind. Last, the targets are
 * settled, and title, description and content are filled in.
 */
import { inEnglish, type Phrase, phrase, type Translate } from '../../localization/phrase.ts';
import { groupBy } from '../../utils/groupBy.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { CanonicalProgram, ProgramImportContent } from './CanonicalProgram.ts';
import { settleTargets } from './settleTargets.ts';
import { type ChoiceListServer, makeChoiceLists } from './makeChoiceLists.ts';
import {
  applyExerciseMatchSelections,
  type ExerciseCodeCollision,
  type ExerciseMatchGroup,
  findChoiceOptionExerciseCodeCollisions,
  findPrimaryExerciseCodeCollisions,
  getAllExerciseMatchItems,
  isExerciseMatchItemResolved,
} from './exerciseMatches.ts';

/**
 * What the import needs from the server: the check below, and the functions with which lists are
 * made and filled.
 */
export interface ImportServer extends ChoiceListServer {
  /** False for an exercise that isn't there. Rejects when that can't be told. */
  hasExercise: (exerciseCode: string) => Promise<boolean>;
}

interface MatchedImport {
  /**
   * Has to be the program from which `groups` was built, with its rows in the same order, as the
   * choices find their rows by number.
   */
  program: CanonicalProgram;
  groups: readonly ExerciseMatchGroup[];
  content: ProgramImportContent | null | undefined;
  /** It becomes a single workout, which needn't have the name of a program. */
  isWorkout?: boolean;
  /**
   * Translates the fallback title. Messages and warnings are returned as phrases, and the caller
   * translates them.
   */
  t?: Translate;
}

export type FinalizedImport =
  | { ok: true; program: CanonicalProgram; warnings: Phrase[] }
  /** With the items that have to be changed. */
  | { ok: false; message: Phrase; targetIds: string[] };

/** Makes a program that can be saved, or tells what is still in the way. */
export async function finalizeProgramImport(
  { program, groups, content, isWorkout = false, t = inEnglish }: MatchedImport,
  server: ImportServer,
): Promise<FinalizedImport> {
  // The server is asked only if the groups are in order by themselves.
  const conflict = findConflict(groups) ?? (await findMissingExercise(groups, server));
  if (conflict) return { ok: false, ...conflict };
  // The choices have to be applied first, because the options get their exercise codes there. What
  // goes wrong with a list comes back as a warning and doesn't undo the import.
  const { program: finished, warnings } = await makeChoiceLists(
    applyExerciseMatchSelections(program, groups),
    server,
  );
  // The fields after the spread replace those of the settled program. Blank titles are passed
  // over: with a suggestion of "" and a title of " ", a program gets the fallback, and a workout
  // gets an empty title.
  return {
    ok: true,
    warnings,
    program: {
      ...settleTargets(finished),
      programTitle:
        content?.programTitleSuggestion?.trim() ||
        program.programTitle.trim() ||
        (isWorkout ? '' : t('Imported Program')),
      // A program's page shows the rest in its document, and a workout has none.
      programDescription: (isWorkout ? null : content?.generatedDescription) ?? program.programDescription,
      programContentTipTapJson: content?.tipTapJson ?? null,
      programBackgroundImageMediaAssetId: content?.backgroundImageMediaAssetId ?? null,
    },
  };
}

/**
 * The ids can be empty, if the reason doesn't lie with particular items.
 */
type Conflict = { message: Phrase; targetIds: string[] };

/**
 * Checks for open items first, then for duplicates in a day, and then for duplicates in a choice.
 * The first kind that is found is reported alone.
 */
function findConflict(groups: readonly ExerciseMatchGroup[]): Conflict | null {
  // Removed rows are filtered out before the items are collected. Otherwise the open substitutes
  // of a removed row would still have to be matched.
  const open = groups
    .filter(({ primaryMatch }) => !primaryMatch.deleted)
    .flatMap((group) => getAllExerciseMatchItems([group]))
    .filter((item) => !isExerciseMatchItemResolved(item));
  if (open.length > 0) {
    return {
      message: phrase('Resolve all exercise matches before continuing.'),
      targetIds: open.map(({ id }) => id),
    };
  }
  // Collects the ids of all collisions without repeats, although the message names just the first
  // code.
  const targetsOf = (collisions: readonly ExerciseCodeCollision[]) => [
    ...new Set(collisions.flatMap(({ targetIds }) => targetIds)),
  ];
  const twice = findPrimaryExerciseCodeCollisions(groups);
  if (twice[0]) {
    return {
      message: phrase(
        'Duplicate exercise code {code} detected. Choose a different match before continuing.',
        { code: twice[0].exerciseCode },
      ),
      targetIds: targetsOf(twice),
    };
  }
  const alike = findChoiceOptionExerciseCodeCollisions(groups);
  return alike[0]
    ? {
        message: phrase(
          'Duplicate choice-list option {code} detected. Choose a different match before continuing.',
          { code: alike[0].exerciseCode },
        ),
        targetIds: targetsOf(alike),
      }
    : null;
}

/**
 * Stops at the first code that is missing, so further ones show up only on the next attempt.
 */
async function findMissingExercise(
  groups: readonly ExerciseMatchGroup[],
  { hasExercise }: ImportServer,
): Promise<Conflict | null> {
  // Grouped by normalized code, so an exercise that occurs in twelve weeks is asked for once, and
  // its items are reported together.
  const byCode = groupBy(
    getAllExerciseMatchItems(groups).filter(({ deleted, selectedMatch }) => !deleted && selectedMatch),
    ({ selectedMatch }) => normalizeCode(selectedMatch?.exerciseCode),
  );
  for (const [code, items] of byCode) {
    const name = items[0]?.sourceExerciseName ?? '';
    const targetIds = items.map(({ id }) => id);
    try {
      if (await hasExercise(code)) continue;
    } catch {
      // Not knowing isn't the same as missing: no ids are given, because no item needs another
      // exercise.
      const message = phrase('The exercises could not be checked. Your choices are kept, so try again.');
      return { message, targetIds: [] };
    }
    return {
      message: phrase(
        '"{name}" maps to {code}, but that exercise was not found. Pick another exercise before continuing.',
        { name, code },
      ),
      targetIds,
    };
  }
  return null;
}
