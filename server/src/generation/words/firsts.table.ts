const towards = (move: string) => new RegExp(String.raw`\b(?:first|learn|towards?)\b[\w ]{0,16}\b${move}\b`);

/** What somebody can't do yet, by the codes of the exercises that are too hard for them until then. */
export const FIRSTS: readonly (readonly [words: RegExp, tooHard: RegExp])[] = [
  [
    new RegExp(
      String.raw`${towards('(?:pull|chin)[- ]?ups?').source}|\b(?:pull|chin)[- ]?ups?\b\W+i can (?:only |just )?do (?:[0-2]|one|two|none)\b`,
    ),
    /^(?!.*(?:ASSISTED|NEGATIVE|SCAPULAR)).*(?:PULL|CHIN)-UP$/,
  ],
  [towards('(?<!handstand )push[- ]?ups?'), /^(?!.*(?:INCLINE|KNEE|WALL|NEGATIVE)).*PUSH-UP$/],
  [towards('dips?'), /^(?!NEGATIVE|ASSISTED|BENCH).*DIP$/],
  [towards('pistols?'), /^PISTOL\.SQUAT$/],
  [
    /\b(?:first|learn|towards?|get|unlock|nail)\b[\w ]{0,16}\bmuscle[- ]?ups?\b|\bmuscle[- ]?ups? (?:by|training)\b/,
    /^MUSCLE-UP$/,
  ],
];

/** Who can't do one is given none, and who can do a few does these. */
export const CAN_DO_NONE =
  /\b(?:can['’]?t|cannot|can not|unable to) (?:(?:even|do|manage|an?|any|one|single|real|proper|full) )+(?:push|pull|chin|dip|pistol|muscle)/i;
