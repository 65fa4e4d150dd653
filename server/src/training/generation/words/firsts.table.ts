import type { MuscleBucket } from '@corvanta/shared/src/training/optim/muscleBuckets';

/** "Towards 10 pull-ups" goes on with what somebody does already, and "to do one" begins. */
const towards = (move: string) =>
  new RegExp(
    String.raw`\b(?:first|learn|towards?)\b(?! weighted)[a-z ]{0,16}\b${move}\b|\bto (?:\w+ )?(?:do|get|manage) (?:an?|one|1)(?: (?:single|real|proper|full|strict))? ${move}\b(?! (?:bar|workout|session|day|program))`,
  );

interface First {
  words: RegExp;
  /** By the codes of exercises, as what leads there. */
  tooHard: RegExp;
  leadsThere: RegExp;
  parts: readonly MuscleBucket[];
}

export const PULL_UPS: First = {
  words: new RegExp(
    String.raw`${towards('(?:pull|chin)[- ]?ups?').source}|\b(?:pull|chin)[- ]?ups?\b\W+i can (?:only |just )?do (?:[0-2]|one|two|none)\b`,
  ),
  tooHard: /^(?!.*(?:ASSISTED|NEGATIVE|SCAPULAR)).*(?:PULL|CHIN)-UP$/,
  leadsThere: /(?:PULL|CHIN)-UP$/,
  parts: ['back'],
};

const PUSH_UPS: First = {
  words: towards('(?<!handstand )push[- ]?ups?'),
  tooHard: /^(?!.*(?:INCLINE|KNEE|WALL|NEGATIVE)).*PUSH-UP$/,
  leadsThere: /PUSH-UP$/,
  parts: ['chest'],
};

const DIPS: First = {
  words: towards('dips?'),
  tooHard: /^(?!NEGATIVE|ASSISTED|BENCH).*DIP$/,
  leadsThere: /DIP$/,
  parts: ['chest'],
};

/** What somebody can't do yet. */
export const FIRSTS: readonly First[] = [
  PULL_UPS,
  PUSH_UPS,
  DIPS,
  {
    words: towards('pistols?'),
    tooHard: /^PISTOL\.SQUAT$/,
    leadsThere: /SPLIT\.SQUAT|STEP\.UP|SINGLE\.LEG/,
    parts: ['legs'],
  },
  {
    words:
      /\b(?:first|learn|towards?|get|unlock|nail)\b[\w ]{0,16}\bmuscle[- ]?ups?\b|\bmuscle[- ]?ups? (?:by|training)\b/,
    tooHard: /^MUSCLE-UP$/,
    // Only a high pull leads over the bar.
    leadsThere: /^CHEST\.TO\.BAR/,
    parts: ['back', 'chest'],
  },
];
