/** "Loosen my hips", "hip mobility", and the muscles that are stretched for it. */
export const STRETCHED = (
  [
    ['hips?|groin|glutes|butt|thighs?|splits', ['GLUTES_AND_HIPS', 'HIP_ADDUCTORS', 'HIP_ABDUCTORS']],
    ['lower back', ['CORE', 'GLUTES_AND_HIPS']],
    ['(?:upper )?back|spine|posture', ['BACK', 'CORE', 'TRAPEZIUS']],
    ['neck', ['NECK', 'TRAPEZIUS', 'SHOULDERS', 'BACK']],
    ['shoulders?|chest|arms?|upper body', ['SHOULDERS', 'CHEST', 'BACK', 'TRICEPS', 'BICEPS']],
    ['hamstrings?|toes', ['HAMSTRINGS']],
    ['quads?', ['QUADS', 'GLUTES_AND_HIPS']],
    ['legs?|lower body', ['HAMSTRINGS', 'QUADS', 'CALVES_SHINS', 'GLUTES_AND_HIPS', 'HIP_ADDUCTORS']],
    ['calves|calf|ankles?|feet', ['CALVES_SHINS']],
    ['wrists?|forearms?|hands?', ['FOREARMS', 'SHOULDERS']],
  ] as const
).map(([part, groups]) => {
  const loosen = String.raw`\b(?:loosen\w*|stretch\w*|limber|mobility|flexib\w+|yoga|unlock|release)`;
  const between = String.raw`(?: (?:up|out|of|for|to|in|my|the|tight|stiff|sore|some|\w+ and))*`;
  const noun = String.raw`(?:mobility|stretch(?:es|ing)?|flexibility|yoga|openers?)(?! (?:after(?! (?:my|an?|the)\b)|at the end))`;
  const tight = String.raw`(?: (?:and|\w+ and|is|are|feels?|gets?|so|super|always|really|very|pretty|a bit|still|traps?))* (?:tight|stiff)`;
  return [
    new RegExp(
      [
        `${loosen}${between} (?:${part})\\b`,
        `^(?:[^,.;]*[^,.; ] )?(?:${part}) ${noun}\\b`,
        `\\b(?:${part})${tight}\\b|\\b(?:tight|stiff) (?:${part})\\b`,
      ].join('|'),
    ),
    groups,
  ] as const;
});
