/** What makes loose, in the order in which it is done: first with a swing, then held, and at last at rest. */
export const STRETCHES = {
  rollThighs: 'Quad Foam Rolling 60s',
  rollHips: 'Glute Foam Rolling 60s',
  rollHamstrings: 'Hamstring Foam Rolling 60s',
  rollShins: 'Calf Foam Rolling 60s',
  rollBack: 'Upper Back Foam Rolling 60s',
  // Standing or sitting
  circleShoulders: 'Shoulder Rolls 40s',
  tuckChin: 'Chin Tuck 10',
  bendNeck: 'Side Neck Stretch 30s',
  behindBack: 'Upper Back Stretch 40s',
  chestInDoor: 'Doorway Chest Stretch 40s, Shoulder Pass-Through 10',
  seatedHips: 'Figure-Four Stretch 30s (seated)',
  sideBend: 'Standing Side Bend Stretch 30s',
  standingThigh: 'Standing Quad Stretch 30s (hold on)',
  standingHamstrings: 'Standing Hamstring Stretch 30s',
  calfOnWall: 'Wall Calf Stretch 40s',
  // On the floor
  archBack: 'Cat-Cow 10',
  turnLying: 'Open Book Rotation 8',
  switchHips: '90/90 Hip Switch 10, Hip Circles 40s',
  threadNeedle: 'Thread the Needle 45s',
  dog: 'Downward Dog 40s',
  frontOfHip: 'Kneeling Hip Flexor Stretch 45s, Standing Quad Stretch 40s (hold on)',
  frontOfThigh: 'Side-Lying Quad Stretch 45s, Standing Quad Stretch 40s (hold on)',
  backOfThigh: 'Lying Hamstring Stretch 45s, Standing Hamstring Stretch 40s',
  foldForward: 'Seated Forward Fold 45s',
  outerHip: 'Figure-Four Stretch 45s',
  groin: 'Butterfly Stretch 45s',
  kneesIn: 'Knee-to-Chest Stretch 40s',
  twistLying: 'Lying Spinal Twist 45s',
  atRest: "Child's Pose 60s",
} as const;
type Stretch = keyof typeof STRETCHES;

const list = (...stretches: readonly Stretch[]) => stretches;

/** What is stiff, in people's words, and what loosens it: first with a roller, at last what can be done in an office. */
export const STIFF_PARTS: readonly (readonly [RegExp, readonly Stretch[]])[] = [
  [
    /\b(?:neck|cuello|cervical\w*|headaches?)\b/i,
    list('bendNeck', 'tuckChin', 'behindBack', 'circleShoulders', 'chestInDoor'),
  ],
  [
    /\b(?:shoulders?|hombros?|chest|pecho|upper back|posture)\b/i,
    list('chestInDoor', 'threadNeedle', 'turnLying', 'behindBack', 'circleShoulders'),
  ],
  [
    /\b(?:hips?|caderas?|glutes?|butt|groin)\b/i,
    list('rollHips', 'frontOfHip', 'outerHip', 'switchHips', 'groin', 'seatedHips', 'standingThigh'),
  ],
  [
    /\b(?:hamstrings?|isquio\w*|touch my toes)\b/i,
    list('rollHamstrings', 'backOfThigh', 'foldForward', 'dog', 'standingHamstrings'),
  ],
  [
    /\b(?:quads?|thighs?|cu[aá]driceps|legs?|piernas?|runs?|ran|running|correr|hik\w+|cycl\w+|football|soccer|f[uú]tbol)\b/i,
    list('rollThighs', 'backOfThigh', 'frontOfThigh', 'frontOfHip', 'calfOnWall', 'standingThigh'),
  ],
  [/\b(?:calf|calves|gemelos|ankles?)\b/i, list('rollShins', 'calfOnWall', 'dog')],
  [
    /(?<!\bupper )\b(?:back|spine|espalda|lumbar\w*)\b(?! (?:from|at|to|home|in)\b)/i,
    list('rollBack', 'archBack', 'kneesIn', 'twistLying', 'outerHip', 'atRest', 'sideBend', 'seatedHips'),
  ],
];

export const ROLLED = list('rollThighs', 'rollHips', 'rollBack');
/** Where nothing is named, and after what is named where there is time. */
export const ALL_OVER = list(
  'archBack',
  'frontOfHip',
  'backOfThigh',
  'turnLying',
  'chestInDoor',
  'outerHip',
  'twistLying',
  'atRest',
);
/** In an office, nobody lies down. */
export const AT_DESK = list(
  'chestInDoor',
  'seatedHips',
  'bendNeck',
  'circleShoulders',
  'sideBend',
  'behindBack',
  'tuckChin',
  'standingThigh',
  'standingHamstrings',
);
