import { anyOf } from '@corvanta/shared/src/text/anyOf';

const WEEKS_AGO = '(?:\\d\\d?|an?|two|three|four|six|eight|few) (?:days?|weeks?) ago';
const LATELY = anyOf`
  yesterday|today|this (?:morning|week)|last (?:night|week)
  (?:on|last) (?:mon|tues|wednes|thurs|fri|satur|sun)day
  (?:\d|two|three|four|five|six) days ago|(?:a|1|one|2|two|3|three) weeks? ago
`;
const NOT_LONG_AGO = String.raw`(?![^.;]*\b(?:years? ago|last year)\b)`;

const DENIED = String.raw`(?<!\b(?:no|not|without|never had|to get) (?:longer |on |an? |any |known |history of )*)`;
/** Whoever has one may ask for their figures, but a plan for them is a doctor's. */
export const CONDITION = new RegExp(
  String.raw`${DENIED}\b${anyOf`
    pregnan\w+|pregg\w+|expecting (?:a baby|twins)|\d+ weeks along|(?:first|second|third) trimester
    breastfeeding|gave birth|had a baby (?:\d+|an?|a few|some) (?:weeks?|months?) ago
    just had (?:a|my|our) baby|post-?partum|c[- ]?section
    diabet\w*
    (?:high|low) (?:blood pressure|bp)|blood pressure (?:is|has been|runs?) (?:\w+ )?(?:high|low)|hypertensi\w+
    heart (?:condition|disease|problems?|issues?|trouble|defect|failure|surgery|murmur)|(?:bad|weak) heart
    pacemaker|stents?|bypass|tran?splant\w*|chemo\w*
    arrhythmia|a-?fib|atrial fibrillation|angina|aneurysm|blood (?:clots?|thinners?|sugar)
    // What people take for these
    beta blockers?|(?:aten|bisopr|metopr|nebiv|propran)olol|carvedilol
    (?:enala|lisino|perindo|rami)pril|(?:cande|lo|olme|telmi|val)sartan|amlodipin[eo]
    (?:heart|bp) (?:tablets|pills|meds|medication)
    (?:on|i take|i inject|taking) insulin|insulin pump
    gli(?:clazi|mepiri|pizi)d[ea]|(?:dapa|empa)gliflozina?|warfarin|(?:api|rivaro)xaban
    (?:had|after) (?:a|my) (?:mini )?stroke(?! of)
    osteoporosis|asthma\w*|epilep\w+|seizure disorder
    concuss(?:ion|ed)${NOT_LONG_AGO}
    thyroid|cancer
    surgery${NOT_LONG_AGO}
    kidneys?(?! beans?)|renal|dialysis|fistula|ckd|low (?:potassium|phosph\w+)
    lymph(?:o?e|a)dema|gout|uric acid|cirrhosis|liver disease
  `}\b`,
);

const ALSO_LIVED_WITH = anyOf`
  prenatal|metformin|statins|antidepressants|arthritis|(?:slipped|herniated) disc|scoliosis|fibromyalgia
  multiple sclerosis|parkinsons?|ana?emia|lupus|crohns?|sleep apnea|pcos|endometriosis|menopause|period
  (?:intermittent )?fasting|ramadan|\d\d(?: years old)?
`;
const I_HAVE = String.raw`(?:(?:am|is|have|has|had|takes?|do)(?: (?:in|on|of|an?|my|the|type \d|going through|\d+ (?:weeks|months)))* |an? |my )`;
const MORE = String.raw`(?: (?:problems?|disease|wom[ae]n|tipo \d|of \d+ (?:weeks|months)|\d+ (?:months|years) ago))`;
/** "I'm 20 weeks pregnant", "I had a baby 3 months ago", "I'm 72": a workout can heed it, if no more is told of it. */
export const LIVED_WITH = new RegExp(
  String.raw`^(?!.*\b(?:surgery|clots?)\b)(?:i )?${I_HAVE}?(?:${CONDITION.source}|${ALSO_LIVED_WITH})${MORE}?$`,
);

/** Nobody trains with a fever, and what broke, tore or came out of its joint days ago is a doctor's first. */
export const FRESH = new RegExp(anyOf`
  (?<!\b(?:no|not|without|had|after|hay|glandular) (?:an? )?)\bfever(?:ish)?\b(?! (?:free|is gone|season))
  \b(?:op|operated|operation|repaired|replacement|stroke|had my \w+ (?:taken )?out)\b[^.;]*\b${WEEKS_AGO}\b
  \b(?:broken?|fractured?|ruptured?|snapped|popped|dislocated|injured|tore|torn)\b[^.;]*\b${LATELY}\b
`);

/** A limit that a doctor may have set. Nothing in a workout goes by it. */
export const HEART_RATE = new RegExp(anyOf`
  \b(?:heart rate|hr|pulse|bpm|frecuencia cardiaca)\b[^.;]*\b(?:[89]\d|1\d\d)\b
  \b(?:[89]\d|1\d\d) ?(?:bpm|beats|heart rate)\b
  \bkeep(?:ing)? me (?:under|below) 1\d\d\b(?! ?(?:kg|kilos?|lbs?|pounds?|k?cal\w*|reps?|min\w*|s(?:ec\w*)?)\b)
`);

const NO_CHILD = anyOf`
  half|marathon|race|pull|guests?|clients?
  parcel|package|delivery|order|pay\w*|kettlebell|bag|suitcase|backpack
`;
const EXPECTING = anyOf`
  pregnan(?:t|cy)|pregg\w+
  (?:pre|ante)natal(?! (?:(?:multi)?vitamin|clinic|\w+ (?:teacher|instructor)))
  (?<!\bhad )pre[- ]?eclampsia|placenta|(?:short|weak) cervix
  (?:expecting|carrying|esper(?:o|ando)) (?:a (?:baby|bebe)|twins|my (?:first|second|third)(?! ${NO_CHILD}\b))
  (?:second|third) trimester
`;
/** The belly is in the way of some exercises, and not only a doctor's matter. */
export const PREGNANT = new RegExp(anyOf`
  (?<!\b(?:no|not|no longer|was|when|since|before|get|getting|become) (?:longer |yet )?)\b${EXPECTING}\b
  \b\d+ (?:weeks|months) (?:along|gone)\b
  \b(?:baby|big|my) bump\b
  \bi am \d\d weeks\b(?! (?:out|into|away|from|sober|clean)\b)
  \bhelp labou?r\b
  \bi am of \d+ (?:weeks|months)\b
`);

const DOWN_THERE = '(?:down (?:there|below)|ah[ií] abajo|vagina|pelvis)';
const PRESSES = anyOf`
  heav(?:y|iness)|pesadez|pressure|presi[oó]n|feel weight
  bulg\w+|dragging|lump|something (?:coming|falling) (?:out|down)
`;
/** The floor of the pelvis has given way: no load may press on it, and a doctor should look at it. */
export const SUNKEN = new RegExp(String.raw`\b(?:prolaps\w*|${PRESSES}(?: \w+){0,4} ${DOWN_THERE})\b`, 'i');

/** The middle heals for months. */
export const AFTER_BIRTH = new RegExp(
  String.raw`\b${anyOf`
    gave birth|had (?:a|my|our) (?:baby|twins?)|(?:baby|twins?) \d+ (?:weeks?|months?) ago|c[- ]?section
    (?:after|since) (?:(?:having|i had) )?(?:the |my |our |giving )?(?:baby|birth|delivery)
    new (?:mums?|moms?|mothers?)|(?:mum|mom|mother) (?:of|to|with) an? (?:\d+|few) (?:weeks?|months?)
    post-?partum|post-?natal|diastasis
  `}\b(?![^.;]*\byears? ago\b)`,
);

/** They break where the back bends or turns under load. */
export const WEAK_BONES =
  /(?<!\b(?:no|not|prevent|against|avoid) )\b(?:osteoporosis|osteopenia|osteoporotic)\b|(?<!\b(?:broke|broken|fractured|two|no|bare) (?:\w+ )?)\bbones\b/;

const ARM = '(?:shoulder|rotator cuff|elbow|wrist|hand|thumb|finger|arm|biceps?)s?';
const OF = '(?: (?:of|on|for|my|the|an?|left|right|torn))*';
const HEALED = anyOf`
  no surgery|years? ago|last year|(?:[4-9]|1\d) months
  all (?:good|healed|clear)|fine now|physio (?:is |all )?done
`;
/**
 * "Shoulder surgery 8 weeks ago", "an operation on my wrist", "sprained my wrist": for some time it holds nothing. A
 * broken wrist is known as that.
 */
export const ARM_OPERATED = new RegExp(
  String.raw`^(?!.*\b${HEALED}\b).*${anyOf`
    \b${ARM} (?:surgery|op|operation|replacement|operated|sprain)\b
    \boperated${OF} ${ARM}\b
    \b(?:surgery|operation) (?:of|on|for)${OF} ${ARM}\b
    \b(?:sprained|torn|tore|dislocated|stuffed|jammed|(?:fell|landed) on(?:to)?)${OF} (?:elbow|wrist|hand)\b
    \b(?:elbow|wrist|hand)(?: (?:is|still))* (?:sprained|torn|dislocated)\b
  `}`,
  's',
);
