/** What people are asked for who know no exercise by its name. */
const MOVES: readonly (readonly [name: string, told: RegExp])[] = [
  [
    'sit to stand',
    /\b(?:stand|get)(?:t?ing)?\s+up\s+(?:from|out\s+of)\s.*chair|\bsit\b.*\bstand\s+(?:back\s+)?up|si[eé]ntate\s+y\s+lev[aá]ntate|lev[aá]ntate\s.*\bsilla/i,
  ],
  [
    'heel raise',
    /\b(?:rise|raise|go|get|come|lift|push|stand)\s+(?:yourself\s+)?(?:up\s+)?(?:on|onto)\s+(?:to\s+)?(?:(?:your|both)\s+)?(?:tip)?toes|\b(?:lift|raise)\s+(?:both\s+|your\s+)+heels|\b(?:ponte|s[uú]bete|sube)\s+de\s+puntillas|\b(?:levanta|sube)\s+los\s+talones/i,
  ],
  [
    'Standing hip abduction',
    /\b(?:lift|raise|swing|take|move)\s+(?:one|your|the|each)\s+(?:\w+\s+)?leg\s+(?:out\s+)?(?:to\s+the\s+side|sideways)|\b(?:abre|levanta|lleva|separa|sube)\s+(?:la|una)\s+pierna\s+(?:hacia|a)\s+(?:un|el)\s+lado/i,
  ],
  [
    'seated knee extension',
    /\b(?:straighten|stretch\s+out|extend)\s+(?:one|your|the|each)\s+(?:\w+\s+)?(?:leg|knee)|\b(?:estira|extiende)\s+(?:una|la|cada)\s+(?:pierna|rodilla)/i,
  ],
  [
    'heel-to-toe walk',
    /\bone\s+foot\s+(?:right\s+|directly\s+)?in\s+front\s+of\s+the\s+other|\bun\s+pie\s+delante\s+del\s+otro|\bcamin\w+\s+en\s+l[ií]nea\s+recta|\bwalk\w*\s+in\s+a\s+straight\s+line/i,
  ],
  [
    'single-leg stand',
    /\b(?:stand|balance?)(?:ing)?\s+on\s+(?:one|(?:the|your)\s+\w+)\s+(?:leg|foot)|\b(?:ponte|aguanta|mantente)\s.*\b(?:un\s+(?:solo\s+)?pie|una\s+(?:sola\s+)?pierna)/i,
  ],
  [
    'Wall push-up',
    /\bpush(?:ing)?\s+(?:yourself\s+)?(?:away\s+from|off)\s+(?:the|a)\s+wall|\bempuja\s+(?:contra\s+)?la\s+pared/i,
  ],
  [
    'Knee push-up',
    /\b(?:push|press)[\s-]?ups?\s+(?:\w+\s+)?(?:from|on)\s+(?:your\s+|the\s+)?knees|\bflexiones\s+(?:de|con|apoyando)\s+(?:las\s+)?rodillas/i,
  ],
  [
    'Knee-to-chest stretch',
    /\bpull(?:ing)?\s+(?:one|your|each|a)\s+knee\s+(?:up\s+)?(?:in\s+)?(?:to|towards?)\s+your\s+chest|\blleva\s+(?:una|la)\s+rodilla\s+al\s+pecho/i,
  ],
  ['Wall calf stretch', /\bstretch\s+in\s+your\s+cal(?:f|ves)/i],
  ['Cat-cow', /\barch(?:ing)?\s+your\s+back|\barquea\s+la\s+espalda/i],
  ['Shoulder rolls', /\broll(?:ing)?\s+your\s+shoulders|\bgira\s+los\s+hombros/i],
  ['Marching in place', /\bmarch(?:ing)?\s+your\s+feet/i],
  ['Glute bridge', /\b(?:lift|raise)\s+your\s+(?:hips|bottom|bum)|\b(?:levanta|sube|eleva)\s+la\s+cadera/i],
  ['Walking', /\b(?:walk(?:ing)?|camina(?:ndo)?)\b(?=.*\bmin)/i],
];

/** The exercise that "stand up from your chair and sit back down" describes. */
export const nameToldMove = (written: string): string | undefined =>
  MOVES.find(([, told]) => told.test(written))?.[0];
