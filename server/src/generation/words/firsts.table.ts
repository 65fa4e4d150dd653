/** "Towards 10 pull-ups" goes on with what somebody does already. */
const towards = (move: string) => new RegExp(String.raw`\b(?:first|learn|towards?)\b[a-z ]{0,16}\b${move}\b`);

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
