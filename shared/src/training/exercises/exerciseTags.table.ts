/**
 * Describes the tags of exercises and sorts them into two uses: shelves of the catalogue and
 * filters for narrowing a list. Each row is made by one of two helpers, which settles its use, and
 * the exported list derives the second flag from the first. A tag is therefore exactly one of the
 * two. The keys of the rows are the codes and also form their type.
 */
export interface ExerciseTag {
  exerciseTagCode: string;
  exerciseTagName: string;
  exerciseTagDescription: string;
  /** A shelf of the catalogue. */
  isCategory: boolean;
  /** Offered when a list is narrowed. */
  isFilter: boolean;
}

/**
 * Sets the only flag that a row stores. Moving a tag from the shelves to the filters means calling
 * the other helper, with nothing else to change in the row.
 */
const category = (name: string, description: string) => ({ name, description, isCategory: true });
const filter = (name: string, description: string) => ({ name, description, isCategory: false });

/**
 * Left without a Record annotation, because that would widen the keys to string and
 * ExerciseTagCode with them.
 */
const ROWS = {
  ABS_CORE: category('Abs & Core', 'For a strong middle: abs, obliques and lower back.'),
  BODYWEIGHT_ONLY: category('Bodyweight Only', 'Nothing needed but you.'),
  HOME_EXERCISE: category('Home Exercise', 'Done with what fits in a living room.'),
  PUSH_SPLIT: category('Push Day', 'Chest, shoulders and triceps.'),
  PULL_SPLIT: category('Pull Day', 'Back, biceps and forearms.'),
  LEGS_SPLIT: category('Leg Day', 'Quads, hamstrings, glutes and calves.'),
  POWERLIFTING: category('Powerlifting', 'The squat, the bench press, the deadlift and what builds them.'),
  PREGNANCY: category(
    'Pregnancy',
    'Gentle exercises that many people keep up while pregnant. Ask your doctor or midwife first.',
  ),
  STRETCHING: category('Stretching', 'To loosen up and move more freely.'),
  YOGA: category('Yoga', 'Poses to hold while you breathe.'),
  OLYMPIC_LIFTING: category('Olympic Lifting', 'The snatch, the clean and jerk, and their parts.'),
  CARDIO: category('Cardio', 'For the heart and the lungs.'),
  PLYOMETRIC: category('Plyometrics', 'Jumps and throws for explosive power.'),
  CALISTHENICS: category('Calisthenics', 'Strength and control with your own weight.'),
  WARMUP: category('Warm-Up', 'To get ready for the work ahead.'),
  MOBILITY: category('Mobility', 'Controlled movement through the full range of a joint.'),
  COMPOUND: filter('Compound', 'Moves several joints at once.'),
  ISOLATION: filter('Isolation', 'Works one joint, and mainly one muscle.'),
  UNILATERAL: filter('One Side at a Time', 'Evens out left and right.'),
  PLATE_LOADED: filter('Plate Loaded', 'Loaded with weight plates.'),
  MACHINE: filter('Machine', 'Guided by a machine: easy to learn, safe to push hard.'),
  BEGINNER: filter('Beginner Friendly', 'Quick to learn.'),
  ENDURANCE: filter('Endurance', 'Best done for many repetitions.'),
  LOW_IMPACT: filter('Low Impact', 'Easy on the joints.'),
  GRIP: filter('Grip', 'Also trains your hands.'),
};

export type ExerciseTagCode = keyof typeof ROWS;

/**
 * YOGA comes out with isCategory true and isFilter false, GRIP the other way round. The order of
 * the rows is kept.
 */
export const EXERCISE_TAGS: readonly ExerciseTag[] = Object.entries(ROWS).map(
  ([exerciseTagCode, { name, description, isCategory }]) => ({
    exerciseTagCode,
    exerciseTagName: name,
    exerciseTagDescription: description,
    isCategory,
    isFilter: !isCategory,
  }),
);
