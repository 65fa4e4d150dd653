import { anyOf } from '@corvanta/shared/src/text/anyOf';

/** Whoever mentions one may need another day for it. */
export const A_SPORT = new RegExp(
  String.raw`\b${anyOf`
    runners?|marathon|race|match|game|tryouts?|trials|season|preseason|hills?|trail
    golf|ski(?:ing)?|climb\w*|boulder\w*|tomorrow
    tennis(?! elbow)|rugby|football|soccer|hockey|hurling|camogie|netball|basketball|volleyball
    surf\w*|swim\w*|pool|piscina|partido|carrera|f[uú]tbol
  `}\b`,
  'i',
);

const OTHER_TRAINING = anyOf`
  muscle[- ]?ups?|planche|hand ?stands?|levers?|calisthenics|calistenia
  emom|amrap|metcon|wod|cross ?fit\w*|hyrox|hiit|tabata|intervals?|conditioning|circuits?
  brutal|sweat\w*|power(?! (?:rack|tower)\b)|explosive|vertical|plyo\w*|1rm|pr|triple|olympic
  yoga(?! mat)|pilates|barre|boxing|dance|fun|bored|postur[ae]
`;
const SINGLE_MUSCLE = anyOf`
  (?:side|rear|front|upper|lower|inner|outer) (?:delts?|chest|pecs?|abs|thighs?|traps?)
  reps?|repeticiones|sets? of(?! (?:\w+ )?(?:dumb|kettle|bands|weights))
  my (?:squat|bench|deadlift)|mi (?:sentadilla|press)
`;

/** Who says so wants something that stands in no table. */
export const OTHER_WISHES: readonly RegExp[] = [
  // A skill, or another way of training
  new RegExp(String.raw`\b${OTHER_TRAINING}\b`, 'i'),
  // Single muscles, counts and lifts of theirs
  new RegExp(String.raw`\b${SINGLE_MUSCLE}\b`, 'i'),
  A_SPORT,
];

const PLAYED = anyOf`
  football|soccer|f[uú]tbol|rugby|tennis|basketball|hockey|hurling|camogie|pilates|yoga|swimming
`;
/** "Sprained my ankle playing football", "did Pilates yesterday": that is over, and "first day tomorrow" is no match. */
export const IS_OVER = new RegExp(
  anyOf`
    \bfirst (?:day|time|session|week)(?: (?:at|in) (?:the|a|my) gym)? tomorrow\b
    \b(?:be|feel|get) (?:really |so )?sore tomorrow\b
    \b(?:playing|jugando al?|did|since|after|from|at) (?:\w+ )?${PLAYED}\b
  `,
  'gi',
);

const BODILY = '(?:weight|fat|belly|results?|recover|heal|tired|breath|beats?|muscles?|progress)';
const RESULTS = '(?:results?|recovery|healing|progress|metabolism|workouts?|sessions?|weight|fat)';
/** "Lose weight faster", "speed up my recovery": that needs no fast legs. */
export const FASTER_OTHERWISE = new RegExp(
  anyOf`
    (?<=\b${BODILY} )(?:faster|quicker)\b
    \b(?:faster|quicker|speed up)(?= (?:my |the )?${RESULTS}\b)
  `,
  'gi',
);

/** It bends and holds as well, and doesn't only pull. */
export const WANTS_STRONG_BACK = new RegExp(
  anyOf`
    \b(?:strong(?:er)?|strengthen\w*|fortalecer)\b[^.,]*\b(?:back|espalda)\b
    \b(?:quiero|entrenar|train) (?:la |my )?(?:espalda|back)\b
    \b(?:back|espalda) (?:stronger|m[aá]s fuerte)\b
  `,
  'i',
);
