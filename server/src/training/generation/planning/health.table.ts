import { anyOf } from '@corvanta/shared/src/text/anyOf';
import type { Movement } from './movements.table.ts';

const list = (...kinds: readonly Movement[]) => kinds;

/** What somebody needs whose health decides it: the first ones before all, the last ones where there is time. */
export const HEALTH_DAYS = {
  /** It eases cramps, and nothing is strained. */
  cramps: list('breathe', 'loosenBack', 'kneeToChest', 'rest', 'twist', 'legsUp'),
  /** All on a chair: the heart gets going, and both halves of the body have something to do. */
  seated: list('marchSeated', 'rowSeated', 'pressSeated', 'heelsSeated', 'thighsSeated', 'curlSeated'),
  seatedLegs: list('marchSeated', 'heelsSeated', 'standHeld', 'thighsSeated'),
  /** Nothing to grip, and still all of the body. */
  seatedHands: list(
    'marchSeated',
    'rowSeated',
    'fightSeated',
    'heelsSeated',
    'turnSeated',
    'thighsSeated',
    'shoulderRolls',
  ),
  /** In a wheelchair, the arms do all the pushing: what pulls them back keeps the shoulders well. */
  wheels: list('rowSeated', 'rearSeated', 'pressSeated', 'cuffSeated', 'curlSeated', 'tricepsSeated'),
  wheelsCardio: list('fightSeated', 'rowSeated', 'turnSeated', 'shoulderRolls'),
  /** They mustn't fall, and nothing makes them dizzy: standing up, standing well, and always a hand on something. */
  steady: list(
    'standHeld',
    'stepHeld',
    'balance',
    'rowHeld',
    'pressWall',
    'heels',
    'sideOfHipHeld',
    'backOfHipHeld',
  ),
  steadyLegs: list('standHeld', 'stepHeld', 'sideOfHipHeld', 'balance', 'heels', 'backOfHipHeld', 'bridge'),
  /** Long steps, and time on one leg: walking is nothing else. */
  walking: list('standHeld', 'marchHeld', 'balance', 'heels', 'sideOfHipHeld', 'rowHeld'),
  /** Big, quick movements do shaking hands good. */
  boxing: list('box', 'standHeld', 'marchHeld', 'balance', 'rowHeld', 'heels'),
  /** The weak arm has its share: it slides up a wall, and pushes off it. */
  weakSide: list('standHeld', 'wallSlide', 'balance', 'pressWall', 'heels', 'sideOfHipHeld'),
  /** Nothing that they stand up for. */
  lying: list('bridge', 'rowSteady', 'trunk', 'sideOfHipLying', 'rowLying', 'clamshell'),
  /** Who wants to stand well begins with just that, and moves from foot to foot. */
  balance: list('balance', 'standHeld', 'pressWall', 'marchHeld', 'sideOfHipHeld', 'heels'),
  arms: list('curlSeated', 'tricepsSeated', 'pressSeated', 'otherCurl', 'rearSeated', 'rowSeated'),
  /** On a chair or on the back, a foot may rest. */
  offFeet: list('rowSeated', 'press', 'bridge', 'pressSeated', 'curlSeated', 'sideOfHipLying', 'rearSeated'),
  offFeetUpper: list('rowSeated', 'press', 'pressSeated', 'curlSeated', 'rearSeated'),
  offFeetWithout: list('rowSeated', 'pressSeated', 'fightSeated', 'curlSeated', 'turnSeated'),
  prosthesis: list('thrust', 'squatHeld', 'hinge', 'sideOfHipLying', 'onAllFours'),
  /** Full bottles are weights as well. */
  bottles: list('standHeld', 'rowHeld', 'pressWall', 'curlSeated', 'sideOfHipHeld'),
  /** An arm that was operated gets its reach back. */
  stiffArm: list('wallSlide', 'squat', 'rowLight', 'pressWall', 'bridge'),
  stiffArms: list('wallSlide', 'curlSeated', 'rowLight', 'tricepsSeated', 'pressWall'),
  /** A new hip or knee: it grows strong, and so does all else. */
  newJoint: list('standHeld', 'rowHeld', 'sideOfHipHeld', 'pressWall', 'heels', 'balance'),
  /** For the stairs, there is nothing better than a step. */
  stairs: list('standHeld', 'stepHeld', 'heels', 'sideOfHipHeld', 'balance', 'backOfHipHeld'),
  bones: list('squat', 'rowLight', 'pressWall', 'heels', 'balance', 'sideOfHipHeld'),
  /** A bad day: the joints are moved, and strength is only asked for once. */
  sore: list('loosenBack', 'bridge', 'openBook', 'stretchHips', 'rest', 'shoulderRolls'),
  /** A better one: few sets for the whole body, with long rests. */
  tired: list('squat', 'rowLight', 'pressUpright', 'hinge', 'overhead'),
  inBed: list('kneeToChest', 'bridge', 'twist', 'stretchBackOfLegs', 'clamshell', 'breathe'),
  soreLying: list('openBook', 'bridge', 'kneeToChest', 'twist', 'stretchBackOfLegs', 'breathe'),
  /** They want to stretch, and are strong enough for a little more. */
  tiredStretch: list('loosenBack', 'squat', 'rowLight', 'bridge', 'rest', 'twist'),
  tiredWithout: list('sitToStand', 'pressWall', 'bridge', 'loosenBack', 'marchHeld'),
  /** Upright, since lying down takes the breath as well. */
  breath: list('standHeld', 'rowHeld', 'pressWall', 'heels', 'marchHeld'),
  breathArms: list('curlSeated', 'pressWall', 'rowHeld', 'tricepsSeated'),
  /** Out of breath, but never for long. */
  breathRounds: list('walkOnSpot', 'bendEasily', 'standUp', 'jack', 'fight'),
  /** Nothing on the back or the belly. */
  pregnant: list('squat', 'row', 'pressUpright', 'hingeUpright', 'onAllFours', 'overhead', 'backOfHipHeld'),
  pregnantLegs: list('squat', 'hingeUpright', 'sideOfHipLying', 'backOfHipHeld', 'onAllFours', 'heels'),
  pregnantTired: list('sitToStand', 'loosenBack', 'pressFree', 'onAllFours', 'sideOfHipLying'),
  /** Both feet stay on the floor. */
  pregnantSore: list('sitToStand', 'row', 'pressUpright', 'onAllFours', 'overhead', 'clamshell'),
  /** What holds from below is trained first, and nothing bears down on it. */
  pelvis: list('squeeze', 'bridge', 'squat', 'row', 'pressLight', 'onAllFours'),
  /** What lies deep comes back first. */
  deepCore: list('breathe', 'tilt', 'bridge', 'onAllFours', 'squeeze'),
  /** Above a stoma or a hernia, nothing bulges. */
  gentleCore: list('tilt', 'onAllFours', 'bridge', 'trunk', 'breathe'),
  /** Nothing to grip. */
  handsLegs: list('sitToStand', 'sideOfHipHeld', 'bridge', 'trunk', 'heels'),
  handsCore: list('squatFree', 'bridge', 'lowTrunk', 'bicycle', 'sideOfHipLying', 'trunk'),
  hands: list('sitToStand', 'rowHeld', 'pressWall', 'heels', 'wallSlide', 'sideOfHipHeld', 'bridge'),
  /** Beside a ride: all that the body needs, without any weight. */
  besideRide: list('squat', 'pressLight', 'rowLight', 'bridge', 'trunk', 'sideOfHipHeld', 'heels'),
  /** One arm is in plaster, and the other pulls. */
  oneArm: list('legPress', 'rowOneArm', 'overhead', 'legCurl', 'sideOfHip', 'legExtension'),
  /** Machines hold them while they get strong, and a rail while they train their balance. */
  steadyAtGym: list('squat', 'row', 'pressUpright', 'balance', 'sideOfHipHeld', 'legCurl'),
  /** They hold a new hip, and nobody strains on them. */
  machines: list('squat', 'row', 'pressUpright', 'legCurl', 'sideOfHip', 'trunk'),
  legMachines: list('squat', 'legCurl', 'sideOfHip', 'balance', 'legExtension', 'calves'),
  /** Nothing presses on a weak spot in the belly. */
  hernia: list('squat', 'rowLight', 'pressLight', 'bridge', 'onAllFours'),
  herniaAtGym: list('squat', 'row', 'pressUpright', 'legCurl', 'sideOfHip', 'onAllFours'),
  /** Bones that are used to weights need heavy ones, and no bent back under them. */
  strongBones: list('squat', 'press', 'thrust', 'row', 'hold', 'overhead'),
  whole: list('squat', 'row', 'press', 'hinge', 'trunk', 'overhead'),
} as const satisfies Record<string, readonly Movement[]>;
export type HealthDay = keyof typeof HEALTH_DAYS;

/** The others are a rower's or a swimmer's. */
const STROKE = String.raw`(?<!\b(?:rowing|swim\w*|golf|tennis|paddle|breast|back|butterfly|heat|per|each|every) )\bstrokes?\b(?! (?:rate|play|technique|length|count)\b)|\bictus\b`;

const REFUSED = anyOf`
  no|sin|hate|without|instead of
  (?:can['’]?t|can ?not|don['’]?t|do not) (?:have|like|want|get|go|afford)
`;

/** How people name what decides their day, in both languages. */
export const AILS = {
  'period cramps':
    /\b(?:period|menstrual) (?:cramps?|pains?)\b|\bcramps\b.*\bperiod\b|\b(?:my|on (?:the|a)) period\b.*\bcramp(?:s|ing)\b|\bregla\b.*\bduele|\bduele\b.*\bregla\b|\bdolor(?:es)? (?:de (?:la )?)?(?:regla|menstrual\w*)\b/i,
  'to sit': new RegExp(
    String.raw`\b(?<!\b(?:standing or|not|nothing|no) )${anyOf`
      seated|sit(?:ting)? down|sitting|sentad[oa]s?|(?<!['’]s )wheel ?chair|silla de ruedas
      chair (?:exercises?|workout)|(?:in|from) (?:a|my|the) (?:arm ?)?chair
    `}\b(?! (?:all|too|todo|at|for|in|or|o|(?:down )?(?:a lot|so much|most|long|hurts?))\b)`,
    'i',
  ),
  wheelchair: /\b(?:(?<!['’]s )wheel ?chair|silla de ruedas|parapleg\w*)\b/i,
  sits: new RegExp(
    String.raw`\b${anyOf`
      sitting (?:is|hurts|makes)|hurts to sit
      (?:hurts?|pain\w*|aches?|stiff|sore|worse|duele) (?:when(?:ever)?|while|if|after|al) (?:i(?:['’]m| am)? )?(?:sit\w*|sentarme|estar sentad[oa])
      all day|todo el d[ií]a|at (?:a|my) desk|from sitting|(?:de estar|trabaj\w+) sentad[oa]
    `}\b`,
    'i',
  ),
  unsteady:
    /\b(?:unstead(?:y|ier)|wobbly|marea|(?<!\b(?:fingers?|hands?|thumbs?|arms?) (?:\w+ )?)numb(?! (?:fingers?|hands?|thumbs?|arms?)\b)|dormidos)\b/i,
  neurological: new RegExp(String.raw`${STROKE}|\b(?:p[aá]rkinson\w*|ms|sclerosis|esclerosis)\b`, 'i'),
  /** "This fall" is a season, and who falls asleep stands well. */
  'for balance':
    /\b(?:(?<!\blife )balance(?! (?:ball|board)\b)|equilibrio|stead(?:y|ier)|(?<!\b(?:this|next|in the|(?<!\bmy )last) )(?:falls?|fell|falling)(?! (?:asleep|apart|behind|in love|off|out of shape)\b)|ca[ií]das?|caer\w*)\b/i,
  'to walk well':
    /\bwalk(?:ing)? (?:\w+ )?(?:better|further|farther|more|well|longer|again|without)\b|\bcaminar (?:mejor|m[aá]s|bien)\b|\bgait\b|\bshuffl\w*/i,
  'to box': /\b(?:boxing|boxeo|to box|punch\w*)\b/i,
  /** So long they can do it before a pause, and not in all. */
  tires:
    /\bafter (?:about |maybe )?\d+ min\w*|\bmin\w* on (?:my|the) (?:\w+ )?(?:bike|treadmill|pedals)\b|\b\d+ min\w* (?:and )?then\b.*\b(?:rest|break|stop|sit)\b/i,
  'strong leg': /\blegs?\b[^.;]*\b(?:strong\w*|strength)\b|\bpiernas?\b[^.;]*\bfuertes?\b/i,
  'to get up':
    /\b(?:up (?:from|off|out of)|out of) (?:an?|my|the) (?!floor|ground|bed\b|house|hospital|habit|way\b)|\blevantarme de(?:l| la) (?!suelo|cama)/i,
  'weak legs': /\blegs? (?:get|go|feel|are|is|gives?) (?:\w+ )?(?:weak|tired|heavy|way|numb)\b/i,
  plaster: /\b(?:(?:in|got|wearing) an? (?:\w+ )?(?:cast|splint|sling)|plaster|escayola\w*|yeso)\b/i,
  'in bed':
    /(?<!\b(?:hurts?|pain|aches?|over|asleep|was|stiff) )\b(?:in|from) (?:my )?bed\b(?! (?:for|by|at night)\b)|\ben la cama\b/i,
  'after flu':
    /\b(?:had|having|after|getting over|recovering from|tuve|despu[eé]s d(?:e|el)) (?:\w+ )?(?:covid|flu|pneumonia|bronchitis|neumon[ií]a|gripe)\b(?! (?:jab|shot|vaccine|booster)\b)(?!.*\byears? ago\b)/i,
  legs: /\b(?:legs?|lower|glutes?|piernas?)\b/i,
  'names legs': /\blegs\b/i,
  stairs:
    /\b(?:stairs|(?<!(?:\d{3}|\d ?k|\bdaily|\bthousand|\bmy|\bfirst) )steps(?! (?:a|per) day\b)|escaleras)\b/i,
  'broken back':
    /\bfractur\w*[^.;]*\b(?:vertebra\w*|v[eé]rtebras?|spine|columna)\b|\b(?:vertebra\w*|spin(?:e|al)|compression)\b[^.;]*\bfractur\w*/i,
  POTS: /\bpots\b|\b(?:dizzy|faint) (?:when(?:ever)? )?(?:i )?stand/i,
  'weak side': new RegExp(String.raw`(?:${STROKE})(?=.*\b(?:arm|hand|side|brazo|mano|lado)\b)`, 'i'),
  gout: /\b(?:gout|gota)\b/i,
  'breast cancer':
    /\b(?:breast cancer(?! (?:run|walk|charity|awareness|fundraiser|research)\b)|mastectomy|lumpectomy|c[aá]ncer de mama|mastectom[ií]a)\b/i,
  prosthesis: /\b(?:amput\w*|prosthe(?:sis|tic)\w*)\b/i,
  'to get strong':
    /\b(?:wants?|strength|something for|like|strong(?:er)?|strengthen|work on|train|quiero|fortalecer|fuertes?)\b/i,
  hills: /\b(?:hills?|hiking|mountains?|monta[nñ]a)\b/i,
  'to stretch': /\b(?:stretch\w*|estir\w*)\b/i,
  bottles: /\b(?:bottles?|botellas?|jugs?|garrafas?|tins|cans)\b/i,
  ankleWeights: /\b(?:ankle weights?|tobilleras?)\b/i,
  /** What they own, and not what they do. */
  step: /(?<!\b(?:i|first|next|big|each|every|no|without|take|taking) (?:an? )?)\bstep\b(?! (?:by|at a|up|down|outside|into|back|forwards?|towards?|count)\b)/i,
  'on the floor': /\b(?:lying|floor|mat|bed|colchoneta|suelo|cama)\b/i,
  'new joint':
    /\b(?:(?:hip|knee)s? (?:replac\w*|done)|(?:new|replaced) (?:hip|knee)|(?:cadera|rodilla) nueva|cambiaron la (?:cadera|rodilla)|pr[oó]tesis|(?:spinal )?stenosis|estenosis)\b/i,
  'tiring illness':
    /\b(?:fibrom[iy]alg\w*|chronic fatigue|cfs|fatiga cr[oó]nica|long covid|covid persistente|lupus|chemo\w*|quimio\w*|radio(?:therapy|terapia))\b/i,
  'bad day': new RegExp(
    String.raw`\b${anyOf`
      bad (?:day|week|night|one)|slept (?:awful|terribl)\w*|not a great day|mal d[ií]a|d[ií]a malo
      everything (?:aches|hurts|is sore)|todo me duele|duele todo|slept bad\w*|lying down|really gentle
      very gentle|muy suave|tired all the time|flare\w*
    `}\b`,
    'i',
  ),
  'weak lungs': /\b(?:copd|epoc|heart failure|insuficiencia card[ií]aca|emphysema|enfisema)\b/i,
  'weak pelvic floor':
    /\b(?:prolaps\w*|leak(?:s|ing)?|incontinen\w*|pelvic floor|suelo p[eé]lvico|se me escapa|p[eé]rdidas de orina)\b/i,
  'sore pelvis': /\bpelvi\w*|\bp[eé]lvi\w*/i,
  hernia:
    /\b(?:(?:inguinal|umbilical|hiatal) hernia|hernia (?:inguinal|umbilical|de hiato|repair|surgery|op\w*)|stoma|colostomy|ileostomy)\b/i,
  'names belly': /\b(?:belly|gut|barriga|panza)\b/i,
  'to get fit': /\b(?:fit(?:ter)?|unfit|stamina|out of breath|asfixi\w*|resistencia)\b/i,
  'diabetes etc':
    /\b(?:diabet\w*|epilep\w*|cholesterol|colesterol|a-?fib|blood thinners|overweight|sobrepeso|hypothyroid\w*)\b/i,
  /** "No machines or weights" and "I can't get to the gym" tell of none. */
  'names gym': new RegExp(
    String.raw`(?<!\b${REFUSED}(?: (?:to|an?|the|any|el|al))* )${anyOf`
      gym\b(?! (?:ball|is closed))
      \b(?:gimnasio|machines|m[aá]quinas|ymca|the y|planet fitness|(?:leisure|sports?) (?:centre|center|hall))\b
    `}`,
    'i',
  ),
  'names another day': /\b(?:yesterday|tomorrow|ayer|race|match|marathon)\b/i,
  'to swim': /\b(?:swim\w*|pool|piscina)\b/i,
  'to sweat':
    /\b(?:sweat\w*|sudar|(?<!\b(?:too|is|so|things|gripping) )hard(?! to\b)|hiit|intervals?|conditioning)\b/i,
  'to jump': /\b(?:jump higher|vertical|saltar m[aá]s)\b/i,
  /** A "cardiologist" asks for none. */
  'names cardio': /\bcardio\b/i,
  'names strength': /\bstrength\b/i,
} as const;

/** Whether they name it. */
export const readAils = (text: string) => (ail: keyof typeof AILS) => AILS[ail].test(text);
