/*
 * Arranges the top-level muscle groups into titled body sections, built once when the module
 * loads. It also lists the parts below a given group; without a code that list is empty, as
 * otherwise groups without a parent would match.
 */
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { muscleGroupOf } from '@corvanta/shared/src/body/muscles/muscleGroups';
import { MUSCLE_GROUPS, type MuscleGroup } from '@corvanta/shared/src/body/muscles/muscleGroups.table';
import { muscleLabel } from './describeExercise';

/**
 * The order here is the order on screen. A code that isn't found or that has a parent is skipped,
 * and a section left without groups disappears.
 */
const SECTIONS = [
  { title: phrase('Upper body'), codes: ['CHEST', 'BACK', 'SHOULDERS', 'TRAPEZIUS', 'NECK'] },
  { title: phrase('Arms'), codes: ['BICEPS', 'TRICEPS', 'FOREARMS'] },
  { title: phrase('Core'), codes: ['CORE'] },
  {
    title: phrase('Legs'),
    codes: ['QUADS', 'HAMSTRINGS', 'GLUTES_AND_HIPS', 'CALVES_SHINS', 'HIP_ABDUCTORS', 'HIP_ADDUCTORS'],
  },
];

export const isRootGroup = ({ muscleGroupParent }: Pick<MuscleGroup, 'muscleGroupParent'>) =>
  !muscleGroupParent;

/** The muscle groups by parts of the body, as people look for them. */
export const MUSCLE_SECTIONS = SECTIONS.map(({ title, codes }) => ({
  title,
  groups: codes.flatMap((code) => muscleGroupOf(code) ?? []).filter(isRootGroup),
})).filter(({ groups }) => groups.length > 0);

/** The parts of a muscle group, to narrow it down with. */
export const partsOfGroup = (muscleGroupCode: string | undefined) =>
  MUSCLE_GROUPS.flatMap((row) =>
    row.muscleGroupParent === muscleGroupCode && muscleGroupCode
      ? [{ code: row.muscleGroupCode, label: muscleLabel(row) }]
      : [],
  );
