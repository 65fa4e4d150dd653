/*
 * Pairs the words for a part of the body with the stretches for it, and builds from the same words
 * the expression that recognizes a wish to stretch. The words are sources of regular expressions,
 * so a new entry widens ASKS_TO_STRETCH too, unless the filter for PARTS drops it. Their groups
 * and lookarounds have to work inside a longer pattern: "lower back" has its own entry, and the
 * general one for the back refuses it, as it refuses "back home".
 */
import type { Lines } from './findInLines.ts';

/**
 * The second code of a line steps in where the first doesn't fit. The last line has none, so it
 * may give nothing and leave five stretches.
 */
const HIPS: Lines = [
  ['HIP.FLEXOR.STRETCH', 'STANDING.QUAD.STRETCH'],
  ['FIGURE.FOUR.STRETCH', 'HIP.CIRCLES'],
  ['90.90.HIP.SWITCH', 'LEG.SWING'],
  ['BUTTERFLY.STRETCH', 'STANDING.IT.BAND.STRETCH'],
  ['HAPPY.BABY', 'STANDING.HAMSTRING.STRETCH'],
  ['ADDUCTOR.ROCK.BACK'],
];
/**
 * Some of these are in the list for the neck as well. If findInLines gets both lists, their 7 + 5
 * lines come to at most 8 different exercises, because it drops repeats.
 */
const SHOULDERS: Lines = [
  ['SHOULDER.ROLLS'],
  ['SHOULDER.CROSS.BODY.STRETCH'],
  ['DOORWAY.CHEST.STRETCH'],
  ['UPPER.BACK.STRETCH'],
  ['NECK.STRETCH'],
  ['WALL.SLIDE'],
  ['OVERHEAD.TRICEPS.STRETCH'],
];

/** What loosens a part of the body. Of each line the first is taken that the place allows. */
export const STRETCHES: readonly (readonly [part: string, Lines])[] = [
  ['hips?|groin|glutes|butt|thighs?|splits', HIPS],
  [
    'lower back',
    [
      ['CAT.COW', 'STANDING.SIDE.BEND.STRETCH'],
      ['KNEE.TO.CHEST.STRETCH', 'HIP.CIRCLES'],
      ['CHILDS.POSE', 'UPPER.BACK.STRETCH'],
      ['LYING.SPINAL.TWIST', 'STANDING.LAT.STRETCH'],
      ['HIP.FLEXOR.STRETCH', 'STANDING.QUAD.STRETCH'],
      ['LYING.HAMSTRING.STRETCH', 'STANDING.HAMSTRING.STRETCH'],
    ],
  ],
  [
    '(?<!lower )back(?! (?:from|at|to|home|in)\\b)|spine|posture',
    [
      ['CAT.COW', 'UPPER.BACK.STRETCH'],
      ['THORACIC.ROTATION', 'STANDING.LAT.STRETCH'],
      ['DOORWAY.CHEST.STRETCH'],
      ['CHILDS.POSE', 'STANDING.SIDE.BEND.STRETCH'],
      ['THREAD.THE.NEEDLE', 'TORSO.TWIST'],
    ],
  ],
  [
    'neck',
    [['NECK.STRETCH'], ['CHIN.TUCK'], ['SHOULDER.ROLLS'], ['UPPER.BACK.STRETCH'], ['DOORWAY.CHEST.STRETCH']],
  ],
  ['shoulders?|chest|arms?|upper body', SHOULDERS],
  [
    'hamstrings?|toes',
    [
      ['LYING.HAMSTRING.STRETCH', 'STANDING.HAMSTRING.STRETCH'],
      ['SEATED.FORWARD.FOLD', 'LEG.SWING'],
      ['STANDING.HAMSTRING.STRETCH'],
      ['CALF.STRETCH'],
      ['DOWNWARD.DOG', 'STANDING.TOE.TOUCH'],
    ],
  ],
  ['quads?', [['STANDING.QUAD.STRETCH'], ['HIP.FLEXOR.STRETCH', 'LEG.SWING'], ['LOW.LUNGE']]],
  [
    'legs?|lower body',
    [
      ['LYING.HAMSTRING.STRETCH', 'STANDING.HAMSTRING.STRETCH'],
      ['CALF.STRETCH'],
      ['SIDE.LYING.QUAD.STRETCH', 'STANDING.QUAD.STRETCH'],
      ['FIGURE.FOUR.STRETCH', 'HIP.CIRCLES'],
      ['BUTTERFLY.STRETCH', 'STANDING.IT.BAND.STRETCH'],
      ['LEGS.UP.THE.WALL', 'LEG.SWING'],
    ],
  ],
  [
    'calves|calf|ankles?|feet',
    [['CALF.STRETCH'], ['BENT.KNEE.CALF.STRETCH'], ['ANKLE.CIRCLES'], ['ANKLE.ROCK']],
  ],
  [
    'wrists?|forearms?|hands?',
    [['WRIST.CIRCLES'], ['WRIST.FLEXOR.STRETCH'], ['WRIST.EXTENSOR.STRETCH'], ['SHOULDER.ROLLS']],
  ],
  [
    'yoga',
    [
      ['CAT.COW', 'MOUNTAIN.POSE'],
      ['DOWNWARD.DOG', 'STANDING.TOE.TOUCH'],
      ['LOW.LUNGE', 'WARRIOR.I'],
      ['WARRIOR.TWO'],
      ['TRIANGLE.POSE'],
      ['BRIDGE.POSE', 'TREE.POSE'],
      ['CHILDS.POSE', 'CHAIR.POSE'],
      ['CORPSE.POSE', 'UPPER.BACK.STRETCH'],
    ],
  ],
  [
    'bed|sleep|relax|unwind|wind(?:ing)? down|calm down',
    [
      ['CHILDS.POSE', 'UPPER.BACK.STRETCH'],
      ['LYING.SPINAL.TWIST', 'STANDING.SIDE.BEND.STRETCH'],
      ['KNEE.TO.CHEST.STRETCH', 'NECK.STRETCH'],
      ['LEGS.UP.THE.WALL', 'SHOULDER.ROLLS'],
      ['BELLY.BREATHING'],
    ],
  ],
];

/** For whoever names no part. */
export const WHOLE_BODY_STRETCHES: Lines = [
  ['CAT.COW', 'SHOULDER.ROLLS'],
  ['HIP.FLEXOR.STRETCH', 'STANDING.QUAD.STRETCH'],
  ['DOORWAY.CHEST.STRETCH'],
  ['LYING.HAMSTRING.STRETCH', 'STANDING.HAMSTRING.STRETCH'],
  ['FIGURE.FOUR.STRETCH', 'HIP.CIRCLES'],
  ['NECK.STRETCH'],
  ['LYING.SPINAL.TWIST', 'STANDING.SIDE.BEND.STRETCH'],
  ['CALF.STRETCH'],
  ['CHILDS.POSE', 'UPPER.BACK.STRETCH'],
];

/**
 * The filter tests the source of a whole entry, so "sleep" also takes out "bed", "relax" and the
 * rest of that entry: they name an occasion, not a part, and "stretch for bed" doesn't match. Yoga
 * still counts as a verb in the expression below, as in "yoga for hips". The joined text is a bare
 * alternation and needs a group around it wherever it is used. That expression has no flag for
 * case, so it needs text in lower case.
 */
const PARTS = STRETCHES.map(([part]) => part)
  .filter((part) => !/yoga|sleep/.test(part))
  .join('|');

/** "Loosen my hips", "hip mobility", "tight hips" */
export const ASKS_TO_STRETCH = new RegExp(
  [
    String.raw`\b(?:loosen\w*|stretch\w*|limber|mobility|flexib\w+|yoga|unlock|release)(?: (?:up|out|of|for|to|in|my|the|tight|stiff|sore|some|\w+ and))* (?:${PARTS})\b`,
    String.raw`^(?:[^,.;]*[^,.; ] )?(?:${PARTS}) (?:mobility|stretch(?:es|ing)?|flexibility|yoga|openers?)(?! (?:after(?! (?:my|an?|the)\b)|at the end))\b`,
    String.raw`\b(?:${PARTS})(?: (?:and|\w+ and|is|are|feels?|gets?|so|super|always|really|very|pretty|a bit|still|traps?))* (?:tight|stiff)\b`,
    String.raw`\b(?:tight|stiff) (?:${PARTS})\b`,
  ].join('|'),
);
