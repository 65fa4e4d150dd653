/*
 * Rewrites a movement told in plain words as a line with a name, sets and an aim, and keeps the
 * other words in brackets behind it. The first pattern that fits gives the name. The amounts are
 * then cut out of the words one after another, so that none is read twice, and put together at the
 * end. A line without a known movement or without an amount comes back as it was.
 */
import { NUMBER, toCount } from '../lines/numbersInWords.ts';

/** What people are asked for who know no exercise by its name. */
const MOVES: readonly (readonly [name: string, told: RegExp])[] = [
  [
    'sit to stand',
    /\b(?:stand|get)\s+up\s+(?:from|out\s+of)\s.*chair|\bsit\b.*\bstand\s+(?:back\s+)?up|si[eé]ntate\s+y\s+lev[aá]ntate|lev[aá]ntate\s.*\bsilla/i,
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
    /\bone\s+foot\s+(?:right\s+|directly\s+)?in\s+front\s+of\s+the\s+other|\bun\s+pie\s+delante\s+del\s+otro/i,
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

const LONGEST_LINE = 400;
/**
 * The groups are read by their position further down, so whatever is put into these patterns must
 * not capture anything else.
 */
const COUNT = String.raw`(${NUMBER}|\d+)`;
const EACH_SIDE = String.raw`(?:\s*,?\s*(?:on|with|for|con|de)?\s*(?:each|every|cada)\s+(?:side|leg|one|lado|pierna|una))?`;
/**
 * The blanks, commas and full stops in front go with the amount, so that none are left hanging in
 * the words.
 */
const amount = (source: string) => new RegExp(String.raw`[\s,.]*(?<!\p{L})${source}(?!\p{L})`, 'iu');
/** "Do that for 3 sets" and "también 2 series" */
const SETS = amount(
  String.raw`(?:(?:do\s+(?:that|this|it)|repeat|tambi[eé]n|also|haz)\s+)?(?:for\s+)?${COUNT}\s+(?:sets|series)`,
);
/** "Repeat twice more" and "repítelo dos veces más" come after the first. */
const MORE = amount(
  String.raw`(?:(?:and|y)\s+)?(?:repeat|rep[ií]te)\p{L}*(?:\s+(?:it|this|that))?\s+(?:${COUNT}\s+(?:more\s+times|times\s+more|veces\s+m[aá]s)|twice\s+more)`,
);
/** "Do it 3 times" */
const AGAIN = amount(
  String.raw`(?:and\s+)?(?:do\s+(?:it|this|that)|repeat(?:\s+(?:it|this|that))?)\s+${COUNT}\s+times`,
);
const TWICE = amount(String.raw`twice${EACH_SIDE}`);
/**
 * Each of the three ways to write it has its own group, and only one of them is filled.
 */
const REPS = amount(
  String.raw`(?:(?:do|haz)\s+${COUNT}|${COUNT}\s+(?:times|veces)|${COUNT}(?=\s+(?:on\s+)?(?:each|cada)\s))${EACH_SIDE}`,
);
const TIME = amount(
  String.raw`(?:for|hold|durante)\s+${COUNT}\s+(seconds?|minutes?|segundos?|minutos?)${EACH_SIDE}`,
);
/**
 * An article fills the first group and leaves the count empty, which is then read as 1: "rest for
 * a minute" gives "rest 1 min".
 */
const REST = amount(String.raw`(?:rest|descansa)\s+(?:for\s+)?(?:(an?|una?)|${COUNT})\s+(sec|min|seg)\p{L}*`);
const SIDE =
  /\b(?:(?:each|every)\s+(?:side|leg|one)|then\s+swap|swap\s+(?:sides|legs))\b|\b(?:cada\s+(?:lado|pierna|una)|cambia\s+de\s+(?:lado|pierna))\b/i;
const LEADING =
  /^(?:(?:then|next|last(?:\s+one)?:|finally:|after\s+that|now|to\s+finish|finally|start\s+by|finish\s+by|begin\s+by|despu[eé]s|luego|ahora|para\s+terminar|por\s+[uú]ltimo|empieza|termina)[\s,]+)+/i;

/** "Stand up from your chair and sit back down 8 times. Do that for 3 sets." as "sit to stand 3x8", with its words. */
export function writeToldMove(line: string): string {
  if (line.length > LONGEST_LINE) return line;
  const [name] = MOVES.find(([, told]) => told.test(line)) ?? [];
  // What already has "3x8" or a label with a colon is left alone. The lead-in goes first, because
  // "Finally: " has a colon too.
  if (!name || /\d\s*x\s*\d|:\s/.test(line.replace(LEADING, ''))) return line;
  const [bullet = ''] = /^\s*(?:[-•*·]\s+|\d+[.)]\s+)?/.exec(line) ?? [];
  let words = line.slice(bullet.length).trim();
  const take = (pattern: RegExp) => {
    const found = pattern.exec(words);
    if (found) words = words.replace(found[0], '');
    return found;
  };
  // The order matters: "repeat 2 times more" and "do it 3 times" both hold what would otherwise
  // pass for reps, and "twice more" would pass for a plain "twice".
  const more = take(MORE);
  const sets = take(AGAIN) ?? take(SETS);
  const reps = take(REPS);
  const time = take(TIME);
  const twice = take(TWICE);
  const rest = take(REST);
  const [steps = ''] = /\d+\s+(?:steps|pasos)/i.exec(words) ?? [];
  if (!(reps ?? time ?? sets) && !steps) return line;
  const times = toCount(reps?.[1] ?? reps?.[2] ?? reps?.[3]);
  // "For 20 seconds, 5 times"
  const isHeld = time !== null && !sets;
  // The first round counts as well, so "repeat twice more" makes 1 + 2 = 3 sets. Without sets, the
  // times of a hold take their place: "For 20 seconds, 5 times" becomes "5x20 seconds".
  const count = more
    ? 1 + (toCount(more[1]) || 2)
    : toCount(sets?.[1]) || (isHeld && times) || (twice ? 2 : 1);
  const aim = time && (isHeld || !reps) ? `${toCount(time[1])} ${time[2]}` : times || steps;
  // This looks at the whole line, since "each side" may have been cut from the words along with an
  // amount. Both Spanish beginnings, "cada" and "cambia", start with "ca".
  const [each] = SIDE.exec(line) ?? [];
  const side = each ? (/^ca/i.test(each) ? ' por lado' : ' each side') : '';
  const pause = rest && `, rest ${toCount(rest[2]) || 1} ${rest[3]}`;
  // Inner brackets and sentence ends become commas, so that the words fit into a single pair of
  // brackets.
  const said = words
    .replace(LEADING, '')
    .replaceAll(/[.;:]\s+|\s*\(/g, ', ')
    .replaceAll(/\)|[\s.,!]+$/g, '');
  return `${bullet}${name} ${aim ? `${count}x${aim}` : `${count} sets`}${side}${pause ?? ''} (${said})`;
}
