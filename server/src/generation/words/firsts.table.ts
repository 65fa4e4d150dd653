/** "Towards 10 pull-ups" goes on with what somebody does already. */
const towards = (move: string) => new RegExp(String.raw`\b(?:first|learn|towards?)\b[a-z ]{0,16}\b${move}\b`);

/** What somebody can't do yet, by the codes of the exercises that are too hard for them until then. */
export const FIRSTS: readonly (readonly [words: RegExp, tooHard: RegExp, easier: RegExp, parts: readonly string[]])[] = [
  [
    new RegExp(
      String.raw`${towards('(?:pull|chin)[- ]?ups?').source}|\b(?:pull|chin)[- ]?ups?\b\W+i can (?:only |just )?do (?:[0-2]|one|two|none)\b`,
    ),
    /^(?!.*(?:ASSISTED|NEGATIVE|SCAPULAR)).*(?:PULL|CHIN)-UP$/,
    /(?:PULL|CHIN)-UP$/,
    ['back'],
  ],
  [towards('(?<!handstand )push[- ]?ups?'), /^(?!.*(?:INCLINE|KNEE|WALL|NEGATIVE)).*PUSH-UP$/, /PUSH-UP$/, ['chest']],
  [towards('dips?'), /^(?!NEGATIVE|ASSISTED|BENCH).*DIP$/, /DIP$/, ['chest']],
  [towards('pistols?'), /^PISTOL\.SQUAT$/, /SPLIT\.SQUAT|STEP\.UP|SINGLE\.LEG/, ['legs']],
  [
    /\b(?:first|learn|towards?|get|unlock|nail)\b[\w ]{0,16}\bmuscle[- ]?ups?\b|\bmuscle[- ]?ups? (?:by|training)\b/,
    /^MUSCLE-UP$/,
    /^(?:CHEST\.TO\.BAR\.)?PULL-UP$/,
    ['back', ['chest']],
  ],
];
