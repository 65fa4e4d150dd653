/*
 * Holds the muscle groups as one flat list, in which parts point to their subgroup by code. Two
 * small helpers build the rows, so the type of a row and the fields it may have follow from the
 * helper used. The muscles of a part are listed again in its subgroup, which makes a subgroup
 * complete without its parts. Code that gathers both has to drop repeats, and code that looks for
 * the group of a muscle depends on the order of the rows.
 */
import type { MediaAsset } from '../../media/MediaAsset.ts';
import type { MuscleCode } from './muscles.table.ts';

/**
 * Group codes and muscle codes are separate sets that share some words: HAMSTRINGS, HIP_ADDUCTORS
 * and OBLIQUES each name both a group and a muscle. A code alone does not tell which is meant.
 */
export interface MuscleGroup {
  /**
   * The pictures of groups are looked up by the codes of subgroups, so renaming one here without
   * renaming it there leaves the group without a picture.
   */
  muscleGroupCode: string;
  /** Short labels drop what stands in parentheses. */
  muscleGroupName: string;
  /** Screens show subgroups. An exercise group is a part of one, and a filter group is only used to filter lists. */
  muscleGroupType: 'main_group' | 'subgroup' | 'exercise_group' | 'filter_group';
  /**
   * Holds the code of another row. It is a plain string, so the compiler does not notice a
   * misspelt parent, and the part would then be missing when the groups below are gathered.
   */
  muscleGroupParent?: string;
  /**
   * Any string fits here, but both helpers accept only known muscle codes, so a misspelt muscle in
   * a row built by them fails to compile.
   */
  muscleGroupMuscles?: readonly string[];
  muscleGroupThumbnail?: MediaAsset;
  /** Working sets a week that make a muscle grow without wearing it out. */
  WeeklySetTarget?: number;
}

/**
 * Builds a row that has no parent. Without a weekly target the field is absent rather than
 * undefined, as for NECK, and a target of 0 would be dropped in the same way.
 */
const subgroup = (
  muscleGroupCode: string,
  muscleGroupName: string,
  muscleGroupMuscles: readonly MuscleCode[],
  WeeklySetTarget?: number,
): MuscleGroup => ({
  muscleGroupCode,
  muscleGroupName,
  muscleGroupType: 'subgroup',
  muscleGroupMuscles,
  ...(WeeklySetTarget && { WeeklySetTarget }),
});

/**
 * Builds a row below a subgroup, with the parent's code first. It takes no weekly target: a new
 * part should list muscles that its subgroup has too, as the present ones do.
 */
const part = (
  muscleGroupParent: string,
  muscleGroupCode: string,
  muscleGroupName: string,
  muscleGroupMuscles: readonly MuscleCode[],
): MuscleGroup => ({
  muscleGroupCode,
  muscleGroupName,
  muscleGroupType: 'exercise_group',
  muscleGroupParent,
  muscleGroupMuscles,
});

/** From the top of the body down. Of several rows that list a muscle the first counts, so subgroups stand first. */
export const MUSCLE_GROUPS: readonly MuscleGroup[] = [
  subgroup(
    'CHEST',
    'Chest',
    ['PECTORALIS_MAJOR_STERNAL_HEAD', 'PECTORALIS_MAJOR_CLAVICULAR_HEAD', 'PECTORALIS_MINOR'],
    12,
  ),
  subgroup(
    'BACK',
    'Back',
    ['LATISSIMUS_DORSI', 'TERES_MAJOR', 'RHOMBOIDS', 'TRAPEZIUS_MIDDLE_FIBERS', 'TRAPEZIUS_LOWER_FIBERS'],
    14,
  ),
  subgroup(
    'SHOULDERS',
    'Shoulders',
    [
      'ANTERIOR_DELTOID',
      'LATERAL_DELTOID',
      'POSTERIOR_DELTOID',
      'INFRASPINATUS',
      'SUPRASPINATUS',
      'SUBSCAPULARIS',
      'TERES_MINOR',
    ],
    12,
  ),
  subgroup('TRAPEZIUS', 'Traps', ['TRAPEZIUS_UPPER_FIBERS', 'LEVATOR_SCAPULAE'], 6),
  subgroup('BICEPS', 'Biceps', ['BICEPS_BRACHII', 'BRACHIALIS'], 8),
  subgroup('TRICEPS', 'Triceps', ['TRICEPS_BRACHII'], 8),
  subgroup('FOREARMS', 'Forearms', ['BRACHIORADIALIS', 'WRIST_EXTENSORS', 'WRIST_FLEXORS'], 4),
  subgroup('NECK', 'Neck', ['STERNOCLEIDOMASTOID', 'SPLENIUS']),
  subgroup(
    'CORE',
    'Core',
    [
      'RECTUS_ABDOMINIS',
      'TRANSVERSE_ABDOMINUS',
      'OBLIQUES',
      'SERRATUS_ANTERIOR',
      'ERECTOR_SPINAE',
      'QUADRATUS_LUMBORUM',
    ],
    10,
  ),
  subgroup('QUADS', 'Quads', ['QUADRICEPS', 'SARTORIUS'], 12),
  subgroup('HAMSTRINGS', 'Hamstrings', ['HAMSTRINGS', 'POPLITEUS'], 10),
  subgroup(
    'GLUTES_AND_HIPS',
    'Glutes & Hips',
    ['GLUTEUS_MAXIMUS', 'ILIOPSOAS', 'DEEP_HIP_EXTERNAL_ROTATORS'],
    10,
  ),
  subgroup(
    'HIP_ABDUCTORS',
    'Abductors (Outer Hip)',
    ['GLUTEUS_MEDIUS', 'GLUTEUS_MINIMUS', 'TENSOR_FASCIAE_LATAE'],
    4,
  ),
  subgroup('HIP_ADDUCTORS', 'Adductors (Inner Thigh)', ['HIP_ADDUCTORS', 'PECTINEOUS', 'GRACILIS'], 4),
  subgroup('CALVES_SHINS', 'Calves & Shins', ['GASTROCNEMIUS', 'SOLEUS', 'TIBIALIS_ANTERIOR'], 8),

  part('CHEST', 'UPPER_CHEST', 'Upper Chest', ['PECTORALIS_MAJOR_CLAVICULAR_HEAD']),
  part('CHEST', 'MID_CHEST', 'Mid Chest', ['PECTORALIS_MAJOR_STERNAL_HEAD']),
  part('CHEST', 'LOWER_CHEST', 'Lower Chest', ['PECTORALIS_MINOR']),
  part('BACK', 'LATS_WIDTH', 'Lats (Width)', ['LATISSIMUS_DORSI', 'TERES_MAJOR']),
  part('BACK', 'UPPER_BACK', 'Upper Back (Thickness)', [
    'RHOMBOIDS',
    'TRAPEZIUS_MIDDLE_FIBERS',
    'TRAPEZIUS_LOWER_FIBERS',
  ]),
  part('SHOULDERS', 'FRONT_DELTS', 'Front Delts', ['ANTERIOR_DELTOID']),
  part('SHOULDERS', 'SIDE_DELTS', 'Side Delts', ['LATERAL_DELTOID']),
  part('SHOULDERS', 'REAR_DELTS', 'Rear Delts', ['POSTERIOR_DELTOID']),
  part('SHOULDERS', 'ROTATOR_CUFF', 'Rotator Cuff', [
    'INFRASPINATUS',
    'SUPRASPINATUS',
    'SUBSCAPULARIS',
    'TERES_MINOR',
  ]),
  part('CORE', 'ABS', 'Abs', ['RECTUS_ABDOMINIS', 'TRANSVERSE_ABDOMINUS']),
  part('CORE', 'OBLIQUES', 'Obliques', ['OBLIQUES', 'SERRATUS_ANTERIOR']),
  part('CORE', 'LOWER_BACK', 'Lower Back', ['ERECTOR_SPINAE', 'QUADRATUS_LUMBORUM']),
  part('GLUTES_AND_HIPS', 'GLUTES', 'Glutes', ['GLUTEUS_MAXIMUS']),
  part('GLUTES_AND_HIPS', 'HIP_FLEXORS', 'Hip Flexors', ['ILIOPSOAS']),
  part('CALVES_SHINS', 'CALVES', 'Calves', ['GASTROCNEMIUS', 'SOLEUS']),
  part('CALVES_SHINS', 'SHINS', 'Shins', ['TIBIALIS_ANTERIOR']),
];
