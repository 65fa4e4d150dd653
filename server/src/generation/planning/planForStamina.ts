import type { Day, Planner } from './Day.ts';
import { ILL, ODD_GEAR } from './beyond.table.ts';
import { DAYS, type Movement, MOVEMENTS } from './movements.table.ts';
import { planStretches } from './planStretches.ts';
import { OF_STAMINA, PLAYED, ROUNDS } from './stamina.table.ts';
import type { Facts } from './tellFacts.ts';

/** Nobody goes round for longer than the most. */
const MINUTES = { newcomer: { usual: 20, most: 30 }, fit: { usual: 25, most: 45 } };
/** From then on, people step where they jumped before, and later they need another day. */
const [EARLY_AGE, LATE_AGE, LAST_AGE] = [50, 60, 70];

/** "Something brutal", and not "stairs kill me" */
const HARD =
  /(?<!\b(?:no|not|don't|won't|nothing) (?:\w+ ){0,2})\b(?:brutal|spicy|of hell|suffer(?! (?:from|with)\b)|finisher|(?<!\b(?:no|not|can't|don't|hate|without|sin)\b[^.;]*)(?:sweat|burpees|wall ?balls?)|(?<!s )(?:kill me|destroy me|wake me up)|metcon|wod|amrap|emom|cross ?fit (?:style|wod))\b/i;
/** In what way they go round, if they name one. */
const PACES: readonly (readonly [RegExp, Day['pace']])[] = [
  [/\btabata\b/i, 'tabata'],
  [/\bemom\b/i, 'everyMinute'],
  [/\bamrap\b/i, 'manyRounds'],
];
/** Today, less does them good. */
const MILD =
  /\b(?:sore (?:everywhere|all over)|everything (?:hurts|aches)|sweat a (?:bit|little)|slept bad\w*)\b/i;
const BOXING = /\b(?:kick)?box(?:ing|eo)\b(?! (?:match|training|class|day|tomorrow|yesterday))/i;
const TABATA = /\btabata\b/i;
/** What has a place in a round, though it stands in no other table. */
const ALSO_USED =
  /\b(?:trx|forearms?|park|parque|(?:jump|skipping) ?rope|cuerda|(?:wall|slam|medicine) ?balls?|(?:an?|aerobic) step(?:per)?(?! (?:up|by)\b))\b/gi;
/** They can step or jump onto it. */
const BLOCK =
  /(?<!\b(?:my|the|crossfit|i|to) )\bbox(?:es)?\b(?! gym)|\b(?:an?|aerobic) step(?:per)?\b(?! (?:up|by)\b)/i;
const ROPE = /\b(?:rope|cuerda)\b/i;
/** There are weights and a rower, and no machines. */
const BOX = /\b(?:cross ?fit (?:box|gym)|(?:at|in) (?:the|my) box)\b/i;
/** Somebody sleeps there, or lives below. */
const INDOORS =
  /\b(?:flat|apartment|hotel|room|bedroom|upstairs|floor|piso|habitaci[oó]n|casa|home|indoors|office)\b/i;
/** It can be done in rounds without it. */
const SORE = /^(?:Knee|Wrist|Hand|Foot|Elbow|Shoulder) pain$|^Calf strain$/;

const IS_TIRED = String.raw`\b(?:yesterday|ayer|dead|fried|gone|smoked|tired|sore|cooked|toast|wrecked|smashed|destroyed|muert[oa]s|cansad[oa]s)\b`;
const WAS_TRAINED = String.raw`\b(?:yesterday|ayer|did|hice)\b`;
const sparing = (parts: string) =>
  new RegExp(String.raw`\b(?:${parts})\b[^.;]*${IS_TIRED}|${WAS_TRAINED}[^.;,]*\b(?:${parts})\b`, 'i');
/** What is tired from yesterday, and what they do instead. */
const TIRED: readonly (readonly [RegExp, keyof typeof ROUNDS])[] = [
  [
    sparing(
      'pull ?-?ups?|lats?|back(?! (?:from|to|in|into|at|home)\\b)|espalda|grip|forearms?|deadlifts?|climb\\w*',
    ),
    'sparingPull',
  ],
  [sparing('chest|shoulders?|arms?|triceps|push ?-?ups?|bench|upper body|pecho|brazos?'), 'sparingPush'],
  [sparing('legs?|quads|glutes|hamstrings|squats|lunges|piernas?'), 'sparingLegs'],
];
const findTired = ({ text, injuries, isNew }: Facts) =>
  isNew || injuries.length > 0 ? undefined : TIRED.find(([words]) => words.test(text))?.[1];

/** Who wants to sweat gets fit in rounds, and who is stiff gets loose. */
export const planForStamina: Planner = (facts) =>
  planStretches(facts) ?? planBoth(facts) ?? (isForRounds(facts) ? planRounds(facts) : null);

const BOTH =
  /\b(?:weights?|strength|lifting|pesas|fuerza)\b[^.;]*\b(?:and|plus|then|with|y)\b[^.;]*\bcardio\b|\bcardio (?:and|plus|then|y) (?:\w+ )?(?:weights|strength|lifting|pesas|fuerza)\b/i;
const SAYS_ROUNDS =
  /\b(?:circuits?|circuitos?|rounds|hiit|tabata|emom|amrap|metcon|conditioning|cross ?fit|brutal)\b/i;

/** "Weights and a bit of cardio": who rides as well lifts less. To lose weight, who walks does so first. */
function planBoth(facts: Facts): Day | null {
  const { asked, text, isGym, hasLoad, injuries, conditions } = facts;
  const hasTreadmill = asked.wishes.customEquipment?.includes('TREADMILL') === true;
  const walks = facts.isForHealth && hasLoad && !facts.isRiding && !isGym && hasTreadmill;
  const isKnown = facts.isWhole && (walks || (isGym && BOTH.test(text))) && !SAYS_ROUNDS.test(text);
  if (!isKnown || asked.wanted.length + conditions.length > 0 || facts.age >= LATE_AGE || ILL.test(text))
    return null;
  if (!injuries.every((one) => walks && /^(?:Knee|Foot)/.test(one))) return null;
  return {
    parts: [DAYS.whole],
    least: 3,
    isGym,
    hasLoad,
    isThoughtOut: true,
    ride: 'ride',
    rideShare: walks ? 0.4 : 0.27,
    ridesLast: !walks,
    coolsDown: false,
    light: walks && injuries.length > 0 ? 'ride' : undefined,
    minutes: asked.wishes.durationMinutes ?? (isGym ? 45 : 30),
  };
}

/** "20 min AMRAP: push-ups, squats, pull-ups" is just these, and nobody means a heavy bar. */
function listStations({ asked, text, hasLoad }: Facts): readonly Movement[] {
  const names = asked.wanted.map(({ exerciseName }) => exerciseName);
  // "12 min burpees" sounds like a time alone.
  const all = BURPEES.test(text) ? [...new Set(['Burpee', ...names])] : names;
  const stations = all.map((name) => {
    if (/^(?:Barbell|Bodyweight) Squat$/.test(name))
      return /\b(?:back|barbell) squats?\b/i.test(text) ? undefined : hasLoad ? 'bend' : 'squatFree';
    if (/(?:Lunge|Row)$/.test(name)) return name.endsWith('Row') ? 'pull' : 'step';
    return (
      STATIONS.find((one) => OF_STAMINA[one].startsWith(`${name} `)) ??
      STATIONS.find((one) => OF_STAMINA[one].includes(`, ${name} `))
    );
  });
  const known = stations.flatMap((one) => one ?? []);
  if (known.length < stations.length || known.length < 2) return [];
  // Of two alone, one would hardly rest.
  if (known.length > 2) return known;
  if (BURPEES.test(text)) return [...new Set([...known, ...ROUNDS.loud])];
  return SAYS_ROUNDS.test(text) ? [...known, 'sitUp'] : [];
}
const BURPEES = /\bburpees\b/i;
const STATIONS = Object.keys(OF_STAMINA) as (keyof typeof OF_STAMINA)[];

const canLift = ({ hasLoad, text, heard }: Facts) =>
  hasLoad || BOX.test(text) || heard.gear.some((piece) => /^(?:MEDICINE_BALL|PULL_UP_BAR)$/.test(piece));

const planRounds: Planner = (facts) => {
  const { asked, text, isNew } = facts;
  const { usual, most } = MINUTES[isNew ? 'newcomer' : 'fit'];
  const minutes = asked.wishes.durationMinutes ?? usual;
  if (minutes > most) return null;
  const own = listStations(facts);
  const tired = findTired(facts);
  const plays = facts.wishes.includes('play');
  const chosen = tired ? ROUNDS[tired] : withNamed(ROUNDS[chooseRounds(facts)], facts);
  const isUsed = ({ exerciseName }: (typeof asked.wanted)[number]) =>
    chosen.some((one) => MOVEMENTS[one].includes(exerciseName));
  return {
    parts: [own.length > 0 ? own : chosen],
    least: tired || facts.injuries.length > 0 ? 2 : 3,
    isWithoutGear: tired !== undefined || plays,
    ...(plays && { better: PLAYED }),
    isGym: facts.isGym || BOX.test(text),
    hasLoad: own.length > 0 || (tired ? facts.hasLoad || BOX.test(text) : canLift(facts)),
    ride: null,
    rideShare: 0,
    coolsDown: false,
    minutes,
    isThoughtOut: own.length > 0 || tired !== undefined || asked.wanted.every(isUsed),
    pace: PACES.find(([words]) => words.test(text))?.[1] ?? 'rounds',
  };
};

const HEAVY_KG = 80;
/** Whoever names a rope, a box or a step wants to use it. */
function withNamed(
  usual: readonly Movement[],
  { text, heard, hasLoad, isNew, isRiding, injuries, age, weightKg }: Facts,
): readonly Movement[] {
  const hangs = hasLoad && !isNew && heard.gear.includes('PULL_UP_BAR') && usual.includes('pull');
  const possible = usual.filter((one) => one !== 'race' || !INDOORS.test(text));
  const stations = hangs ? possible.toSpliced(3, 0, 'pullUps') : possible;
  // Who is heavy or older has no good of a rope yet.
  const skipsBriefly = isNew && weightKg < HEAVY_KG && age < EARLY_AGE;
  const own = ROPE.test(text)
    ? isNew
      ? stations.map((one) => (one === 'jack' && skipsBriefly ? 'skipBriefly' : one))
      : isRiding
        ? stations.toSpliced(2, 0, 'skip')
        : stations.map((one) => (one === 'drive' ? 'skip' : one))
    : stations;
  if (!BLOCK.test(text) || TABATA.test(text)) return own;
  const isCareful = isNew || injuries.length > 0 || age >= EARLY_AGE;
  // For who begins, squats as well are too many.
  const bends = isNew ? own.indexOf('bendEasily') : -1;
  return bends < 0 ? own.toSpliced(2, 0, isCareful ? 'stepOn' : 'jumpOn') : own.with(bends, 'stepOn');
}

/** "Need cardio, gym has bikes and rowers" is a ride. */
const ON_MACHINE =
  /\bon (?:the|an?|my) (?:\w+ )?(?:bike|row\w+|treadmill|elliptical|cross ?trainer|stair\w+|ski ?erg|bici\w*|cinta)\b/i;
const wantsToRide = ({ asked, text, isGym, isRiding, heard }: Facts) =>
  ON_MACHINE.test(text) ||
  ((isRiding || (isGym && asked.wishes.cardio === true)) &&
    !heard.gear.some((piece) => /BELL|BANDS/.test(piece)) &&
    ![SAYS_ROUNDS, HARD, BOX].some((words) => words.test(text)));

function isForRounds(facts: Facts): boolean {
  const { asked, wishes, text, named, isWhole, isGym, isNew, isRiding } = facts;
  const rest = text.replaceAll(ALSO_USED, ' ');
  const tired = findTired(facts);
  const isToSweat =
    asked.wishes.grouping === 'circuits' ||
    wishes.some((one) => /^(?:sweat|play)$/.test(one)) ||
    HARD.test(text) ||
    (BOX.test(text) && /\bhard\b/i.test(text)) ||
    (!isGym && !isNew && (BOXING.test(text) || (named.join() === 'upper' && asked.wishes.cardio === true))) ||
    // At home, those who are fit lose nothing with long rests.
    (!isGym && !isRiding && !isNew && facts.isForHealth);
  return (
    isToSweat &&
    // "Did abs yesterday" leaves nearly all.
    (isWhole ||
      tired ||
      named.join() === 'upper' ||
      (named.length === 0 && asked.buckets.length > 0) ||
      listStations(facts).length > 0) &&
    // In a gym, who begins learns the machines, and who has nothing but a rower wants to row.
    !(isNew && (isGym || isRiding)) &&
    (tired || !(isRiding && !canLift(facts))) &&
    // No machine but for the arms spares the legs.
    (tired === 'sparingLegs' || !wantsToRide(facts)) &&
    !wishes.some((one) => /^(?:easy|seated|steady|upright)$/.test(one)) &&
    !(isGym && wishes.includes('play')) &&
    (listStations(facts).length > 0 ||
      asked.wanted.every(({ exerciseName }) => Object.values(OF_STAMINA).join().includes(exerciseName))) &&
    facts.conditions.length === 0 &&
    facts.injuries.every((one) => SORE.test(one)) &&
    facts.age < (isNew || facts.injuries.length > 0 ? LATE_AGE : LAST_AGE) &&
    ![ILL, ODD_GEAR].some((words) => words.test(rest))
  );
}

export function chooseRounds(facts: Facts): keyof typeof ROUNDS {
  const { asked, wishes, text, isNew, isGym, hasLoad, age } = facts;
  if (wishes.includes('play')) return 'play';
  const isWithoutFeet = facts.injuries.some((one) => /^(?:Foot|Calf)/.test(one));
  if (isNew && isWithoutFeet) return 'newcomerWithoutFeet';
  if (isNew && TABATA.test(text)) return 'newcomerTabata';
  if (age >= LATE_AGE || MILD.test(text)) return 'later';
  if (facts.named.join() === 'upper') return 'sparingLegs';
  if (facts.injuries.includes('Shoulder pain')) return 'withoutShoulders';
  if (isNew) return hasLoad ? 'newcomerWithWeights' : 'newcomer';
  if (isWithoutFeet) return isGym || facts.isRiding ? 'withDriveWithoutFeet' : 'withoutFeet';
  const isWithoutHands = facts.injuries.some((one) => /^(?:Wrist|Hand|Elbow)/.test(one));
  if (isGym || BOX.test(text) || facts.isRiding || ROPE.test(text))
    return isWithoutHands ? 'withDriveWithoutHands' : 'withDrive';
  if (isWithoutHands) return 'withoutHands';
  if (TABATA.test(text) && !hasLoad) return 'tabata';
  const isToLose = facts.isForHealth && asked.wishes.grouping !== 'circuits' && !HARD.test(text);
  if (hasLoad) return isToLose ? 'lighter' : 'withWeights';
  if (facts.heard.gear.includes('MEDICINE_BALL')) return 'withBall';
  if (BOXING.test(text)) return 'boxing';
  if (asked.wishes.cardio === true) return 'cardio';
  return wishes.includes('quiet') || INDOORS.test(text) || age >= EARLY_AGE ? 'quiet' : 'loud';
}
