import { DAYS, type Movement } from './movements.table.ts';

export interface SoreDay {
  /** The kinds of day that this is for. */
  days: RegExp;
  /** At home some have weights or bands, and others nothing. */
  at: 'gym' | 'home' | 'weights' | 'nothing' | 'anywhere';
  /** The most important first. */
  needs: readonly Movement[];
  /** These strain what hurts, and make it strong where they are done light. */
  light?: readonly Movement[];
  /** Only who begins has enough of it. */
  isForNew?: true;
  /** It fills no more minutes than that. */
  most?: number;
  /** What has gone wrong in the last days bears nothing else. */
  isFresh?: true;
  /** Only who says so, too. */
  says?: RegExp;
  /** It is stretched, and not trained. */
  isLoose?: true;
  /** All of it is done on a chair. */
  isSeated?: true;
}

/** What has a star is done light. */
type Written = Movement | `${Movement}*`;
const day = (
  days: RegExp,
  at: SoreDay['at'],
  written: readonly Written[],
  more: Omit<Partial<SoreDay>, 'days' | 'at' | 'needs' | 'light'> = {},
): SoreDay => {
  const toMovement = (one: Written) => one.replace('*', '') as Movement;
  const light = written.filter((one) => one.endsWith('*')).map(toMovement);
  return { days, at, needs: written.map(toMovement), ...(light.length > 0 && { light }), ...more };
};

const ALL = /^whole$/;
const LEGS = /^(?:(?:lower|legs)(?:\+core)?|core\+legs|QUADS)$/;
const GLUTES_TOO = /^(?:GLUTES_AND_HIPS\+)?(?:lower|legs)(?:\+core)?$/;
const CHEST_AND_BACK = /^(?:chest\+back|back\+chest)$/;
const CHEST = /^(?:push|chest|chest\+(?:TRICEPS|arms))$/;
const CHEST_AND_SHOULDERS = /^(?:chest\+shoulders|shoulders(?:\+chest)?)$/;
const SHOULDERS_AND_ARMS = /^(?:shoulders\+arms|arms\+shoulders)$/;
const BACK_AND_SHOULDERS = /^(?:back\+shoulders|shoulders\+back)$/;
const STIFF = /\b(?:stiff|loosen\w*|mobility|movilidad|r[ií]gid\w*)\b/i;
const HEEL = /\b(?:achil\w*|aquiles|plantar|fasci\w*|heels?|tal[oó]n|calf|calves)\b/i;
const IN_PRESSES = /\b(?:when(?:ever)? i|al hacer) press\b(?! overhead)/i;
const REHAB = /\b(?:rehab\w*|physio\w*|fisio\w*)\b/i;

const ON_MACHINES = ['squat', 'legCurl', 'legExtension', 'sideOfHip', 'lowTrunk', 'calves'] as const;
const AT_HOME = ['squatFree', 'bridgeOneLeg', 'splitSquat', 'lowTrunk', 'trunk', 'heels'] as const;
const SEATED = ['rowSeated*', 'pressSeated', 'curlSeated', 'tricepsSeated', 'rearSeated*'] as const;
/** The hands do nothing. */
const WITHOUT_HANDS: readonly SoreDay[] = [
  day(LEGS, 'gym', [...ON_MACHINES, 'innerThigh']),
  day(LEGS, 'nothing', AT_HOME),
  day(/^core$/, 'nothing', ['trunk', 'lowTrunk', 'bicycle', 'bridge', 'crunch']),
];
const LEGS_WITHOUT_GRIP = day(LEGS, 'weights', [
  'squat',
  'thrust',
  'splitSquat',
  'legCurl',
  'calves',
  'lowTrunk',
]);

const FOR_BACK: readonly SoreDay[] = [
  day(ALL, 'home', ['archBack', 'outerHip', 'frontOfHip', 'kneesIn', 'turnLying', 'atRest'], {
    isLoose: true,
  }),
  day(LEGS, 'gym', ['legExtension', 'legCurl', 'sideOfHip', 'calves', 'onAllFours', 'innerThigh'], {
    isFresh: true,
  }),
  day(
    LEGS,
    'home',
    ['splitSquat', 'slideCurl', 'bridgeOneLeg', 'calfOnOne', 'onAllFours', 'sideOfHipLying'],
    {
      isFresh: true,
    },
  ),
  day(ALL, 'weights', ['bridge', 'pressLow', 'onAllFours', 'row', 'loosenBack', 'sitToStand'], {
    isFresh: true,
  }),
  day(/^GLUTES_AND_HIPS\b/, 'anywhere', [
    'thrust*',
    'sideOfHip',
    'backOfHip',
    'legPress',
    'legCurl',
    'onAllFours',
  ]),
  day(/^back$/, 'gym', ['row*', 'pulldown', 'rear', 'onAllFours', 'side', 'straightArms']),
  day(/^back$/, 'weights', ['row*', 'onAllFours', 'bridge', 'rear', 'side', 'rowLying']),
  // The seat of a machine carries it.
  day(LEGS, 'gym', ['legPress', 'legCurl', 'legExtension', 'sideOfHip', 'calves', 'trunk', 'innerThigh']),
  day(LEGS, 'weights', ['oneLeg*', 'thrust', 'squatHeld*', 'calves', 'side', 'slideCurl', 'onAllFours']),
  day(ALL, 'gym', ['legPress', 'row', 'press', 'legCurl', 'trunk', 'pulldown']),
  day(ALL, 'nothing', DAYS.soreBack),
  day(ALL, 'nothing', DAYS.soreBack, { isFresh: true }),
  day(ALL, 'weights', ['loosenBack', 'row', 'openHips', 'squatHeld*', 'openBook', 'bridge', 'onAllFours'], {
    says: STIFF,
  }),
  day(ALL, 'weights', ['bridge', 'onAllFours', 'row', 'loosenBack', 'squatHeld*'], {
    most: 25,
  }),
  day(ALL, 'weights', ['squatHeld*', 'press', 'row', 'bridge', 'onAllFours', 'side']),
];

/** For each kind of pain the days that a coach has for it. The first that fits is taken. */
export const SORE_DAYS = {
  cast: [
    day(ALL, 'gym', ['squat', 'rowOneArm*', 'legCurl', 'pressOneArm*', 'legExtension', 'lowTrunk']),
    ...WITHOUT_HANDS,
    day(ALL, 'nothing', AT_HOME),
  ],
  hand: [
    ...WITHOUT_HANDS,
    LEGS_WITHOUT_GRIP,
    day(ALL, 'home', ['sitToStand', 'pressFree', 'rowLying', 'bridge', 'trunk'], { isForNew: true }),
    day(ALL, 'weights', ['squatHeld*', 'pressLow*', 'rowLying', 'bridgeOneLeg', 'trunk']),
  ],
  // Dumbbells keep it straight, as bars and push-ups don't.
  wrist: [
    ...WITHOUT_HANDS,
    LEGS_WITHOUT_GRIP,
    day(ALL, 'home', ['squat', 'pressLow*', 'row', 'bridgeOneLeg', 'trunk', 'rowLying']),
    day(/^upper$/, 'weights', ['pressLow*', 'row', 'rear', 'hammer', 'triceps', 'lateral']),
    day(/^push$/, 'gym', ['pressUpright*', 'overhead*', 'incline', 'triceps', 'lateral', 'fly']),
    day(/^chest\+arms$/, 'anywhere', ['pressLow*', 'hammer*', 'fly*', 'triceps*', 'squeezePress']),
    day(CHEST, 'gym', ['pressUpright*', 'incline', 'fly', 'triceps', 'otherTriceps*', 'lateral']),
    day(CHEST, 'weights', ['pressLow*', 'fly*', 'squeezePress', 'triceps*', 'otherTriceps*', 'lateral']),
    day(SHOULDERS_AND_ARMS, 'anywhere', [
      'overhead*',
      'hammer*',
      'lateral',
      'triceps*',
      'rear',
      'otherHammer*',
    ]),
    day(/^arms$/, 'anywhere', ['hammer*', 'triceps', 'otherHammer*', 'otherTriceps*', 'kickback*']),
  ],
  // Nothing heavy hangs from the hands, and at home the back is trained lying.
  elbow: [
    ...WITHOUT_HANDS,
    LEGS_WITHOUT_GRIP,
    day(ALL, 'home', ['squat', 'pressLow*', 'rowLying', 'bridgeOneLeg', 'trunk']),
    day(ALL, 'gym', ['squat', 'press', 'row', 'legCurl', 'trunk', 'rear']),
    day(/^(?:pull|back)$/, 'gym', ['straightArms', 'row', 'rear', 'backExtension', 'rowLying', 'trunk']),
    day(/^(?:pull|back\+BICEPS)$/, 'anywhere', ['pulldown', 'row', 'hammer*', 'otherRow', 'rear', 'trunk']),
    day(CHEST, 'gym', ['press', 'incline', 'fly', 'triceps*', 'otherFly', 'cuff']),
    day(CHEST, 'weights', ['pressLow*', 'pressCable', 'fly*', 'triceps*', 'cuff', 'trunk']),
    day(/^arms$/, 'anywhere', ['triceps*', 'hammer*', 'rear*', 'lateral*', 'otherTriceps*']),
    day(/^upper$/, 'gym', ['press', 'row', 'straightArms', 'rear', 'triceps', 'cuff']),
    day(/^upper$/, 'weights', ['pressLow*', 'rowLying', 'cuff', 'rearLying', 'trunk', 'hold']),
  ],
  // The other arm pulls.
  frozen: [
    day(LEGS, 'gym', ON_MACHINES),
    day(ALL, 'gym', ['squat', 'legCurl', 'rowOneArm', 'sideOfHip', 'lowTrunk', 'legExtension']),
    day(/^(?:lower|legs)\b/, 'home', ['squatFree', 'bridge', 'lowTrunk', 'sideOfHipHeld', 'heelTap']),
    day(ALL, 'weights', ['squatHeld', 'rowOneArm', 'wallSlide', 'hinge', 'lowTrunk', 'bridge']),
    day(ALL, 'nothing', ['squatFree', 'pressWallFree', 'bridge', 'rowAnywhere', 'wallSlide', 'heelTap']),
  ],
  // It presses what it bears, and the cuff gets its own work.
  shoulder: [
    day(CHEST, 'gym', ['fly*', 'otherFly*', 'triceps', 'cuff', 'otherTriceps', 'rear'], {
      says: IN_PRESSES,
    }),
    day(ALL, 'weights', ['cuff', 'row', 'rear', 'pressCable', 'straightArms', 'wallSlide'], { says: REHAB }),
    day(CHEST, 'weights', ['pressCable', 'triceps', 'cuff', 'kickback', 'rear', 'otherTriceps'], {
      says: /\bcables?\b/i,
    }),
    day(CHEST, 'weights', ['pressLow*', 'press', 'squeezePress', 'triceps', 'cuff', 'rear', 'trunk']),
    day(CHEST, 'anywhere', ['press', 'pressLow*', 'triceps', 'cuff', 'otherTriceps', 'rear', 'scaption']),
    day(/^(?:pull|back)$/, 'anywhere', ['row', 'straightArms', 'otherRow', 'rear', 'cuff', 'backExtension']),
    day(/^back\+(?:BICEPS|arms)$/, 'anywhere', [
      'row',
      'straightArms',
      'curl',
      'otherRow',
      'rear',
      'otherCurl',
    ]),
    day(CHEST_AND_SHOULDERS, 'gym', ['press', 'landmine', 'pressLow', 'cuff', 'rear', 'scaption']),
    day(SHOULDERS_AND_ARMS, 'gym', ['curl', 'landmine', 'triceps', 'rear', 'scaption', 'cuff']),
    day(BACK_AND_SHOULDERS, 'gym', ['row', 'landmine', 'otherRow', 'cuff', 'rear', 'scaption']),
    day(CHEST_AND_BACK, 'anywhere', ['press', 'row', 'pressLow', 'straightArms', 'cuff', 'rear', 'otherRow']),
    day(/^upper$/, 'anywhere', ['press', 'row', 'cuff', 'curl', 'triceps', 'straightArms', 'rear']),
  ],
  neck: [
    day(ALL, 'gym', ['squat', 'row', 'press', 'legCurl', 'trunk', 'sideOfNeck']),
    day(ALL, 'weights', ['chinTuck', 'row', 'sideOfNeck', 'rear', 'openChest'], { most: 25 }),
    day(ALL, 'weights', ['squatInFront', 'row', 'press', 'sideOfNeck', 'trunk', 'chinTuck']),
    day(/^(?:pull|back\+BICEPS)$/, 'gym', ['pulldown', 'row', 'curl', 'rear', 'otherCurl', 'sideOfNeck']),
    day(/^push$/, 'gym', ['press', 'incline', 'triceps', 'fly', 'lateral', 'otherTriceps']),
    day(ALL, 'nothing', ['shoulderRolls', 'chinTuck', 'sideOfNeck', 'wallSlide', 'upperBack', 'openChest'], {
      most: 15,
    }),
  ],
  // Ribs and belly rest in the seat of a machine.
  trunk: [
    day(LEGS, 'weights', ['squatHeld*', 'bridgeOneLeg', 'splitSquat', 'calfOnOne']),
    day(LEGS, 'gym', ['squat*', 'legCurl', 'legExtension', 'sideOfHip', 'calves', 'innerThigh']),
  ],
  // A nerve that is caught bears no load on the spine, and wants to move.
  nerve: [
    day(ALL, 'weights', ['thrust', 'pressLow*', 'row', 'onAllFours', 'outerHip*', 'sitToStand', 'wallSlide']),
    ...FOR_BACK,
  ],
  back: FOR_BACK,
  hip: [
    day(ALL, 'weights', ['sitToStand', 'row', 'hinge*', 'press', 'bridge', 'sideOfHipHeld'], {
      isForNew: true,
    }),
    day(ALL, 'weights', ['hinge*', 'press', 'row', 'squatHeld*', 'thrust', 'trunk']),
    day(/^GLUTES_AND_HIPS\b/, 'anywhere', [
      'thrust',
      'hinge*',
      'squatHeld*',
      'legCurl',
      'sideOfHip',
      'backOfHip',
    ]),
    day(LEGS, 'gym', ['legPress*', 'hinge*', 'legCurl', 'thrust', 'calves', 'sideOfHip', 'trunk']),
    day(LEGS, 'weights', ['hinge*', 'thrust', 'squatHeld*', 'calves', 'sideOfHip', 'hold']),
  ],
  thigh: [day(ALL, 'gym', ['press', 'legCurl', 'row', 'sideOfHip', 'pulldown', 'trunk'])],
  hamstring: [day(LEGS, 'gym', ['squat', 'legExtension', 'sideOfHip', 'calves', 'trunk', 'innerThigh'])],
  // Strong thighs are what helps a knee most: they press as deep as nothing hurts.
  knee: [
    day(LEGS, 'gym', ['thrust', 'sideOfHip', 'hinge', 'calves', 'innerThigh', 'trunk', 'lowTrunk'], {
      isFresh: true,
    }),
    day(ALL, 'gym', ['thrust', 'row', 'press', 'pulldown', 'sideOfHip', 'trunk'], { isFresh: true }),
    day(/\bQUADS$/, 'gym', ['legPress*', 'legExtension*', 'squatForKnee*', 'hinge', 'calves', 'sideOfHip']),
    day(/\bQUADS$/, 'weights', ['squatForKnee*', 'wallSit*', 'hinge', 'thrust', 'calves']),
    day(GLUTES_TOO, 'weights', ['squatForKnee*', 'hinge', 'wallSit*', 'thrust', 'calves', 'sideOfHip']),
    day(LEGS, 'anywhere', ['squatHigh*', 'hinge', 'legCurl', 'sideOfHip', 'calves', 'hold', 'innerThigh']),
    day(ALL, 'gym', ['squatHigh*', 'row', 'press', 'hinge', 'sideOfHip', 'trunk']),
    day(ALL, 'weights', ['squatForKnee*', 'row', 'press', 'hinge', 'sideOfHip', 'trunk']),
    day(ALL, 'nothing', ['squatHigh*', 'press', 'row', 'bridge', 'sideOfHip', 'trunk']),
  ],
  // Slow heel raises and a long calf are what helps a sole and a heel.
  foot: [
    day(
      ALL,
      'nothing',
      ['squat', 'press', 'rowAnywhere', 'stretchCalves', 'bridge', 'marchSeated', 'trunk'],
      { isForNew: true },
    ),
    day(ALL, 'gym', ['squat', 'press', 'row', 'calfHeld*', 'hinge', 'trunk'], {
      says: HEEL,
    }),
    day(ALL, 'gym', ['squat', 'press', 'row', 'legCurl', 'pulldown', 'trunk']),
    day(ALL, 'weights', ['squat', 'press', 'row', 'hinge', 'stretchCalves', 'trunk']),
    day(LEGS, 'nothing', ['squatFree', 'bridgeOneLeg', 'splitSquat', 'sideOfHipLying', 'lowTrunk']),
    day(
      LEGS,
      'gym',
      ['legPress', 'legCurl', 'legExtension', 'calfHeld*', 'sideOfHip', 'innerThigh', 'trunk'],
      {
        says: HEEL,
      },
    ),
    day(LEGS, 'weights', ['squatToBox', 'hinge', 'thrust', 'calfHeld*', 'sideOfHipLying', 'side'], {
      says: HEEL,
    }),
  ],
  // Arms and legs: machines hold both.
  joints: [day(ALL, 'gym', ['squatHigh*', 'press', 'row', 'legCurl', 'sideOfHip', 'trunk'])],
  // Nobody stands on a foot that was hurt this week.
  offFeet: [
    day(/^(?:upper|whole)$/, 'weights', SEATED, { isSeated: true }),
    day(ALL, 'home', ['press', 'rowLying*', 'trunk', 'sideOfHipLying', 'lowTrunk']),
  ],
} as const satisfies Record<string, readonly SoreDay[]>;
export type Sore = keyof typeof SORE_DAYS;

/** These days are the same for whoever has sore legs. */
export const ABOVE_LEGS = /^(?:upper|push|pull|chest|back|shoulders|arms|core)$/;
/** Nobody stands on their toes for it. */
export const CORE_LYING: readonly Movement[] = ['trunk', 'lowTrunk', 'heelTap'];
