const SESSIONS = String.raw`(?:each|every|all|cada|tod[oa]s\s+(?:los|las))\s+(?:(?:single|training|strength|gym)\s+)?(?:(runs?|jogs?|carreras?|rodajes?)|(rides?|salidas?)|sessions?|workouts?|trainings?|days?|sesi[oó]n(?:es)?|entrenos?|entrenamientos?|d[ií]as?)(?!\p{L})`;
const FIRST = String.raw`before|prior\s+to|at\s+the\s+(?:start|beginning)\s+of|starts?|begins?|antes\s+de|al\s+(?:principio|inicio|empezar|comenzar)(?:\s+de)?|empieza|empezamos|comienza|comenzamos|inicia`;
/** "After the main lift each day" is the end of each day, too. */
const MAIN = String.raw`(?:after\s+(?:the|your)\s+main\s+(?:lifts?|exercises?|work)|(?:despu[eé]s\s+del|tras\s+el)\s+(?:ejercicio|levantamiento)\s+principal)(?:\s*,|\s+(?:of|on|de|haz))?`;
const LAST = String.raw`${MAIN}|after|at\s+the\s+end\s+of|ends?|finish(?:es)?|despu[eé]s\s+de|al\s+(?:final|terminar|acabar)(?:\s+de)?|tras|terminan?|terminamos|acaban?|acabamos`;
/** "Before each run", "finish every workout with", "cada entreno empieza con" and "always start with" */
const WHEN = new RegExp(
  String.raw`(?<!\p{L})(?:(?:(${FIRST})|(?:${LAST}))\s+${SESSIONS}|${SESSIONS},?\s+(?:(${FIRST})|(?:${LAST}))(?=,|\s+(?:with|con|do|haz)\s)|(?:always|siempre)\s+(?:(${FIRST})|(?:${LAST}))(?=\s+(?:with|con)\s))(?:\s+(?:with|con)(?!\p{L}))?`,
  'iu',
);
/** "Warm up: 5 min bike" and "do 10 min stretching" */
const LEAD =
  /^(?:(?:always|please|also|do|add|some|an?|siempre|haz|hacemos|añade|warm(?:ing)?[\s-]?up|cool(?:ing)?[\s-]?down|calienta|calentamos|calentamiento|vuelta\s+a\s+la\s+calma|with|for|con|de|durante)(?!\p{L})[\s:,.-]*)+/iu;
/** "Add 5 lb after each workout" and "rest a day after every run" ask for no exercise. */
const RULE = /^(?:add|increase|raise|rest|sube|subimos|suma|aumenta|descansa)\s|\b(?:kgs?|lbs?|%)\W*$/iu;

export interface WorkOfEach {
  isFirst: boolean;
  /** Empty where nothing is counted, as in "warm up before each run". */
  work: string;
  /** Only days with a run, or a ride, have it. */
  of?: 'run' | 'ride';
}

/** "Accessories every day: pull-ups 3x8, plank 40 s" */
const LISTED = new RegExp(String.raw`^(?:[^:\d]{0,25}\s)?${SESSIONS}\s*:\s*(\S.*\d.*)$`, 'iu');

/** What is done in every session: "Start each workout with 5 min on the bike". */
export function readWorkOfEach(line: string): WorkOfEach | undefined {
  const [, , , listed] = LISTED.exec(line) ?? [];
  if (listed && !RULE.test(listed)) return { isFirst: false, work: listed };
  const when = WHEN.exec(line);
  if (!when || RULE.test(line.replace(when[0], '').trim())) return undefined;
  const [said, before, run, ride, runFirst, rideFirst, behind, always] = when;
  const left = line
    .replace(said, ' ')
    .replaceAll(/^[\s:,.-]+|[\s:,.]+$/g, '')
    .replace(LEAD, '');
  const isRun = run ?? runFirst;
  return {
    isFirst: (before ?? behind ?? always) !== undefined,
    work: /\d/.test(left)
      ? left
          .replace(/^(?:stretch|estira)(?!\p{L})/iu, 'stretching')
          .replace(/(?<=^\d+\s*\p{L}+\s+)(?:of|de)\s/iu, '')
      : '',
    ...((isRun ?? ride ?? rideFirst) && { of: isRun ? 'run' : 'ride' }),
  };
}
