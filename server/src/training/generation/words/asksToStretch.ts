/** What people stretch. */
const PARTS =
  'hips?|groin|glutes|butt|thighs?|splits|lower back|(?<!lower )back(?! (?:from|at|to|home|in)\\b)|spine|posture|neck|shoulders?|chest|arms?|upper body|hamstrings?|toes|quads?|legs?|lower body|calves|calf|ankles?|feet|wrists?|forearms?|hands?';

/** "Loosen my hips", "hip mobility", "tight hips" */
export const ASKS_TO_STRETCH = new RegExp(
  [
    String.raw`\b(?:loosen\w*|stretch\w*|limber|mobility|flexib\w+|yoga|unlock|release)(?: (?:up|out|of|for|to|in|my|the|tight|stiff|sore|some|\w+ and))* (?:${PARTS})\b`,
    String.raw`^(?:[^,.;]*[^,.; ] )?(?:${PARTS}) (?:mobility|stretch(?:es|ing)?|flexibility|yoga|openers?)(?! (?:after(?! (?:my|an?|the)\b)|at the end))\b`,
    String.raw`\b(?:${PARTS})(?: (?:and|\w+ and|is|are|feels?|gets?|so|super|always|really|very|pretty|a bit|still|traps?))* (?:tight|stiff)\b`,
    String.raw`\b(?:tight|stiff) (?:${PARTS})\b`,
  ].join('|'),
);
