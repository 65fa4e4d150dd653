/** Whoever mentions one may need another day for it. */
export const A_SPORT =
  /\b(?:runners?|marathon|race|match|game|tryouts?|trials|season|preseason|hills?|trail|golf|ski(?:ing)?|climb\w*|boulder\w*|tomorrow|tennis(?! elbow)|rugby|football|soccer|hockey|hurling|camogie|netball|basketball|volleyball|surf\w*|swim\w*|pool|piscina|partido|carrera|f[uú]tbol)\b/i;

/** Who says so wants something that stands in no table. */
export const OTHER_WISHES: readonly RegExp[] = [
  // A skill, or another way of training
  /\b(?:muscle[- ]?ups?|planche|hand ?stands?|levers?|calisthenics|calistenia|emom|amrap|metcon|wod|cross ?fit\w*|hyrox|hiit|tabata|intervals?|conditioning|circuits?|brutal|sweat\w*|power(?! (?:rack|tower)\b)|explosive|vertical|plyo\w*|1rm|pr|triple|olympic|yoga(?! mat)|pilates|barre|boxing|dance|fun|bored|postur[ae])\b/i,
  // Single muscles, counts and lifts of theirs
  /\b(?:(?:side|rear|front|upper|lower|inner|outer) (?:delts?|chest|pecs?|abs|thighs?|traps?)|reps?|repeticiones|sets? of(?! (?:\w+ )?(?:dumb|kettle|bands|weights))|my (?:squat|bench|deadlift)|mi (?:sentadilla|press))\b/i,
  A_SPORT,
];

/** "Sprained my ankle playing football", "did Pilates yesterday": that is over, and "first day tomorrow" is no match. */
export const IS_OVER =
  /\bfirst (?:day|time|session|week)(?: (?:at|in) (?:the|a|my) gym)? tomorrow\b|\b(?:be|feel|get) (?:really |so )?sore tomorrow\b|\b(?:playing|jugando al?|did|since|after|from|at) (?:\w+ )?(?:football|soccer|f[uú]tbol|rugby|tennis|basketball|hockey|hurling|camogie|pilates|yoga|swimming)\b/gi;

/** "Lose weight faster", "speed up my recovery": that needs no fast legs. */
export const FASTER_OTHERWISE =
  /(?<=\b(?:weight|fat|belly|results?|recover|heal|tired|breath|beats?|muscles?|progress) )(?:faster|quicker)\b|\b(?:faster|quicker|speed up)(?= (?:my |the )?(?:results?|recovery|healing|progress|metabolism|workouts?|sessions?|weight|fat)\b)/gi;

/** It bends and holds as well, and doesn't only pull. */
export const WANTS_STRONG_BACK =
  /\b(?:strong(?:er)?|strengthen\w*|fortalecer)\b[^.,]*\b(?:back|espalda)\b|\b(?:quiero|entrenar|train) (?:la |my )?(?:espalda|back)\b|\b(?:back|espalda) (?:stronger|m[aá]s fuerte)\b/i;
