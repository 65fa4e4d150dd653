import { type Phrase, phrase, phraseFromData } from '../../localization/phrase.ts';

/** For whom a program is, in the order in which it is chosen. */
const EXPERIENCE_LEVELS = {
  Universal: phrase('Universal'),
  Beginner: phrase('Beginner'),
  Intermediate: phrase('Intermediate'),
  IntermediateAdvanced: phrase('Intermediate - Advanced'),
  Advanced: phrase('Advanced'),
  Elite: phrase('Elite'),
  Specialized: phrase('Specialized'),
} as const satisfies Record<string, Phrase>;

export const PROGRAM_EXPERIENCE_LEVELS = Object.entries(EXPERIENCE_LEVELS).map(([level, label]) => ({
  level,
  label,
}));

const SHORT_LEVELS: Record<string, Phrase> = { IntermediateAdvanced: phrase('Int/Adv') };

interface ProgramTag {
  label: Phrase;
  /** For people who ask what the tag means. */
  title: Phrase;
  explanation: Phrase;
}

const PROGRAM_TAGS: Record<string, ProgramTag> = {
  Inspired: {
    label: phrase('Inspired'),
    title: phrase('Inspired Workouts'),
    explanation: phrase(
      'Inspired workouts are routines made by the Corvanta team based on the content referenced in the workout details. We try to keep true to what we believe the creators workouts would look like, taking into account all the information we could dig up.',
    ),
  },
};

/** Null for what suits everybody. A level that this version doesn't know is shown as it stands. */
export function getVisibleProgramExperienceLevel(level: string | null | undefined): Phrase | null {
  if (!level || level === 'Universal') return null;
  return Object.hasOwn(EXPERIENCE_LEVELS, level)
    ? EXPERIENCE_LEVELS[level as keyof typeof EXPERIENCE_LEVELS]
    : phraseFromData(level);
}

export const getVisibleProgramExperienceLevelShort = (level: string | null | undefined) =>
  (level && SHORT_LEVELS[level]) || getVisibleProgramExperienceLevel(level);

/** Those of the tags that are known. */
export const getVisibleProgramTags = (tags: readonly string[] | null | undefined): ProgramTag[] =>
  (tags ?? []).flatMap((tag) => PROGRAM_TAGS[tag] ?? []);
