import { type Phrase, phrase } from '../../localization/phrase.ts';

export interface SetupOption<Value extends string = string> {
  value: Value;
  label: Phrase;
  detail?: Phrase;
  /** Drawn in the icon's place. */
  muscleGroupCode?: string;
  icon?: string;
}

export const LOCATION_OPTIONS = [
  {
    value: 'gym',
    label: phrase('At a gym'),
    detail: phrase('Barbells, machines and cables'),
    icon: 'barbell-outline',
  },
  {
    value: 'home',
    label: phrase('At home'),
    detail: phrase('With dumbbells, bands or nothing'),
    icon: 'home-outline',
  },
  {
    value: 'outdoors',
    label: phrase('Outdoors'),
    detail: phrase('A park, a bar, a trail'),
    icon: 'leaf-outline',
  },
  {
    value: 'anywhere',
    label: phrase('Wherever I am'),
    detail: phrase('Hotel rooms included'),
    icon: 'airplane-outline',
  },
] as const satisfies readonly SetupOption[];

/** It leaves nothing out, so it stands in place of single parts of the body. */
export const WHOLE_BODY = 'wholeBody';
export const BODY_PART_INTERESTS = ['chest', 'back', 'arms', 'core', 'glutes', 'legs'] as const;

export const INTEREST_OPTIONS = [
  { value: WHOLE_BODY, label: phrase('Whole body'), icon: 'body-outline' },
  { value: 'chest', label: phrase('Chest'), muscleGroupCode: 'CHEST' },
  { value: 'back', label: phrase('Back', 'muscle'), muscleGroupCode: 'BACK' },
  { value: 'arms', label: phrase('Arms'), muscleGroupCode: 'BICEPS' },
  { value: 'core', label: phrase('Core'), muscleGroupCode: 'CORE' },
  { value: 'glutes', label: phrase('Glutes'), muscleGroupCode: 'GLUTES' },
  { value: 'legs', label: phrase('Legs'), muscleGroupCode: 'QUADS' },
  { value: 'heavyLifts', label: phrase('Heavy lifts'), icon: 'barbell-outline' },
  { value: 'stamina', label: phrase('Stamina'), icon: 'pulse-outline' },
  { value: 'mobility', label: phrase('Mobility'), icon: 'flower-outline' },
] as const satisfies readonly SetupOption[];

export const CIRCUMSTANCE_OPTIONS = [
  { value: 'littleTime', label: phrase('Little time'), icon: 'hourglass-outline' },
  { value: 'changingWeeks', label: phrase('No two weeks alike'), icon: 'shuffle-outline' },
  { value: 'travelling', label: phrase('Often on the road'), icon: 'airplane-outline' },
  { value: 'returning', label: phrase('Back after a break'), icon: 'refresh-outline' },
  { value: 'sitting', label: phrase('Sitting all day'), icon: 'desktop-outline' },
  { value: 'soreJoints', label: phrase('Sore joints'), icon: 'bandage-outline' },
  { value: 'running', label: phrase('Running as well'), icon: 'walk-outline' },
  { value: 'smallChildren', label: phrase('Small children'), icon: 'happy-outline' },
] as const satisfies readonly SetupOption[];

/** Stored as they stand, since other features read their words. */
export const FITNESS_GOAL_OPTIONS = [
  { value: 'Build muscle', label: phrase('Build muscle'), icon: 'barbell-outline' },
  { value: 'Gain strength', label: phrase('Gain strength'), icon: 'trending-up-outline' },
  { value: 'Lose fat', label: phrase('Lose fat'), icon: 'flame-outline' },
  { value: 'Gain weight', label: phrase('Gain weight'), icon: 'add-circle-outline' },
  { value: 'Improve endurance', label: phrase('Improve endurance'), icon: 'pulse-outline' },
  { value: 'Maintain health', label: phrase('Maintain health'), icon: 'heart-outline' },
] as const satisfies readonly SetupOption[];

export const EXPERIENCE_OPTIONS = [
  {
    value: 'Beginner',
    label: phrase('I am new to this'),
    detail: phrase('Less than half a year'),
    icon: 'leaf-outline',
  },
  {
    value: 'Intermediate',
    label: phrase('I know my way around'),
    detail: phrase('Half a year to three years'),
    icon: 'fitness-outline',
  },
  {
    value: 'Advanced',
    label: phrase('I have trained for years'),
    detail: phrase('Three years and more'),
    icon: 'trophy-outline',
  },
] as const satisfies readonly SetupOption[];

export const GENDER_OPTIONS = [
  { value: 'Female', label: phrase('Woman'), icon: 'female-outline' },
  { value: 'Male', label: phrase('Man'), icon: 'male-outline' },
  { value: 'MTF', label: phrase('Trans woman'), icon: 'transgender-outline' },
  { value: 'FTM', label: phrase('Trans man'), icon: 'transgender-outline' },
] as const satisfies readonly SetupOption[];

/** Everything that people can say of their body. */
export const PHYSIOLOGY_OPTIONS = [
  ...GENDER_OPTIONS,
  { value: 'Potato', label: phrase('Potato'), icon: 'happy-outline' },
] as const satisfies readonly SetupOption[];
