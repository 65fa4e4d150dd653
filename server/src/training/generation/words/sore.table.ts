/*
 * Patterns that find pain, injuries and their denial in what people write about training, in
 * English and unaccented Spanish. They work in two layers. `DIAGNOSES`, `PARTS` and `PAIN` match
 * plain words, while the patterns built by `words` expect a text in which `PART` and `HURTS` signs
 * already stand for those words, so the marking has to come first. The rest cut a text into pieces
 * or judge one piece, such as whether it is a wish or tells of a recent mishap. Many patterns have
 * no `i` flag and need lower-case text. `SORE_SIDE` and `FILLERS` are global, so `test` and `exec`
 * on them keep `lastIndex` between calls.
 */
import { anyOf } from '@corvanta/shared/src/text/anyOf';
import { BODY_PARTS, type BodyPart } from '../../../understanding/bodyParts.table.ts';

/** What stands in `INJURIES`, by how people name it. */
export type Named = readonly [names: RegExp, injuries: readonly string[]];

/**
 * Each word brings its own leading space, so the group may repeat or be empty, and the pattern
 * around it adds the last space. "chest is still really sore" runs chest, " is", " still", "
 * really", " sore". A comma or a word not listed here breaks the chain.
 */
const BESIDE = `(?: ${anyOf`
  in|on|of|between|under|behind|my|the|his|her|their|an?|both|left|right
  that|which|is|are|was|feels?|still|really|so|very|bit|muscles?|from
  en|el|la|los|las|mi|del?|un|esta|estan|muy
`})*`;
/**
 * Whole words, not stems: in `hurting` a space or a word boundary must follow, so each ending has
 * to be listed. Spanish words stand without accents, and a text that keeps them, as in "lesión",
 * won't match.
 */
const HURT = anyOf`
  pulled|strain(?:ed)?|tear|tore|torn|tweak(?:ed)?|hurt(?:s|ing)?|pain(?:ful)?|sore|tender|ach(?:es?|ing|y)
  injur(?:y|ed)|sprain(?:ed)?|broke(?:n)?|fractured?|cracked|bruised|tend[io]n[io]tis|swollen|cramp(?:s|ed|ing)?
  (?:osteo)?arthrit\w*|artritis|artrosis|molestias?|dolor|duelen?|tiron|desgarro|lesion|fisura
  rotura|rot[oa]s?|distension|sobrecargad[oa]s?
`;
/** Muscles are named to be trained, too, so their pain must stand beside them. */
const hurting = (names: string) =>
  new RegExp(`\\b${HURT}${BESIDE} (?:${names})\\b|\\b(?:${names})${BESIDE} ${HURT}\\b`);

/**
 * Keeps the table's order and passes on the same `RegExp` and array objects, so a change to one of
 * them would show in `BODY_PARTS` as well.
 */
const toNamed = (parts: readonly BodyPart[]): Named[] =>
  parts.map(({ names, injuries }) => [names, injuries]);

/**
 * The space trails here, unlike in `BESIDE`, so a noun must follow with no space of its own:
 * "broke " + "my left " + "wrist". With no such word it is empty, and "broken wrist" matches too.
 */
const MY = '(?:(?:my|his|her|their|the|a|left|right) )*';
/**
 * Stands right after the limb and its optional side: "brazo derecho en cabestrillo" is "brazo ",
 * "derecho ", "en cabestrillo".
 */
const BROKEN_ARM = anyOf`
  rot[oa]s?|fracturad[oa]s?|quebrad[oa]s?|escayolad[oa]s?|enyesad[oa]s?|(?:en|con) yeso|en cabestrillo
`;
/**
 * The apostrophe may be straight, curly or left out. `HOLD` must follow, with at most one
 * "really", "even" or "very well" between: "duele al agarrar" is "duele al" and "agarrar".
 */
const HARD_TO = anyOf`
  can['’]?t|can ?not|hard to|hurts to|painful to|trouble|difficult to|struggle to
  no puedo|me cuesta|duele(?: al)?
`;
/**
 * "Grip" is enough by itself, but "hold" needs "on" or something held in the hands, so "trouble
 * holding a plank" doesn't match while "trouble holding dumbbells" does.
 */
const HOLD = anyOf`
  grip(?:ping)?|hold(?:ing)? (?:on|things|weights?|(?:heavy )?(?:dumbbells?|weights?|bars?))|agarrar
`;

/** They tell of pain by themselves. Both languages, without accents. */
export const DIAGNOSES: readonly Named[] = [
  ...toNamed(BODY_PARTS.filter(({ isDiagnosis }) => isDiagnosis)),
  [
    /\b(?:can['’]?t|can ?not|unable to|hard to|hurts to|no puedo|me cuesta)(?= (?:raise|lift|levantar|subir)(?: (?:my|the|that|this|left|right|el|los|mi|ese))* (?:arms?|brazos?)\b)/,
    ['Shoulder pain'],
  ],
  [
    /\b(?:can['’]?t|can ?not|unable to|hard to)(?= get(?: (?:my|the|that|this|left|right))* arms? (?:up|above|over|behind)\b)/,
    ['Shoulder pain'],
  ],
  [/\bac joints?\b|\bacromio\w*\b|\bimpinged shoulders?\b/, ['Shoulder pain']],
  [/\bbiceps? tend[io]n\w*/, ['Shoulder pain']],
  [/\bgroin pull\b/, ['Groin strain']],
  [/\bhamstring pull\b/, ['Hamstring strain']],
  [/\bcalf pull\b/, ['Calf strain']],
  [
    new RegExp(anyOf`
      \b${HARD_TO}(?: (?:really|even|very well))? ${HOLD}\b
      \bgrip(?:ping)?(?: \w+){0,2} (?:hurts?|is (?:hard|painful|difficult|weak|bad))\b
    `),
    ['Hand pain'],
  ],
  [
    /\b(?:cut|sliced|burn(?:ed|t)|smashed|crushed|jammed|broke|bandaged?|stitched)(?: (?:up|open|my|the|left|right))* (?:hand|palm|fingers?|thumb)\b/,
    ['Wrist pain', 'Hand pain', 'Operated arm'],
  ],
  [
    /\b(?:necks?|traps?)(?: (?:is|are|feels?|still|really|totally|a bit))* (?:fried|toast|wrecked|cooked|smoked|shot|trashed|blown)\b/,
    ['Neck pain'],
  ],
  [
    /\b(?<!\b(?:upper|mid) )(?:(?:low(?:er)? )?back|back['’]s)(?: (?:is|feels|still|really|totally|a bit))* (?:fried|toast|wrecked|cooked|smoked|shot|trashed|blown|dead)\b/,
    ['Lower back pain'],
  ],
  // Nobody stands on it.
  [
    new RegExp(anyOf`
      \b(?:foot|heel|ankle) (?:(?:is|still|in|an?|the|my) )*(?:boot|cast|fractured|broken)\b
      \b(?:broken?|broke|fractured?) (?:(?:my|the|a|left|right) )*(?:foot|ankle|heel)\b
      \b(?:walking|moon) boot\b
      \bpies? (?:rotos?|escayolados?)\b
    `),
    ['Ankle pain', 'Foot pain'],
  ],
  // Nobody grips with it.
  [
    new RegExp(anyOf`
      \b(?:broken?|broke|fractured?) ${MY}wrists?\b
      \bwrists? (?:(?:is|are|was) )?(?:broken|fractured|in a cast)\b
    `),
    ['Wrist pain', 'Hand pain', 'Operated arm'],
  ],
  [
    new RegExp(anyOf`
      \b(?:broken?|broke|fractured?) ${MY}(?:fore)?(?:arms?|hands?)\b
      \b(?:arms?|hands?) (?:(?:is|are|was|got|still) )*(?:broken|fractured|amputated|missing|in an? (?:cast|splint|sling))\b
      \b(?:lost|missing|born without) (?:(?:my|an?|one)(?: (?:left|right))?|left|right) (?:fore)?(?:arm|hand)\b
      \bno (?:left|right) forearm\b(?! pain)
      \bbelow[- ]elbow amput\w*
      \bstitches in ${MY}(?:arm|hand|palm|finger|thumb)s?\b
      \bsling\b(?! (?:trainer|straps?))
      \b(?:have|has|got) (?:only )?one (?:fore)?(?:arm|hand)\b
      \bone (?:good|working) (?:arm|hand)\b
      \bonly (?:(?:can|able to) )*(?:use )?(?:one|my (?:left|right|other)) (?:arm|hand)(?: works)?\b
      \bsolo puedo (?:usar|mover) (?:un|el otro) brazo\b
      \b(?:me falta (?:una?|(?:el|la)(?= \w+ (?:izquierd|derech)))|naci sin(?: (?:el|la|una?|mi))?) (?:(?:ante)?brazo|mano)\b(?! mas)
    `),
    ['Wrist pain', 'Hand pain', 'Operated arm'],
  ],
  [
    new RegExp(anyOf`
      \b(?:brazos?|manos?) (?:(?:izquierd|derech)[oa]s? )?vendad[oa]s?\b
      \b(?:brazos?|manos?|munecas?) (?:(?:izquierd|derech)[oa]s? )?${BROKEN_ARM}\b
      \bme (?:he roto|rompi|fracture|quebre) (?:el brazo|la mano|la muneca)\b
      \byeso en (?:el brazo|la mano|la muneca)\b
    `),
    ['Wrist pain', 'Hand pain', 'Operated arm'],
  ],
  [
    new RegExp(anyOf`
      \b(?:broken?|broke|fractured?|stitches in|surgery on) ${MY}(?:legs?|tibia|fibula|femur)\b
      \blegs? (?:(?:is|are|was|still) )*(?:broken|fractured|in an? (?:cast|splint|brace))\b
      \bpiernas? (?:(?:izquierd|derech)as? )?(?:rot|fracturad|escayolad|enyesad|operad)as?\b
    `),
    ['Thigh strain', 'Hamstring strain', 'Knee pain', 'Calf strain'],
  ],
  [
    /\b(?:forearms?|fingers|grip|antebrazos?)(?: (?:is|are|and|fingers|still|really|totally|a bit))* (?:fried|toast|wrecked|cooked|smoked|shot|trashed|blown)\b/,
    ['Elbow pain'],
  ],
  // Tired legs only rest, but a tired lower back holds no bar.
  [
    /\blower back(?: (?:is|feels?|still|so|really|all|a bit|very))* (?:tired|fried|toast|cooked|smoked|done|dead|exhausted)\b/,
    ['Lower back pain'],
  ],
  [/\b(?:can['’]?t|can ?not|unable to|hard to|no puedo) (?:grip|hold|agarrar)\w*/, ['Hand pain']],
  [
    hurting('thumbs?|fingers?|pink(?:y|ie)|knuckles?|hands?|pulgar(?:es)?|dedos?(?! del pie)|manos?'),
    ['Hand pain'],
  ],
  [hurting('quads?|quadriceps|thighs?|cuadriceps|muslos?'), ['Thigh strain']],
  [hurting('pecs?|pectoral(?:es|s)?|chest|sternum|pecho|esternon'), ['Chest strain']],
  [hurting('biceps?|triceps?'), ['Elbow pain']],
  [hurting('forearms?|antebrazos?'), ['Elbow pain', 'Hand pain']],
  [hurting('glutes?|gluteos?|buttocks?'), ['Hip pain']],
  [hurting('abs|abdominal(?:es|s)?|obliques?|oblicuos?'), ['Abdominal strain']],
  [hurting('ribs?|costillas?'), ['Abdominal strain', 'Chest strain']],
  [hurting('toes?|dedos? del pie'), ['Foot pain']],
];

/** Parts of the body, which others want to train. Of the muscles, only some are called so where they hurt. */
export const PARTS: readonly Named[] = toNamed(
  BODY_PARTS.filter(({ joint, muscle }) => joint || muscle === 'hamstrings' || muscle === 'calves'),
);

/** "Tennis elbow on my right arm", "sciatica down my leg": where it hurts, and nothing to train. */
export const SORE_SIDE = new RegExp(
  anyOf`
    \b(?:(?:in|down|along) (?:my|the|his|her|one) |(?:left|right|bad|both) )(?:(?:left|right|bad|upper|lower|whole) )*(?:arms?|legs?)\b
    \b(?:arms?|brazos?|legs?|piernas?) (?:izquierd|derech)[oa]s?\b
  `,
  'g',
);

/**
 * Stems, to which `PAIN` adds `\w*`: "herniat" finds both "herniated" and "herniation". A stem
 * that is too short would take in unrelated words, which is why "ach" lists its next letters.
 */
const BEGIN_ENGLISH_PAIN = anyOf`
  hurt|pain|ach(?:e|y|ing)|ruptur|herniat|injur|strain|sprain|inflam
  tend[io]n[io]t|tendin[io]|bursitis|(?:osteo)?arthrit
  surger|operat|repair|reconstruct|dislocat|fractur|numb|tingl|pinche[sd]|trapped nerve
`;
/**
 * Stems as well, except for "oper…": its lookahead keeps the `\w*` that follows from growing, so
 * "operado" matches and "operadora" doesn't.
 */
const BEGIN_SPANISH_PAIN = anyOf`
  lesion|lastim|molest|cirugia|oper(?:ad[oa]|aron|e)(?!\w)|desgarr|esguince|inflamad|torcid|torcedura
  contractura|artrosis|artritis|rotura|luxa|hinchad
`;
/**
 * The stems run to the end of their word through `\w*`. The words without it rely on the closing
 * `(?!\w)`, which keeps "torn" from matching in "tornado". `String.raw` is needed, since in a
 * plain template `\b` would be a backspace.
 */
export const PAIN = new RegExp(
  String.raw`\b${anyOf`
    ${BEGIN_ENGLISH_PAIN}\w*
    torn|tore|swollen|broken|popped|snapped|pop in|tweak(?:ed|y)|pulled
    doler\w*|duel[ea]n?|dolor(?:es|id[oa]s?)?
    ${BEGIN_SPANISH_PAIN}\w*
  `}(?!\w)`,
);

/** Stands for a part of the body in a sentence, so that what is beside it can be told from what isn't. */
export const PART = '§';
/** Stands for pain, and for what tells of it by itself. */
export const HURTS = '¤';

/**
 * Words that may stand between a sign of trouble and the part without changing what is said.
 * Patterns write it as `(?:SMALL )*`, with the space after each word: "bad " + "left " + `PART`.
 */
const SMALL = anyOf`
  my|the|an?|his|her|their|one|both|old|left|right|lower|upper
  very|so|really|a bit|bit|a little|pretty|super|quite|kinda|still|also|always
  el|la|los|las|un|una|mi|mis|del?|en|muy|un poco|bastante|algo|izquierd[oa]|derech[oa]
`;
/**
 * Fills in the capitals after `anyOf` has joined the lines, so lists nested in the template, such
 * as `ANY`, may hold them too. Outside of `words` they would stay literal letters. Only capitals
 * are replaced, and a lower-case "hurts" remains a word. Neither sign is a word character, so a
 * `\b` right after `PART` would demand a letter next to it; leave it out there.
 */
const words = (template: TemplateStringsArray, ...parts: readonly string[]) =>
  new RegExp(
    anyOf(template, ...parts)
      .replaceAll('SMALL', SMALL)
      .replaceAll('PART', PART)
      .replaceAll('HURTS', HURTS),
  );

/** Verbs of discomfort: "squats pinch in my hip", "my knee catches". Without an ending "pop" and "lock" are wishes, too. */
export const BOTHERS = anyOf`
  (?:pinch|catch|click|clunk|grind|jar|tweak|twinge|sting|stab|throb|nag|bother|irritat|aggravat|inflam|flar|trigger)\w*
  (?:pop|lock|seiz)(?:s|es|ed|ping|ing)|(?:act|play)(?:s|ing) up
`;
/**
 * Leads from the trouble to the part, each word with a trailing space: "pinch " + "in " + "my " +
 * `PART`. All of it is optional, so "tweaked my knee" fits as well.
 */
const TO_ME = '(?:me |feelings? |sensations? )?(?:(?:in|on|at|up|around|inside|behind|with|from|of) )*';

/**
 * Said before the part. "Bring up my weak shoulders" matches through "weak" too, so `BESIDE_PART`
 * alone can't tell a wish from a complaint; `BUILDING` is there for that.
 */
const BAD = anyOf`
  sore|bad|dodgy|knackered|gammy|stiff|tight|weak|iffy|wonky|busted|bum|unstable|delicate|sensitive|clicky
  cranky|grumpy|angry|irritated|touchy|fragile|messed up
`;
/**
 * Mishaps said before the part, with an optional "out" after them: "threw " + "out " + "my " +
 * `PART`.
 */
const DAMAGED = anyOf`
  threw|thrown|rolled|twist(?:ed)?|popped|wrenched|jammed|blew|blown|busted|(?:messed|screwed|fucked) up
  ruined|wrecked|destroyed|did something to|landed on|fell on
`;
/**
 * The adjectives need their preposition: "easy on my knee" asks for care, "easy knee workout"
 * doesn't. In "easy on my bad knee" the word "bad" ends this match, but `BAD` then finds the part.
 */
const CAREFUL_WITH = anyOf`
  work(?:ing)? around|careful (?:with|of)
  (?:easy|easier|gentle|kind|safe|low[- ]impact) (?:on|with|to|for)|protect(?:ing)?|avoid(?:ing)?|spar(?:e|ing)
`;
/** Between a part and what is said of it: "my knee and hip are still a bit sore". */
const AND_SO_ON = anyOf`
  and|or|traps?|tendons?|joints?|ligaments?|PART
  is|are|was|has|have|been|feels?|gets?|keeps?|it|all|now|again|not|no|SMALL
`;
/**
 * Said after the part, at the end of an `AND_SO_ON` chain. "Off" counts only before a pause, the
 * end or a word like "today", so "knee is off today" matches and "knee off the floor" doesn't.
 * Likewise "out" is refused before "of".
 */
const IS_BAD = anyOf`
  sore|bad|stiff|tight|tense|tension|weak|dodgy|knackered|buggered|unstable|sensitive|delicate|fragile|touchy|iffy
  hates?|complain\w*|doesn['’]?t like|can['’]?t (?:take|handle)
  cranky|grumpy|angry|irritated|touchy|fragile|funny|throbbing|burning|ripped|raw|blister\w*
  playing up|killing|messed up|shot|wrecked|feels? (?:off|weird|wrong)
  off(?= *(?:$|[,.;]|(?:today|again|but|and|so)\b))
  happy|good|problem\w*|issues?|troubles?|niggl\w*|tears?|spasms?|replace\w*|${BOTHERS}|cramp\w*
  giv(?:es|ing) (?:way|out|me)|(?:went |gave |goes |pops )?out(?! of\b)
  rehab|bone on bone|worn(?: out)?
  in a (?:cast|brace|boot|splint|sling)|taped|bandaged|strapped|immobili[sz]ed
`;
/**
 * Said before the part: "me cruje la rodilla" is "me cruj" + "e", then "la " from `SMALL`, then
 * `PART`.
 */
const DAMAGED_IN_SPANISH = anyOf`
  fastidi\w+|resient\w+|jodi\w*|torci\w*|rompi\w*|rot[oa]|disloqu\w*|disloc\w*|proteger|evitar?|cuidar|mal[ao]?s?
  se me sale|me (?:truen|cruj|pinz|pinch|chasque|jal|tir|bloque|fall)[ae]n?
`;
/**
 * Said after the part, so the adjectives come in both genders and numbers. "Rodilla esta muy
 * cargada" gets over "esta" and "muy" before it reaches "cargada".
 */
const IS_BAD_IN_SPANISH = anyOf`
  mal|mal[ao]s?|fastidiad\w*|jodid\w*|tocad[oa]s?|rot[oa]s?|inestables?|cargad[oa]s?|delicad[oa]s?|debil(?:es)?
  vendad[oa]s?|escayolad[oa]s?|enyesad[oa]s?|inmovilizad[oa]s?|resentid[oa]s?|rigid[oa]s?|fatal
`;

/** Said beside a part, these tell that it hurts. "A bad week" and "a beginner friendly day" don't. */
export const BESIDE_PART = words`
  \b${BAD} (?:SMALL )*PART
  \b${DAMAGED} (?:out )?(?:SMALL )*PART
  \b(?:put|did) (?:SMALL )*PART (?:out|in)\b
  \b(?:rehab\w*|physio\w*|rehabilita\w*|fisio\w*) (?:(?:for|on|of|para|del?) )?(?:SMALL )*PART
  \b(?:problems?|issues?|troubles?|niggles?|spasms?|tears?|${BOTHERS}) ${TO_ME}(?:SMALL )*PART
  \b${CAREFUL_WITH} (?:SMALL )*PART
  PART(?:['’]s)?(?: ${AND_SO_ON})* ${IS_BAD}\b
  PART (?:\w+n['’]t|not|never) (?:\w+ )?(?:great|good|right|happy|healed|recovered|strong)\b
  PART[ -](?:friendly|safe|sparing)\b
  ^\s*of (?:SMALL )*PART|\b(?:due to|thanks to|on account of|por culpa de) (?:SMALL )*PART
  // The same in Spanish.
  \b(?:problemas?|tiron(?:es)?|(?:pinchaz|chasquid|crujid)os?|cuidado|ojo|dano|sufro|padezco) (?:del?|con|en) (?:SMALL )*PART
  \b${DAMAGED_IN_SPANISH} (?:SMALL )*PART
  PART(?: (?:lo|esta|estan|sigue|siguen|anda|y|PART|SMALL))* ${IS_BAD_IN_SPANISH}\b
`;

/** "Bring up my weak shoulders" wants them trained. */
export const BUILDING =
  /\b(?:bring(?:ing)? up|build|strengthen|grow|bigger|stronger|weak(?:est)? (?:point|spot|link)|weak compared to|punto debil|fortalecer)\b/;

/** "Chest, but my shoulder …": whatever is said of it, it is no wish, unless it is one. */
export const OBJECTION = /\b(?:but|though|pero|aunque)\b/i;
/**
 * Holds only at the very start, after spaces. The closing `\b` keeps out "mine" and "mixed".
 */
export const MINE = /^\s*(?:my|mis?)\b/i;
/**
 * One such word anywhere is enough: "but my shoulders need more work" has two. Words of approval
 * like "fine" and "ok" count as well.
 */
export const WISH =
  /\b(?:needs?|wants?|lag\w*|first|extra|more|strong\w*|fine|good|ok|okay|focus|priority|too|also|necesit\w*|quier\w*|mas|tambien|bien)\b/i;

/** They point at a part that was named before. */
export const POINTING =
  /\b(?:it|they|them|one|right|left|derech[oa]s?|izquierd[oa]s?|me (?:duelen?|molestan?))\b/i;

/**
 * In `SPARING` a refusal stands up to two words before these: "nothing" + " that" + " hurts" + "
 * my " + `PART`. The verb has to be there in letters, so a text whose "hurts" has become the
 * `HURTS` sign won't match.
 */
const STRAINS = anyOf`
  hurt\w*|strain\w*|stress\w*|load\w*|bother\w*|irritat\w*|aggravat\w*|us(?:e|ing)|involv\w*
  pressure|impact|weight|peso|duelan?|molest\w+|carg\w+|forzar|lastim\w+|castig\w+|impacto
`;
/** "Nothing that hurts my knee" and "without loading the wrists" refuse something, and spare a part. */
export const SPARING = words`
  \b(?:no|not|nothing|without|won['’]?t|doesn['’]?t|don['’]?t|can['’]?t|sin|que no)\b(?: \w+){0,2} ${STRAINS} (?:(?:on|to|para) )?(?:SMALL )*PART
`;

/**
 * Opens a denial, and `ANY` carries it on to the pain. "Used to" counts as one: "used to have
 * pain" is over.
 */
const NEVER = anyOf`
  no|not|never|without|free of|used to|zero
  doesn['’]?t|don['’]?t|isn['’]?t|aren['’]?t|haven['’]?t|hasn['’]?t|sin|ningun[ao]?
`;
/**
 * With "or", "and" and `PART` among them, one "no" covers a whole list: "no knee or hip pain" is
 * "no", `PART`, "or", `PART`, `HURTS`. "But" is missing on purpose of the chain, and "no knee day
 * but pain" is no denial.
 */
const ANY = anyOf`
  any|real|major|more|longer|known|current|serious|have|had|got|be|me|hay|tengo|in|or|and|ni|PART|SMALL
`;
/**
 * Leads from the pain to its end, even over a "but": "pain 3 months ago but now gone". "Not" must
 * stay out of it, or "knee is not good" would pass for a knee that is well.
 */
const HAS_BECOME = anyOf`
  is|are|was|has|have|been|feels?|went|esta|estan|ya|now|all|totally|completely
  last|\d+|few|years?|months?|ago|but|HURTS|PART|SMALL
`;
/** "Can't squat without pain" isn't free of it, and "not recovered" isn't well. */
export const NO_LONGER = words`
  (?<!\b(?:can['’]?t|can ?not|unable to|hard to|no puedo)\b.*)(?!(?<=\b(?:want|like|love) to\b.*)without\b)\b${NEVER}(?: ${ANY})* (?:HURTS|bad|sore|problem\w*|issues?|trouble\w*|bother\w*)
  HURTS[ -]free\b|HURTS (?:no more|prevention|proof)|\b(?:prevent|avoid)\w* HURTS
  (?:HURTS|PART)(?: ${HAS_BECOME})* (?:gone|fine|great|perfect|healthy|ok|okay|good|away|bien)\b
  (?<!\b(?:not|never|\w+n['’]t|almost|nearly|half|barely|hardly|no|casi)\b(?: \w+)? )\b(?:healed|recovered|curad[oa]s?|recuperad[oa]s?)\b
  // What training itself is to do.
  \b(?:want|make|let)\b(?: (?:it|them|to|legs|arms|chest|abs|glutes|PART|SMALL))* HURTS(?! PART)
`;

/**
 * `IS_WELL_NOW` wants these at the start of a piece, where they speak of what came before. "No
 * pain" needs a "now", "since" or "any more" after it, for alone it may be a mere wish.
 */
const HURTS_NO_MORE = anyOf`
  (?:it |they )?(?:do|does|did|is|are)(?:n['’]?t| not|n['’]?t) (?:hurt|painful|sore)|no (?:me )?duelen?
  all (?:good|fine|healed)|fully (?:healed|recovered)|no (?:problems?|issues?|pain) (?:now|since|any ?more)
`;
/**
 * Takes two words, a state and a "now", "again" or "all", so a lone "good" in "it is a good day"
 * proves nothing. It brings its own `\b` and can follow `.*`.
 */
const FINE_NOW = anyOf`
  \b(?:fine|ok|okay|good|better|gone|bien) (?:now|again|ya)\b
  \b(?:now|all|ya esta) (?:fine|ok|okay|good|healed|gone|bien)\b
`;
/** "My knee hurt last month, but it's fine now." */
export const IS_WELL_NOW = new RegExp(anyOf`
  ^\s*${HURTS_NO_MORE}\b
  ^\s*(?:it|they|that|now|is|are|ya|esta)\b.*${FINE_NOW}
`);

/**
 * In `BREAKS` these stand in a lookahead, so only the space before them is the break, and the
 * phrase stays whole at the head of the next piece: "exercises" and "that won't hurt my knee".
 */
const HARMLESS = anyOf`
  (?:that|which) (?:won['’]?t|doesn['’]?t|don['’]?t|does not|do not) (?:hurt|strain|stress|load|bother|irritate|aggravate)
  without (?:hurt|strain|stress|load|bother|irritat|aggravat)ing
  sin que|que no me|sin (?:cargar|forzar|lastimar|molestar)
`;
/**
 * Right before "with" or "con" they hold the sentence together: "problems with my knee" stays
 * whole, while "squats with a bad knee" breaks. "With pain" doesn't break either, unless a place
 * follows, as in "with pain in my knee".
 */
const PROBLEM = anyOf`
  problems?|issues?|troubles?|careful|gentle|easy|kind|help|pain
  problemas?|cuidado|molestias?|ojo|dolor
`;
/** What leads from one thing to the next. "Chest and my knee hurts" are two, and so are "Back day with a bad knee". */
export const BREAKS = new RegExp(
  `(${anyOf`
    [.!?;\n]+
    \s(?=${HARMLESS}\b)
    (?:,\s*)?\b(?:but|pero|though|aunque|because|porque)\b
    ,
    \band (?=my\b|i have\b|i['’]ve\b|yesterday\b|i (?:did|trained|hit)\b)
    \by (?=me\b|mi\b|tengo\b|ayer\b|hoy\b)
    \b(?:day|workout|session|routine)\b
    (?<!\b${PROBLEM} )\b(?:with|con)\b(?! (?:tend[io]n\w*|bursitis|arthritis|artr[io]\w*|dolor|pain|molestias)\b(?! (?:del?|in|en|of)\b))
  `})`,
  'i',
);
/**
 * Replaced by nothing, they leave only what counts: "my left shoulder" becomes "shoulder", and
 * "left and right" becomes empty. Commas and full stops remain, and so do capitalised words, as
 * there is no `i` flag.
 */
export const FILLERS =
  /\b(?:my|the|a|an|left|right|both|and|or|also|in|of|mi|mis|el|la|los|las|un|una|izquierd[oa]|derech[oa]|amb[oa]s|y|o|tambien|en|de)\b|[\s:()"'-]+/g;
/** "Shoulders, my knee hurts" and "back, bad knee" are no lists of what hurts. */
export const NEW_THING =
  /^\s*(?:my|mi|me|i|have|had|got|with|con|tengo|an?|una?|bad|sore|torn|stiff|dodgy)\b/i;
/**
 * Both words are in `BAD` and `IS_BAD` too, so a part may match `BESIDE_PART` by tightness alone,
 * and this finds such a text. "Tightness" and "stiffness" don't match.
 */
export const TIGHT = /\b(?:tight|stiff)\b/i;
/**
 * "Leg day" is training, but in "hurts all day" the lookbehind refuses "day". The outer `\b` on
 * both sides keeps "body" from matching inside "everybody".
 */
export const TRAINING = new RegExp(
  String.raw`\b${anyOf`
    lift\w*|train\w*|(?<!\ball )days?|workout|session|body|strength|weights?|dumbbells?|gym|cardio
    bench|squats?|push|pull|chest|legs?|arms?|biceps|triceps|abs|core|glutes
    conditioning|circuit|crossfit|hiit|metcon|kettlebells?|muscles?|bikes?|treadmill|row(?:er|ing)|elliptical
  `}\b`,
  'i',
);

/**
 * `JUST_HURT` wants the mishap first and the time within 40 characters after it, with no full stop
 * or semicolon between. "Pulled 140 yesterday" is a lift, so a number after "pulled" rules it out.
 */
const WENT_WRONG = anyOf`
  threw|thrown|tweak\w*|pulled(?! \d)|strain(?:ed)?|sprain(?:ed)?|twisted|rolled|hurt|injured|put (?:my|the)|flar\w*
  (?:back|neck|knee|shoulder|hip|hamstring|calf|ankle|groin) went|popped
`;
/**
 * Days go up to 9: in "12 days ago" there is no word boundary before the 2, so it doesn't match.
 * Weeks go up to two.
 */
const LATELY = anyOf`
  today|yesterday|this (?:morning|week)|last (?:night|week)|(?:mon|tues|wednes|thurs|fri|satur|sun)day
  (?:\d|two|three|a (?:couple of|few)) days? ago|(?:a|1|2|two|a couple of) weeks? ago
`;
/** What has just gone wrong bears less than what has hurt for years. */
export const JUST_HURT = new RegExp(String.raw`\b${WENT_WRONG}\b[^.;]{0,40}\b${LATELY}\b`, 'i');

/** "Rotator cuff tear", "torn hamstring" */
export const TORN = /\b(?:torn|tore|tears?|ruptur\w*|rot(?:o|ura)|desgarr\w*)\b/i;

/** Who names nothing but these has trouble with them. */
export const UNTRAINED = /\b(?:knees?|rodillas?|rotator|rotador)/;
