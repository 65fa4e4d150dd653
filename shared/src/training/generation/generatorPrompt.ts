import { phrase, type Phrase } from '../../localization/phrase.ts';

export interface GeneratorOption {
  value: string;
  label: Phrase;
}

export const WORKOUT_TYPES: readonly GeneratorOption[] = [
  { value: 'push', label: phrase('Push') },
  { value: 'pull', label: phrase('Pull') },
  { value: 'upper', label: phrase('Upper Body') },
  { value: 'lower', label: phrase('Lower Body') },
  { value: 'full', label: phrase('Full Body') },
];

export const DIFFICULTY_LEVELS: readonly GeneratorOption[] = [
  { value: 'beginner', label: phrase('Beginner') },
  { value: 'intermediate', label: phrase('Intermediate') },
  { value: 'advanced', label: phrase('Advanced') },
];

export const EQUIPMENT_TYPES: readonly GeneratorOption[] = [
  { value: 'bodyweight', label: phrase('Bodyweight') },
  { value: 'home', label: phrase('Home Gym') },
  { value: 'full', label: phrase('Full Gym') },
];

export const WARMUP_TYPES: readonly GeneratorOption[] = [
  { value: 'recommended', label: phrase('Recommended') },
  { value: 'cardio', label: phrase('Cardio') },
  { value: 'stretching', label: phrase('Stretching') },
];

export interface GeneratorPromptOptions {
  workoutType: string;
  difficulty: string;
  equipment: string;
  includeWarmup: boolean;
  warmupType: string;
  includeCooldown: boolean;
  customPrompt: string;
  minSets: number;
}

const TYPE_PHRASES: Readonly<Record<string, string>> = {
  push: 'push workout (chest, shoulders, triceps)',
  pull: 'pull workout (back, biceps)',
  upper: 'upper body workout',
  lower: 'lower body workout',
};
const EQUIPMENT_PHRASES: Readonly<Record<string, string>> = {
  bodyweight: 'using only bodyweight exercises',
  home: 'using home gym equipment (dumbbells, resistance bands, etc.)',
};
const WARMUP_PHRASES: Readonly<Record<string, string>> = {
  cardio: 'Start with 5-10 minutes of cardio warmup.',
  stretching: 'Start with 5-10 minutes of dynamic stretching.',
};

/** The choices in words. The server reads English, whatever the app's language. */
export function buildWorkoutGeneratorPrompt(options: GeneratorPromptOptions): string {
  const type = TYPE_PHRASES[options.workoutType] ?? 'full body workout';
  const equipment = EQUIPMENT_PHRASES[options.equipment] ?? 'using full gym equipment';
  const custom = options.customPrompt.trim();
  return [
    `${options.difficulty} level ${type} ${equipment}.`,
    options.includeWarmup && (WARMUP_PHRASES[options.warmupType] ?? 'Start with an appropriate warmup.'),
    options.includeCooldown && 'Finish with an appropriate cooldown.',
    custom && `${custom}.`,
    `Each exercise should be a minimum of ${options.minSets} sets.`,
  ]
    .filter(Boolean)
    .join(' ');
}
