/*
 * Holds the movements drawn from the side, keyed by exercise code, each as two poses and the gear
 * around the body. Shared poses and small scene builders come first; the table spreads them and
 * replaces single values. In the picture y grows downwards. A hand is either a fixed place, given
 * as a pair, or an amount to the `front` and `up` that leans with the trunk. A second table sends
 * codes that look alike to one scene; it is followed for one step only, so its targets must be
 * keys of `scenes`.
 */
import type { Pose } from './body.ts';
import { add, type Point, upAt } from './geometry.ts';
import {
  band,
  barbell,
  barbellAt,
  bench,
  bicycle,
  box,
  cable,
  column,
  dumbbell,
  dumbbellAcross,
  type Gear,
  gear,
  highBar,
  kettlebell,
  mat,
  roller,
  water,
  wheel,
} from './gear.ts';

/** A movement from its start to its hardest point, and back. */
export interface Scene {
  /**
   * The start isn't always the easier-looking pose: a bench press starts with the arms stretched
   * and a deadlift with the bar low.
   */
  from: Pose;
  /**
   * Limbs that should stay put need the same values here as in `from`. The push-up, for instance,
   * repeats its hand at [274, 344] and lets only the angle of the body change.
   */
  to: Pose;
  /**
   * Scenery: the pieces used here in the table ignore the body they are given, so benches, columns
   * and mats stand still while the body moves.
   */
  behind?: Gear;
  /**
   * Gear that is worked out from the body, so it follows the hands, the shoulder, the hip or a
   * foot through the movement.
   */
  held?: Gear;
  /** The start shows better what it is. */
  isKnownByStart?: boolean;
  /** The floor's height when the feet don't touch it. */
  floor?: number;
}

/**
 * Smaller values are higher up. Gear reaches a little lower than the ankles, because the feet need
 * room: bench legs end at 350 and boxes at 352, while the mat's top is at 348.
 */
const FLOOR = 341; // where ankles are when the feet stand on the floor

/**
 * The far ankle is 10 to the right of the near one, so that both legs can be seen. The hand hangs
 * beside the body, 86 down and 4 to the front.
 */
const standing: Pose = {
  hip: [196, 207],
  lean: 2,
  hand: { front: 4, up: -86 },
  ankle: [194, FLOOR],
  farAnkle: [204, FLOOR],
};
/**
 * Values are replaced whole, not merged: a new `hand` drops the old one entirely. What isn't named
 * keeps its standing value, so lowering only the hip leaves both feet planted, and
 * SINGLE.LEG.ROMANIAN.DEADLIFT moves just `farAnkle` while the near foot stays on the floor. To
 * lift the body off the floor, both ankles must be given.
 */
const stand = (more: Partial<Pose>): Pose => ({ ...standing, ...more });

/** A straight body from its ankles to its shoulders, at an angle to the floor. */
function straight(ankle: Point, degrees: number, more: Partial<Pose>): Pose {
  // The hip lies 132 from the ankle along the same angle as the trunk, which makes the line
  // straight. From [66, 334], 69 degrees gives a hip near [189, 287] and 82 degrees one near [197,
  // 316], so a push-up sinks by about 29 at the hip.
  const hip = add(ankle, upAt(degrees), 132);
  // `more` comes last, so it can even replace the ankle after the hip was worked out from it. The
  // end of MOUNTAIN.CLIMBER does this: the near ankle goes to [196, 312], while the hip stays
  // where a straight body from [66, 334] has it. Without a hand in `more`, the arms reach straight
  // out to the front.
  return { hip, lean: degrees, hand: { front: 86, up: 0 }, ankle, ...more };
}

/**
 * The hand rises by 70, from -84 to -14, and comes 32 farther to the front, while the rest of the
 * body stands still. A scene that needs scenery spreads the result and adds it, as CABLE.CURL does
 * with its column.
 */
const curl = (held: Gear): Scene => ({
  from: stand({ hand: { front: 8, up: -84 } }),
  to: stand({ hand: { front: 40, up: -14 } }),
  held,
});

/**
 * The hand goes from just above the shoulder to 86 above it and 20 closer to the trunk's line.
 * Both poses name the same side for the elbow, so they agree on how the arm bends.
 */
const press = (held: Gear): Scene => ({
  from: stand({ hand: { front: 24, up: 4 }, elbow: -1 }),
  to: stand({ hand: { front: 4, up: 86 }, elbow: -1 }),
  held,
});

/**
 * The hip is at x 178, the middle of the `seat` below, and 24 above its centre line. Moving one
 * without the other would make the body float or sink. The feet stand on the floor 68 in front of
 * the hip.
 */
const seated: Pose = {
  hip: [178, 262],
  lean: 0,
  hand: { front: 20, up: 10 },
  ankle: [246, FLOOR],
  farAnkle: [252, FLOOR],
};
/**
 * The pad is 14 thick by default, so its top is at 279, or 17 below the seated hip. Its legs stand
 * 16 in from the ends, at x 166 and 190.
 */
const seat = bench([150, 286], [206, 286]);

/**
 * A lean of -90 lays the trunk on its back with the head to the left. Its front then faces
 * upwards, so a hand 86 to the front is above the chest, and a positive `up` moves it to the left,
 * beyond the shoulder. The feet stay on the floor to the right of the bench.
 */
const onBench: Pose = {
  hip: [232, 250],
  lean: -90,
  hand: { front: 86, up: 6 },
  ankle: [300, FLOOR],
  farAnkle: [306, FLOOR],
};
/**
 * Its centre line is 24 below the hip of `onBench`, the same gap as between the seated hip and
 * `seat`.
 */
const flatBench = bench([112, 274], [252, 274]);
/**
 * The hand sinks from 86 to 34 above the shoulder. It also goes from 6 beyond it to 22 towards the
 * hip, so the weight comes down on the lower chest instead of in a vertical line. Grip width can't
 * be seen from the side, which is why the close grip shares these poses.
 */
const benchPress = (held: Gear): Scene => ({
  from: onBench,
  to: { ...onBench, hand: { front: 34, up: -22 } },
  behind: flatBench,
  held,
});

/**
 * The hand's amounts make up for the lean: at -48 degrees, 62 to the front and 60 up add to about
 * 3 left and 86 straight up in the picture. Changing `lean` alone would tilt the stretched arms.
 */
const onIncline: Pose = {
  hip: [214, 276],
  lean: -48,
  hand: { front: 62, up: 60 },
  ankle: [286, FLOOR],
  farAnkle: [292, FLOOR],
};
/**
 * A short level pad under the hip and a sloping one behind the back. The back rises 66 over 68,
 * about 46 degrees from upright, close to the lean of -48 in `onIncline`; the two have to change
 * together.
 */
const inclineBench = gear(bench([190, 298], [232, 298]), bench([128, 222], [196, 288]));

/**
 * The bar is placed 12 behind the shoulder and 6 up along the trunk, not at the hands. It
 * therefore stays on the back when the trunk leans forward, and the scenes that use it only keep
 * the hands near the shoulder to look as if they hold it.
 */
const onBack = barbellAt(({ shoulder, front, up }) => add(add(shoulder, front, -12), up, 6));

/**
 * From standing, the hip goes 50 back and 69 down, and the trunk leans forward to keep the body
 * over its feet. It names no ankles, so `stand` leaves them on the floor. BODYWEIGHT.SQUAT,
 * JUMP.SQUAT and THRUSTER use the same depth.
 */
const squatDown: Partial<Pose> = { hip: [146, 276], lean: 38 };
/**
 * One hand serves both poses. Given as `front` and `up` it leans with the trunk, so the weight
 * keeps its place on the body on the way down; a fixed pair would leave it hanging in the air.
 * Without gear, `held` is left out instead of being set to undefined.
 */
const squat = (hand: Pose['hand'], held?: Gear): Scene => ({
  from: stand({ hand }),
  to: stand({ ...squatDown, hand }),
  ...(held && { held }),
});

/**
 * The hip goes back more than down, 36 against 19 from the start in `hinge`, which sets this apart
 * from a squat. The hand is a fixed place because a lean of 76 would swing an amount told along
 * the trunk far forwards.
 */
const hingeDown: Partial<Pose> = { hip: [158, 226], lean: 76, hand: [238, 288] };
/**
 * The start repeats the end of BARBELL.DEADLIFT: the hands are in front of the thighs at [212,
 * 205]. They sink by 83 and move 26 forward on the way down.
 */
const hinge = (held: Gear): Scene => ({
  from: stand({ hip: [194, 207], hand: [212, 205] }),
  to: stand(hingeDown),
  held,
});

/**
 * The near foot stands in front and the far one behind, with its ankle 15 above FLOOR because only
 * the toes touch. Lunges start from `stand({})`, so the hip sinks by 61 straight down at x 196
 * while the feet part, one to each side. BULGARIAN.SPLIT.SQUAT replaces both ankles, and so keeps
 * its feet in place.
 */
const lungeDown: Pose = {
  hip: [196, 268],
  lean: 4,
  hand: { front: 2, up: -86 },
  ankle: [256, FLOOR],
  farAnkle: [118, 326],
  farToes: 52,
};

/**
 * With the trunk at 58 degrees, 84 to the front and 46 down along it come out almost vertical:
 * about 5 to the right and 96 down in the picture. The arms therefore hang, although the numbers
 * look as if they reached forward.
 */
const bentOver: Pose = stand({ hip: [160, 222], lean: 58, hand: { front: 84, up: -46 } });
/**
 * Only the hand moves. At 26 and -44 it ends about 23 behind the shoulder and 45 below it, so the
 * weight rises by some 50 towards the waist.
 */
const row = (held: Gear): Scene => ({
  from: bentOver,
  to: { ...bentOver, hand: { front: 26, up: -44 } },
  held,
});

/**
 * The hand is a fixed place 4 below the bar's centre at [204, 62], so the grip holds while the
 * body moves under it. The ankle at 362 is lower than FLOOR, so scenes with this pose must set
 * `floor` as well.
 */
const hang: Pose = {
  hip: [196, 236],
  lean: 0,
  hand: [204, 66],
  ankle: [168, 362],
  knee: 1,
  toes: 50,
  elbow: -1,
};

/**
 * The hip rises by 50 and the ankle by 56 while the hand stays on the bar, which makes the arms
 * bend. The floor is lowered to 396, leaving 34 below the hanging ankles. The three grips share
 * this one object, as they look the same from the side.
 */
const pullUp: Scene = {
  from: hang,
  to: { ...hang, hip: [190, 186], ankle: [166, 306] },
  behind: highBar([204, 62]),
  floor: 396,
};

/**
 * On the back with the head to the left, the hip 14 above the top of the mat. The ankles are only
 * 66 from the hip, which bends the knees; scenes with straight legs move them to x 338, 132 away.
 * For a bridge the hip rises to 284 and the lean passes -90 to -118, so that the trunk slopes down
 * to the shoulders on the floor.
 */
const lying: Pose = {
  hip: [206, 334],
  lean: -90,
  hand: { front: 14, up: 22 },
  ankle: [272, 340],
  farAnkle: [276, 340],
};

/**
 * The hip comes out near [203, 309]. The hand is fixed on the floor ahead of the shoulder instead
 * of below it, so the forearm can lie down. PLANK lowers this hip by 2 for its end, just enough
 * movement for a held position.
 */
const forearmPlank: Pose = { ...straight([74, 336], 78, {}), hand: [318, 344], elbow: -1, toes: 60 };

/**
 * The trunk is almost level, with the head to the right. Hand and ankle are fixed places, so a
 * scene can shift the hip without lifting them, as CAT.COW does by 6. Scenes that raise one leg
 * also give `farAnkle` this ankle's place, which keeps the other leg on the floor.
 */
const handsAndKnees: Pose = { hip: [150, 274], lean: 92, hand: [238, 346], ankle: [92, 342], toes: 80 };

/**
 * The back pad leans slightly backwards, its top 10 to the left of its foot, and ends 12 above the
 * centre line of the seat.
 */
const backedSeat = gear(seat, bench([142, 200], [152, 274]));
/**
 * The hands take the same way as in `press`, since they are told from the trunk and not from the
 * floor. Hip and feet stay where `seated` has them, so the body keeps its place on the pad.
 */
const seatedPress = (held: Gear): Scene => ({
  from: { ...seated, hand: { front: 24, up: 4 } },
  to: { ...seated, hand: { front: 4, up: 86 } },
  behind: backedSeat,
  held,
});

/**
 * It starts in the same pose as BARBELL.DEADLIFT, with the hands at a fixed place 29 above FLOOR,
 * so that a plate of radius 24 comes close to the floor without passing through it. `hand` sets
 * where the lift ends: 24 and 4 is at the shoulder, 4 and 86 is overhead.
 */
const pullFromFloor = (hand: Pose['hand'], held: Gear): Scene => ({
  from: stand({ hip: [152, 252], lean: 58, hand: [226, 312] }),
  to: stand({ hand }),
  held,
});

/**
 * Face down with the head to the right, the opposite of `lying`. The ankle is 132 behind the hip,
 * which makes the legs straight. The heights suit the bench of LYING.LEG.CURL, whose centre line
 * is 16 below the hip; scenes on the mat have to replace both hip and ankle.
 */
const prone: Pose = { hip: [206, 264], lean: 90, hand: { front: 30, up: 30 }, ankle: [74, 262], toes: 80 };
/**
 * The hands are held close to the head and lean with the trunk. CABLE.CRUNCH can therefore change
 * only `lean`, from 16 to 84, and the hands come down with the shoulders while the cable gets
 * longer.
 */
const kneeling: Pose = { hip: [150, 272], lean: 0, hand: { front: 24, up: 26 }, ankle: [92, 342], toes: 80 };
/**
 * HIGH.KNEES gives both ankles itself and swaps them between its poses: one on the floor, the
 * other 79 higher and 36 to the front. The hip doesn't move.
 */
const inPlace: Pose = { hip: [196, 205], lean: 4, hand: { front: 40, up: -34 }, ankle: [196, FLOOR] };

/**
 * Arms and legs swing against each other: the near leg is behind, so the near hand is in front.
 * The ankles are 32 to either side of the hip. The rear one is 7 above FLOOR with the toes
 * pointing down, the front one lands with its toes slightly raised.
 */
const stride: Pose = {
  hip: [196, 209],
  lean: 3,
  hand: { front: 30, up: -78 },
  farHand: { front: -26, up: -80 },
  ankle: [164, 334],
  toes: 30,
  farAnkle: [228, FLOOR],
  farToes: -6,
};
/**
 * Each near value trades places with its far one, while hip and lean stay. Going from `stride` to
 * this and back gives a full step with each leg, so a change to one pose has to be repeated here
 * with near and far exchanged.
 */
const otherStride: Pose = {
  ...stride,
  hand: { front: -26, up: -80 },
  farHand: { front: 30, up: -78 },
  ankle: [228, FLOOR],
  toes: -6,
  farAnkle: [164, 334],
  farToes: 30,
};

/**
 * The lean matches the board of HACK.SQUAT, which runs 62 across over a height of 220, about 16
 * degrees from upright. The ankle stays at one place in front of the board, so the knees bend when
 * the scene lowers the hip by 64.
 */
const inHack: Pose = { hip: [176, 206], lean: -16, hand: { front: 22, up: -8 }, ankle: [226, FLOOR] };
/**
 * The near hand rests on the floor. The far one is told as 86 behind the trunk, and as the trunk
 * leans 74 degrees to the right, behind it is nearly straight up. The scene starts with the hip 10
 * lower, at about 310, and lifts it into this line.
 */
const sidePlank: Pose = {
  ...straight([74, 336], 74, {}),
  hand: [258, 346],
  farHand: { front: -86, up: 0 },
  toes: 60,
};
/**
 * The hip is 4 below the water's surface at 200, so the body floats level in it. SWIMMING gives
 * the hands in both of its poses, one arm reaching ahead while the other pulls, and exchanges
 * them. The ankles stay 12 apart in height.
 */
const swimming: Pose = {
  hip: [176, 204],
  lean: 90,
  hand: [0, 0],
  ankle: [44, 212],
  farAnkle: [46, 200],
  toes: 80,
};

/**
 * Fitted to the frame in `bicycle`: the hip is 16 above the saddle and the hand 6 above the end of
 * the handlebar tube. Moving the frame means moving this pose too.
 */
const onBike: Pose = { hip: [172, 222], lean: 36, hand: [282, 206], ankle: [236, 290] };
/**
 * The feet are on opposite sides of the crank at [221, 308]: one 15 right and 18 above it, the
 * other 15 left and 18 below. Exchanging them between the poses looks like half a turn of the
 * pedals. Hip and hand are the same in both, so only the legs move.
 */
const cycling = (behind: Gear): Scene => ({
  from: { ...onBike, ankle: [236, 290], farAnkle: [206, 326] },
  to: { ...onBike, ankle: [206, 326], farAnkle: [236, 290] },
  behind,
});

/**
 * A code is looked for here only when it has no front scene, and after it was exchanged for its
 * lookalike, so a code in both tables is drawn as the lookalike. A code found nowhere gets no
 * drawing instead of an error. Entries may share pose objects, so a variant has to spread them
 * into a new one, never change them. `isKnownByStart` marks movements that end in a common upright
 * pose, such as THRUSTER, whose end looks like a press.
 */
export const scenes: Record<string, Scene> = {
  'BARBELL.BENCH.PRESS': benchPress(barbell),
  'DUMBBELL.BENCH.PRESS': benchPress(dumbbell),
  'CLOSE.GRIP.BENCH.PRESS': benchPress(barbell),
  'INCLINE.DUMBBELL.BENCH.PRESS': {
    from: onIncline,
    to: { ...onIncline, hand: { front: 32, up: 0 } },
    behind: inclineBench,
    held: dumbbell,
  },
  'INCLINE.BARBELL.BENCH.PRESS': {
    from: onIncline,
    to: { ...onIncline, hand: { front: 32, up: 0 } },
    behind: inclineBench,
    held: barbell,
  },
  'PUSH-UP': {
    from: straight([66, 334], 69, { hand: [274, 344], toes: 50 }),
    to: straight([66, 334], 82, { hand: [274, 344], toes: 50 }),
  },
  'CHEST.DIP': {
    from: { hip: [186, 224], lean: 12, hand: [214, 220], ankle: [150, 318], toes: 50 },
    to: { hip: [178, 262], lean: 26, hand: [214, 220], ankle: [132, 340], toes: 50 },
    behind: bench([140, 226], [290, 226], 8),
  },
  'BARBELL.OVERHEAD.PRESS': press(barbell),
  'DUMBBELL.SHOULDER.PRESS': press(dumbbell),
  'FRONT.RAISE': {
    from: stand({ hand: { front: 8, up: -84 } }),
    to: stand({ hand: { front: 86, up: 6 } }),
    held: dumbbell,
  },
  'PULL-UP': pullUp,
  'CHIN-UP': pullUp,
  'NEUTRAL.GRIP.PULL-UP': pullUp,
  'LAT.PULLDOWN': {
    from: { ...seated, hand: { front: 20, up: 82 } },
    to: { ...seated, lean: -10, hand: { front: 28, up: -6 } },
    behind: gear(column(318), seat),
    held: cable([212, 48]),
  },
  'SEATED.CABLE.ROW': {
    from: {
      hip: [132, 288],
      lean: 10,
      hand: { front: 82, up: -26 },
      ankle: [254, 300],
      toes: -70,
      elbow: -1,
    },
    to: { hip: [132, 288], lean: -4, hand: { front: 26, up: -54 }, ankle: [254, 300], toes: -70, elbow: -1 },
    behind: gear(column(344), bench([100, 312], [160, 312])),
    held: cable([336, 246]),
  },
  'BARBELL.ROW': row(barbell),
  'DUMBBELL.ROW': {
    from: { ...bentOver, lean: 74, farHand: [262, 262], hand: { front: 84, up: -6 } },
    to: { ...bentOver, lean: 74, farHand: [262, 262], hand: { front: 20, up: -46 } },
    behind: bench([222, 274], [330, 274]),
    held: dumbbellAcross,
  },
  'BACK.EXTENSION': {
    from: { hip: [204, 218], lean: 132, hand: { front: 16, up: -18 }, ankle: [104, 306], toes: 30, elbow: 1 },
    to: { hip: [204, 218], lean: 50, hand: { front: 16, up: -18 }, ankle: [104, 306], toes: 30, elbow: 1 },
    behind: gear(
      bench([168, 262], [214, 244]),
      roller(() => [96, 288]),
    ),
  },
  'FARMERS.CARRY': {
    from: stand({ ankle: [228, FLOOR], farAnkle: [164, 334], farToes: 30 }),
    to: stand({ ankle: [164, 334], farAnkle: [228, FLOOR], toes: 30 }),
    held: dumbbellAcross,
  },
  'DUMBBELL.CURL': curl(dumbbell),
  'BARBELL.CURL': curl(barbell),
  'HAMMER.CURL': curl(dumbbellAcross),
  'TRICEPS.PUSHDOWN': {
    from: stand({ lean: 8, hand: { front: 44, up: -26 } }),
    to: stand({ lean: 8, hand: { front: 26, up: -82 } }),
    behind: column(300),
    held: cable([288, 64]),
  },
  'OVERHEAD.TRICEPS.EXTENSION': {
    from: stand({ hand: { front: 2, up: 86 }, elbow: -1 }),
    to: stand({ hand: { front: -34, up: 22 }, elbow: -1 }),
    held: dumbbellAcross,
  },
  'SKULL.CRUSHER': {
    from: onBench,
    to: { ...onBench, hand: { front: 40, up: 44 } },
    behind: flatBench,
    held: barbell,
  },
  'BARBELL.SQUAT': squat({ front: 10, up: 2 }, onBack),
  'FRONT.SQUAT': squat(
    { front: 8, up: 13 },
    barbellAt(({ shoulder, front, up }) => add(add(shoulder, front, 17), up, 1)),
  ),
  'GOBLET.SQUAT': squat({ front: 28, up: -10 }, kettlebell),
  'BODYWEIGHT.SQUAT': {
    from: stand({ hand: { front: 8, up: -84 } }),
    to: stand({ ...squatDown, hand: { front: 62, up: 50 } }),
  },
  'LEG.PRESS': {
    from: { hip: [148, 300], lean: -42, hand: { front: 22, up: -78 }, ankle: [262, 232], toes: -30 },
    to: { hip: [148, 300], lean: -42, hand: { front: 22, up: -78 }, ankle: [222, 256], toes: -30 },
    behind: gear(bench([70, 250], [128, 312]), bench([126, 320], [172, 320])),
    // The footplate is built anew for each body it is drawn around, so it travels with the foot.
    // With the ankle at [222, 256] it runs from [226, 222] to [262, 278]. `bench` gives a piece of
    // gear and not a string, hence the second call with `body`.
    held: (body) => bench(add(body.leg.end, [4, -34]), add(body.leg.end, [40, 22]))(body),
  },
  'DUMBBELL.LUNGE': { from: stand({}), to: lungeDown, held: dumbbellAcross },
  'BULGARIAN.SPLIT.SQUAT': {
    from: { ...lungeDown, hip: [206, 222], ankle: [236, FLOOR], farAnkle: [104, 280], farToes: 70 },
    to: { ...lungeDown, hip: [186, 268], lean: 14, ankle: [236, FLOOR], farAnkle: [104, 280], farToes: 70 },
    behind: bench([50, 298], [126, 298]),
    held: dumbbellAcross,
  },
  'BARBELL.DEADLIFT': {
    from: stand({ hip: [152, 252], lean: 58, hand: [226, 312] }),
    to: stand({ hip: [194, 207], hand: [212, 205] }),
    held: barbell,
    isKnownByStart: true,
  },
  'ROMANIAN.DEADLIFT': hinge(barbell),
  'DUMBBELL.ROMANIAN.DEADLIFT': hinge(dumbbell),
  'KETTLEBELL.SWING': {
    from: stand({ hip: [156, 232], lean: 66, hand: [176, 262] }),
    to: stand({ hand: { front: 84, up: -8 } }),
    held: kettlebell,
  },
  'BARBELL.HIP.THRUST': {
    from: { hip: [196, 308], lean: -50, hand: { front: 30, up: -74 }, ankle: [274, FLOOR] },
    to: { hip: [206, 256], lean: -84, hand: { front: 26, up: -78 }, ankle: [274, FLOOR] },
    behind: bench([74, 276], [136, 276]),
    held: barbellAt(({ hip, front }) => add(hip, front, 22)),
  },
  'GLUTE.BRIDGE': {
    from: { ...lying, hand: { front: -8, up: -80 } },
    to: { ...lying, hip: [212, 284], lean: -118, hand: [226, 344] },
    behind: mat,
  },
  'LEG.EXTENSION': {
    from: { ...seated, lean: -8, hand: { front: 8, up: -80 }, ankle: [236, 322] },
    to: { ...seated, lean: -8, hand: { front: 8, up: -80 }, ankle: [308, 250], toes: -50 },
    behind: gear(seat, bench([142, 200], [152, 274])),
    held: roller(({ leg }) => add(leg.end, [6, -12])),
  },
  'SEATED.LEG.CURL': {
    from: { ...seated, lean: -8, hand: { front: 8, up: -80 }, ankle: [304, 262], toes: -50 },
    to: { ...seated, lean: -8, hand: { front: 8, up: -80 }, ankle: [214, 318], toes: 20 },
    behind: gear(seat, bench([142, 200], [152, 274])),
    held: roller(({ leg }) => add(leg.end, [-6, 10])),
  },
  'STANDING.CALF.RAISE': {
    from: stand({
      hip: [196, 197],
      hand: { front: 40, up: -30 },
      ankle: [194, 331],
      farAnkle: [200, 331],
      toes: -14,
    }),
    to: stand({
      hip: [196, 181],
      hand: { front: 40, up: -30 },
      ankle: [196, 315],
      farAnkle: [202, 315],
      toes: 40,
    }),
    behind: box(204, 340, 80),
  },
  PLANK: {
    from: forearmPlank,
    to: { ...forearmPlank, hip: [forearmPlank.hip[0], forearmPlank.hip[1] + 2] },
    behind: mat,
  },
  CRUNCH: {
    from: lying,
    to: { ...lying, lean: -58, nod: 14 },
    behind: mat,
  },
  'LYING.LEG.RAISE': {
    from: { ...lying, hand: { front: -8, up: -80 }, ankle: [338, 340], farAnkle: [338, 340] },
    to: { ...lying, hand: { front: -8, up: -80 }, ankle: [222, 204], farAnkle: [222, 204] },
    behind: mat,
  },
  'HANGING.LEG.RAISE': {
    from: { ...hang, ankle: [192, 370] },
    to: { ...hang, ankle: [326, 222], toes: 20 },
    behind: highBar([204, 62]),
    floor: 396,
  },
  'AB.WHEEL.ROLLOUT': {
    from: { ...handsAndKnees, hip: [140, 262], lean: 70, hand: [236, 330] },
    to: { ...handsAndKnees, hip: [170, 292], lean: 86, hand: [330, 330] },
    behind: mat,
    held: wheel,
  },
  'RUSSIAN.TWIST': {
    from: { hip: [176, 328], lean: -34, hand: { front: 52, up: -30 }, ankle: [262, 322], elbow: -1 },
    to: { hip: [176, 328], lean: -34, hand: { front: 20, up: -64 }, ankle: [262, 322], elbow: -1 },
    behind: mat,
    held: kettlebell,
  },
  'MOUNTAIN.CLIMBER': {
    from: straight([66, 334], 69, { hand: [274, 344], toes: 50, farAnkle: [196, 312], farToes: 40 }),
    to: straight([66, 334], 69, {
      hand: [274, 344],
      toes: 40,
      ankle: [196, 312],
      farAnkle: [66, 334],
      farToes: 50,
    }),
  },
  'BOX.JUMP': {
    from: stand({
      hip: [96, 262],
      lean: 44,
      hand: { front: -40, up: -60 },
      ankle: [128, FLOOR],
      farAnkle: [134, FLOOR],
    }),
    to: stand({
      hip: [236, 176],
      lean: 36,
      hand: { front: 66, up: 20 },
      ankle: [270, 254],
      farAnkle: [276, 254],
    }),
    behind: box(232, 262, 110),
  },
  'JUMP.SQUAT': {
    from: stand({ ...squatDown, hand: { front: -30, up: -66 } }),
    to: stand({
      hip: [196, 170],
      hand: { front: 10, up: 86 },
      ankle: [194, 304],
      farAnkle: [202, 304],
      toes: 46,
    }),
  },
  RUNNING: {
    from: {
      hip: [190, 204],
      lean: 10,
      hand: { front: 34, up: -34 },
      farHand: { front: -34, up: -52 },
      ankle: [128, 262],
      farAnkle: [230, FLOOR],
      toes: 30,
      farToes: 0,
    },
    to: {
      hip: [190, 204],
      lean: 10,
      hand: { front: -34, up: -52 },
      farHand: { front: 34, up: -34 },
      ankle: [230, FLOOR],
      farAnkle: [128, 262],
      toes: 0,
      farToes: 30,
    },
  },
  'BAND.ROW': {
    from: stand({
      hip: [150, 207],
      ankle: [146, FLOOR],
      farAnkle: [156, FLOOR],
      hand: { front: 84, up: -30 },
    }),
    to: stand({ hip: [150, 207], ankle: [146, FLOOR], farAnkle: [156, FLOOR], hand: { front: 22, up: -52 } }),
    behind: column(344),
    held: band([338, 170]),
  },
  'STANDING.HAMSTRING.STRETCH': {
    from: stand({
      hip: [168, 212],
      lean: 24,
      hand: { front: 50, up: -60 },
      ankle: [246, 336],
      toes: -40,
      farAnkle: [160, FLOOR],
      farToes: 0,
    }),
    to: stand({
      hip: [160, 214],
      lean: 66,
      hand: { front: 66, up: -46 },
      ankle: [246, 336],
      toes: -40,
      farAnkle: [160, FLOOR],
      farToes: 0,
    }),
  },
  'HIP.FLEXOR.STRETCH': {
    from: {
      hip: [178, 264],
      lean: 0,
      hand: [224, 264],
      ankle: [246, FLOOR],
      farAnkle: [98, 342],
      farToes: 70,
      elbow: -1,
    },
    to: {
      hip: [196, 268],
      lean: -4,
      hand: [238, 268],
      ankle: [246, FLOOR],
      farAnkle: [98, 342],
      farToes: 70,
      elbow: -1,
    },
    behind: mat,
  },
  'DOWNWARD.DOG': {
    from: { hip: [196, 202], lean: 136, hand: [318, 344], ankle: [104, 334], elbow: -1, nod: 20 },
    to: { hip: [192, 196], lean: 140, hand: [318, 344], ankle: [104, 338], elbow: -1, nod: 20 },
    behind: mat,
  },
  'CHILDS.POSE': {
    from: { hip: [132, 306], lean: 98, hand: [302, 346], ankle: [104, 342], toes: 80, nod: 10 },
    to: { hip: [128, 310], lean: 100, hand: [306, 346], ankle: [100, 342], toes: 80, nod: 10 },
    behind: mat,
  },
  COBRA: {
    from: { hip: [186, 336], lean: 80, hand: [276, 346], ankle: [56, 342], toes: 80 },
    to: { hip: [186, 336], lean: 46, hand: [268, 346], ankle: [56, 342], toes: 80, nod: -14 },
    behind: mat,
  },
  'CAT.COW': {
    from: { ...handsAndKnees, nod: -24 },
    to: { ...handsAndKnees, hip: [150, 268], nod: 38 },
    behind: mat,
  },
  'PUSH.PRESS': {
    from: stand({ hip: [188, 220], lean: 5, hand: { front: 24, up: 4 } }),
    to: stand({ hand: { front: 4, up: 86 } }),
    held: barbell,
  },
  THRUSTER: {
    from: stand({ ...squatDown, hand: { front: 24, up: 4 } }),
    to: stand({ hand: { front: 4, up: 86 } }),
    held: barbell,
    isKnownByStart: true,
  },
  'KETTLEBELL.PRESS': press(kettlebell),
  'EZ.BAR.CURL': curl(barbell),
  'REVERSE.CURL': curl(barbell),
  'BODYWEIGHT.LUNGE': { from: stand({}), to: lungeDown },
  'REVERSE.LUNGE': { from: stand({}), to: lungeDown, held: dumbbellAcross },
  'STEP.UP': {
    from: stand({ hip: [176, 214], lean: 12, ankle: [246, 276], farAnkle: [164, FLOOR] }),
    to: stand({ hip: [246, 144], ankle: [246, 276], farAnkle: [250, 276] }),
    behind: box(224, 287, 90),
    held: dumbbellAcross,
  },
  'GOOD.MORNING': {
    from: stand({ hand: { front: 10, up: 2 } }),
    to: stand({ hip: [158, 224], lean: 74, hand: { front: 10, up: 2 } }),
    held: onBack,
  },
  'TRICEPS.KICKBACK': {
    from: { ...bentOver, hand: { front: 44, up: -40 } },
    to: { ...bentOver, hand: { front: -8, up: -84 } },
    held: dumbbell,
  },
  'WALL.SIT': {
    from: {
      hip: [148, 274],
      lean: 0,
      hand: { front: 34, up: -66 },
      ankle: [216, FLOOR],
      farAnkle: [222, FLOOR],
    },
    to: {
      hip: [148, 276],
      lean: 0,
      hand: { front: 34, up: -66 },
      ankle: [216, FLOOR],
      farAnkle: [222, FLOOR],
    },
    behind: column(122),
  },
  'BIRD.DOG': {
    from: { ...handsAndKnees, farAnkle: [92, 342] },
    to: {
      ...handsAndKnees,
      farHand: [324, 252],
      ankle: [20, 262],
      farAnkle: [92, 342],
      farToes: 80,
      toes: 20,
    },
    behind: mat,
  },
  'FACE.PULL': {
    from: stand({
      hip: [160, 207],
      ankle: [156, FLOOR],
      farAnkle: [168, FLOOR],
      hand: { front: 84, up: 12 },
    }),
    to: stand({ hip: [160, 207], ankle: [156, FLOOR], farAnkle: [168, FLOOR], hand: { front: 30, up: 20 } }),
    behind: column(344),
    held: cable([334, 92]),
  },
  'MACHINE.CHEST.PRESS': {
    from: { ...seated, hand: { front: 32, up: -24 } },
    to: { ...seated, hand: { front: 86, up: -14 } },
    behind: backedSeat,
    held: dumbbellAcross,
  },
  'MACHINE.SHOULDER.PRESS': seatedPress(dumbbellAcross),
  'SEATED.BARBELL.SHOULDER.PRESS': seatedPress(barbell),
  'LYING.LEG.CURL': {
    from: { ...prone, ankle: [74, 262] },
    to: { ...prone, ankle: [118, 200], toes: 20 },
    behind: bench([118, 280], [300, 280]),
    held: roller(({ leg }) => add(leg.end, [2, -12])),
  },
  WALKING: { from: stride, to: otherStride },
  'SIT.UP': {
    from: lying,
    to: { ...lying, lean: -8, hand: { front: 70, up: -20 } },
    behind: mat,
  },
  'PREACHER.CURL': {
    from: { ...seated, lean: 14, hand: { front: 66, up: -50 } },
    to: { ...seated, lean: 14, hand: { front: 52, up: 8 } },
    behind: gear(seat, bench([206, 236], [262, 262])),
    held: barbell,
  },
  CYCLING: cycling(gear(box(130, 348, 190), bicycle([300, 306]))),
  'OUTDOOR.CYCLING': cycling(bicycle([112, 306], [312, 306])),
  'SEATED.CALF.RAISE': {
    from: { ...seated, hand: { front: 50, up: -60 }, toes: -8 },
    to: { ...seated, hand: { front: 50, up: -66 }, ankle: [244, 326], farAnkle: [250, 326], toes: 34 },
    behind: seat,
    held: dumbbellAcross,
  },
  'CABLE.CRUNCH': {
    from: { ...kneeling, lean: 16 },
    to: { ...kneeling, lean: 84 },
    behind: gear(mat, column(344)),
    held: cable([334, 60]),
  },
  ROWING: {
    from: {
      hip: [186, 300],
      lean: 20,
      hand: { front: 82, up: -26 },
      ankle: [266, 306],
      toes: -40,
      elbow: -1,
    },
    to: { hip: [140, 300], lean: -20, hand: { front: 24, up: -44 }, ankle: [266, 306], toes: -40, elbow: -1 },
    behind: gear(bench([96, 326], [330, 326], 8), column(344)),
    held: cable([336, 262]),
  },
  'BICYCLE.CRUNCH': {
    from: { ...lying, lean: -60, ankle: [262, 292], farAnkle: [332, 318] },
    to: { ...lying, lean: -60, ankle: [332, 318], farAnkle: [262, 292] },
    behind: mat,
  },
  'POWER.CLEAN': pullFromFloor({ front: 24, up: 4 }, barbell),
  'CLEAN.AND.PRESS': pullFromFloor({ front: 4, up: 86 }, barbell),
  'DUMBBELL.CLEAN.AND.PRESS': pullFromFloor({ front: 4, up: 86 }, dumbbell),
  'KETTLEBELL.CLEAN': pullFromFloor({ front: 24, up: 4 }, kettlebell),
  'STAIR.CLIMBER': {
    from: stand({ hip: [176, 200], lean: 8, hand: [262, 176], ankle: [222, 290], farAnkle: [172, 330] }),
    to: stand({ hip: [196, 172], lean: 8, hand: [262, 176], ankle: [222, 290], farAnkle: [212, 290] }),
    behind: gear(box(150, FLOOR, 60), box(204, 301, 60), box(258, 261, 60)),
  },
  'BENCH.DIP': {
    from: { hip: [190, 262], lean: 0, hand: [162, 268], ankle: [286, FLOOR], elbow: -1 },
    to: { hip: [196, 306], lean: 0, hand: [162, 268], ankle: [286, FLOOR], elbow: -1 },
    behind: bench([84, 282], [172, 282]),
  },
  'STRAIGHT.ARM.PULLDOWN': {
    from: stand({ hip: [168, 210], lean: 24, hand: { front: 74, up: 40 } }),
    to: stand({ hip: [168, 210], lean: 24, hand: { front: 30, up: -80 } }),
    behind: column(344),
    held: cable([334, 60]),
  },
  'UPRIGHT.ROW': {
    from: stand({ hand: { front: 10, up: -84 } }),
    to: stand({ hand: { front: 26, up: -14 }, elbow: -1 }),
    held: barbell,
  },
  'DUMBBELL.PULLOVER': {
    from: onBench,
    to: { ...onBench, hand: { front: 24, up: 82 } },
    behind: flatBench,
    held: dumbbellAcross,
  },
  'V.UP': {
    from: { ...lying, hand: { front: 10, up: 84 }, ankle: [338, 340], farAnkle: [338, 340] },
    to: { ...lying, lean: -40, hand: { front: 78, up: 30 }, ankle: [306, 244], farAnkle: [306, 244] },
    behind: mat,
  },
  'SUMO.SQUAT': squat({ front: 14, up: -80 }, kettlebell),
  'OVERHEAD.SQUAT': squat({ front: -30, up: 80 }, barbell),
  'ZERCHER.SQUAT': squat({ front: 32, up: -32 }, barbell),
  'CHAIR.SQUAT': {
    from: stand({ hand: { front: 8, up: -84 } }),
    to: stand({ hip: [146, 268], lean: 30, hand: { front: 66, up: 40 } }),
    behind: bench([96, 292], [158, 292]),
  },
  'DUMBBELL.FLOOR.PRESS': {
    from: { ...lying, hand: { front: 86, up: 4 } },
    to: { ...lying, hand: { front: 36, up: -18 } },
    behind: mat,
    held: dumbbell,
  },
  'HANGING.KNEE.RAISE': {
    from: { ...hang, ankle: [192, 370] },
    to: { ...hang, ankle: [262, 286], toes: 20 },
    behind: highBar([204, 62]),
    floor: 396,
  },
  'HIGH.KNEES': {
    from: { ...inPlace, ankle: [232, 262], farAnkle: [196, FLOOR], toes: 20, farToes: 0 },
    to: { ...inPlace, ankle: [196, FLOOR], farAnkle: [232, 262], toes: 0, farToes: 20 },
  },
  SUPERMAN: {
    from: { ...prone, hip: [176, 336], lean: 90, hand: { front: 0, up: 86 }, ankle: [46, 342] },
    to: { ...prone, hip: [176, 336], lean: 74, hand: { front: 0, up: 86 }, ankle: [50, 306] },
    behind: mat,
  },
  'DONKEY.KICK': {
    from: { ...handsAndKnees, farAnkle: [92, 342] },
    to: { ...handsAndKnees, ankle: [74, 216], farAnkle: [92, 342], farToes: 80, toes: -10 },
    behind: mat,
  },
  'JUMPING.LUNGE': {
    from: lungeDown,
    to: { ...lungeDown, hip: [196, 176], ankle: [236, 296], farAnkle: [152, 296], toes: 40 },
  },
  'HACK.SQUAT': {
    from: { ...inHack, hip: [176, 206] },
    to: { ...inHack, hip: [152, 270] },
    behind: bench([106, 96], [168, 316], 8),
  },
  'INCLINE.DUMBBELL.CURL': {
    from: { ...onIncline, hand: [156, 306], elbow: 1 },
    to: { ...onIncline, hand: [196, 204], elbow: -1 },
    behind: inclineBench,
    held: dumbbell,
  },
  'SIDE.PLANK': {
    from: { ...sidePlank, hip: [sidePlank.hip[0], sidePlank.hip[1] + 10] },
    to: sidePlank,
    behind: mat,
  },
  BURPEE: {
    from: { hip: [140, 292], lean: 66, hand: [238, 346], ankle: [150, FLOOR], farAnkle: [156, FLOOR] },
    to: stand({
      hip: [196, 176],
      hand: { front: 10, up: 86 },
      ankle: [194, 310],
      farAnkle: [202, 310],
      toes: 46,
    }),
    isKnownByStart: true,
  },
  'FLUTTER.KICK': {
    from: { ...lying, hand: { front: -8, up: -80 }, ankle: [336, 334], farAnkle: [334, 292] },
    to: { ...lying, hand: { front: -8, up: -80 }, ankle: [334, 292], farAnkle: [336, 334] },
    behind: mat,
  },
  'REVERSE.CRUNCH': {
    from: { ...lying, hand: { front: -8, up: -80 }, ankle: [276, 268], farAnkle: [280, 268] },
    to: { ...lying, hip: [202, 316], lean: -100, hand: [250, 344], ankle: [204, 214], farAnkle: [208, 214] },
    behind: mat,
  },
  'HOLLOW.HOLD': {
    from: { ...lying, lean: -76, hand: { front: 12, up: 84 }, ankle: [334, 308], farAnkle: [334, 308] },
    to: { ...lying, lean: -74, hand: { front: 12, up: 84 }, ankle: [334, 302], farAnkle: [334, 302] },
    behind: mat,
  },
  'SINGLE.LEG.GLUTE.BRIDGE': {
    from: { ...lying, hand: { front: -8, up: -80 }, farAnkle: [322, 262] },
    to: { ...lying, hip: [212, 284], lean: -118, hand: [226, 344], farAnkle: [330, 216] },
    behind: mat,
  },
  SWIMMING: {
    from: { ...swimming, hand: { front: -4, up: 86 }, farHand: { front: 40, up: -70 } },
    to: { ...swimming, hand: { front: 40, up: -70 }, farHand: { front: -4, up: 86 } },
    behind: water,
  },
  'DEAD.BUG': {
    from: { ...lying, hand: { front: 86, up: 6 }, ankle: [272, 262], farAnkle: [272, 262] },
    to: {
      ...lying,
      hand: { front: 30, up: 80 },
      farHand: { front: 86, up: 6 },
      ankle: [336, 326],
      farAnkle: [272, 262],
    },
    behind: mat,
  },
  'BARBELL.LUNGE': {
    from: stand({ hand: { front: 10, up: 2 } }),
    to: { ...lungeDown, hand: { front: 10, up: 2 } },
    held: onBack,
  },
  'DUMBBELL.SQUAT': squat({ front: 2, up: -86 }, dumbbellAcross),
  'PIKE.PUSH-UP': {
    from: { hip: [196, 202], lean: 136, hand: [306, 344], ankle: [124, 334], elbow: -1 },
    to: { hip: [212, 214], lean: 152, hand: [306, 344], ankle: [124, 334], elbow: -1 },
  },
  'WALL.WALK': {
    from: { hip: [150, 262], lean: 112, hand: [258, 344], ankle: [56, 176], toes: 60, elbow: -1 },
    to: { hip: [126, 186], lean: 158, hand: [200, 344], ankle: [74, 66], toes: 60, elbow: -1 },
    behind: column(40),
  },
  'TABLE.ROW': {
    from: { hip: [206, 296], lean: -70, hand: [136, 180], ankle: [334, 336], toes: -60, elbow: 1 },
    to: { hip: [210, 262], lean: -58, hand: [136, 180], ankle: [334, 336], toes: -60, elbow: 1 },
    behind: bench([60, 176], [206, 176], 10),
  },
  'DOORWAY.ROW': {
    from: stand({ hip: [166, 218], lean: -22, hand: [228, 150], ankle: [212, FLOOR], elbow: -1 }),
    to: stand({ hip: [194, 210], lean: 2, hand: [228, 150], ankle: [212, FLOOR], elbow: -1 }),
    behind: column(232),
  },
  'FLOOR.DIP': {
    from: { hip: [190, 292], lean: -18, hand: [124, 344], ankle: [288, FLOOR], elbow: -1 },
    to: { hip: [184, 322], lean: -26, hand: [124, 344], ankle: [288, FLOOR], elbow: -1 },
  },
  'REVERSE.SNOW.ANGEL': {
    from: { ...prone, hip: [176, 336], lean: 80, hand: { front: -8, up: -84 }, ankle: [46, 342] },
    to: { ...prone, hip: [176, 336], lean: 80, hand: { front: 0, up: 86 }, ankle: [46, 342] },
    behind: mat,
  },
  'RENEGADE.ROW': {
    from: straight([66, 334], 69, { hand: [274, 336], farHand: [274, 336], toes: 50 }),
    to: straight([66, 334], 69, { hand: { front: 28, up: -34 }, farHand: [274, 336], toes: 50 }),
    held: dumbbellAcross,
  },
  'SINGLE.LEG.ROMANIAN.DEADLIFT': {
    from: stand({ hand: { front: 8, up: -84 } }),
    to: stand({ hip: [196, 212], lean: 82, hand: [272, 290], farAnkle: [70, 206], farToes: 60 }),
    held: dumbbell,
  },
  'WALL.PUSH-UP': {
    from: stand({ hip: [176, 214], lean: 12, hand: [276, 130], ankle: [150, FLOOR], farAnkle: [156, FLOOR] }),
    to: stand({ hip: [190, 218], lean: 20, hand: [276, 130], ankle: [150, FLOOR], farAnkle: [156, FLOOR] }),
    behind: column(284),
  },
  'DUMBBELL.SHRUG': {
    from: stand({ hand: { front: 4, up: -86 } }),
    to: stand({ hip: [196, 205], hand: { front: 4, up: -74 } }),
    held: dumbbellAcross,
  },
  'SHOULDER.CROSS.BODY.STRETCH': {
    from: stand({ hand: { front: 40, up: -30 } }),
    to: stand({ hand: { front: 34, up: -6 }, farHand: { front: 40, up: -2 } }),
  },
  'OVERHEAD.TRICEPS.STRETCH': {
    from: stand({ hand: { front: 4, up: 60 }, elbow: -1 }),
    to: stand({ hand: { front: -18, up: 20 }, elbow: -1 }),
  },
  'CABLE.CURL': { ...curl(cable([318, 330])), behind: column(326) },
};

/** Seen from the side, these look like others. */
export const lookalikes: Record<string, string> = {
  'SMITH.MACHINE.BENCH.PRESS': 'BARBELL.BENCH.PRESS',
  'BARBELL.WIDE.BENCH.PRESS': 'BARBELL.BENCH.PRESS',
  'DIAMOND.PUSH-UP': 'PUSH-UP',
  'WIDE.PUSH-UP': 'PUSH-UP',
  'WEIGHTED.DIP': 'CHEST.DIP',
  'ASSISTED.DIP': 'CHEST.DIP',
  'SMITH.MACHINE.SHOULDER.PRESS': 'SEATED.BARBELL.SHOULDER.PRESS',
  'PLATE.FRONT.RAISE': 'FRONT.RAISE',
  'WEIGHTED.PULL-UP': 'PULL-UP',
  'ASSISTED.PULL-UP': 'PULL-UP',
  'CLOSE.GRIP.LAT.PULLDOWN': 'LAT.PULLDOWN',
  'SINGLE.ARM.LAT.PULLDOWN': 'LAT.PULLDOWN',
  'T.BAR.ROW': 'BARBELL.ROW',
  'PENDLAY.ROW': 'BARBELL.ROW',
  'SMITH.MACHINE.ROW': 'BARBELL.ROW',
  'SINGLE.ARM.CABLE.ROW': 'SEATED.CABLE.ROW',
  'ROPE.PUSHDOWN': 'TRICEPS.PUSHDOWN',
  'CABLE.HAMMER.CURL': 'CABLE.CURL',
  'SMITH.MACHINE.SQUAT': 'BARBELL.SQUAT',
  'SPLIT.SQUAT': 'DUMBBELL.LUNGE',
  'WALKING.LUNGE': 'DUMBBELL.LUNGE',
  'BODYWEIGHT.REVERSE.LUNGE': 'BODYWEIGHT.LUNGE',
  'STIFF.LEG.DEADLIFT': 'ROMANIAN.DEADLIFT',
  'RACK.PULL': 'ROMANIAN.DEADLIFT',
  'SUMO.DEADLIFT': 'BARBELL.DEADLIFT',
  'TRAP.BAR.DEADLIFT': 'BARBELL.DEADLIFT',
  'BODYWEIGHT.CALF.RAISE': 'STANDING.CALF.RAISE',
  'SINGLE.LEG.CALF.RAISE': 'STANDING.CALF.RAISE',
  'HANG.CLEAN': 'POWER.CLEAN',
  'CLEAN.AND.JERK': 'CLEAN.AND.PRESS',
  SNATCH: 'CLEAN.AND.PRESS',
  'TREADMILL.RUNNING': 'RUNNING',
  HIKING: 'WALKING',
  'AIR.BIKE': 'CYCLING',
  'SCISSOR.KICK': 'FLUTTER.KICK',
  'NEUTRAL.GRIP.DUMBBELL.BENCH.PRESS': 'DUMBBELL.BENCH.PRESS',
  'SINGLE.ARM.DUMBBELL.BENCH.PRESS': 'DUMBBELL.BENCH.PRESS',
  'BARBELL.FLOOR.PRESS': 'DUMBBELL.FLOOR.PRESS',
  'PAUSED.BENCH.PRESS': 'BARBELL.BENCH.PRESS',
  'REVERSE.GRIP.BENCH.PRESS': 'BARBELL.BENCH.PRESS',
  'DUMBBELL.SQUEEZE.PRESS': 'DUMBBELL.BENCH.PRESS',
  'SMITH.MACHINE.INCLINE.PRESS': 'INCLINE.BARBELL.BENCH.PRESS',
  'INCLINE.MACHINE.CHEST.PRESS': 'MACHINE.CHEST.PRESS',
  'RESISTANCE.BAND.CHEST.PRESS': 'MACHINE.CHEST.PRESS',
  'KETTLEBELL.FLOOR.PRESS': 'DUMBBELL.FLOOR.PRESS',
  'PLATE.SQUEEZE.PRESS': 'MACHINE.CHEST.PRESS',
  'ARCHER.PUSH-UP': 'PUSH-UP',
  'SINGLE.ARM.PUSH-UP': 'PUSH-UP',
  'CLAP.PUSH-UP': 'PUSH-UP',
  'HAND.RELEASE.PUSH-UP': 'PUSH-UP',
  'HINDU.PUSH-UP': 'PUSH-UP',
  'SPIDERMAN.PUSH-UP': 'PUSH-UP',
  'STAGGERED.PUSH-UP': 'PUSH-UP',
  'PSEUDO.PLANCHE.PUSH-UP': 'PUSH-UP',
  'DEFICIT.PUSH-UP': 'PUSH-UP',
  'WEIGHTED.PUSH-UP': 'PUSH-UP',
  'PUSH-UP.TO.SIDE.PLANK': 'PUSH-UP',
  'RING.DIP': 'CHEST.DIP',
  'NEGATIVE.DIP': 'CHEST.DIP',
  'STRAIGHT.BAR.DIP': 'CHEST.DIP',
  'SEATED.DUMBBELL.SHOULDER.PRESS': 'SEATED.BARBELL.SHOULDER.PRESS',
  'SINGLE.ARM.DUMBBELL.SHOULDER.PRESS': 'DUMBBELL.SHOULDER.PRESS',
  'DUMBBELL.PUSH.PRESS': 'PUSH.PRESS',
  'RESISTANCE.BAND.SHOULDER.PRESS': 'DUMBBELL.SHOULDER.PRESS',
  'DOUBLE.KETTLEBELL.PRESS': 'KETTLEBELL.PRESS',
  'BOTTOMS.UP.KETTLEBELL.PRESS': 'KETTLEBELL.PRESS',
  'CABLE.FRONT.RAISE': 'FRONT.RAISE',
  'BARBELL.FRONT.RAISE': 'FRONT.RAISE',
  'SCAPTION.RAISE': 'FRONT.RAISE',
  'DUMBBELL.UPRIGHT.ROW': 'UPRIGHT.ROW',
  'CABLE.UPRIGHT.ROW': 'UPRIGHT.ROW',
  'RESISTANCE.BAND.FRONT.RAISE': 'FRONT.RAISE',
  'DUMBBELL.REAR.DELT.ROW': 'DUMBBELL.ROW',
  'BAND.FACE.PULL': 'FACE.PULL',
  'PRONE.Y.RAISE': 'SUPERMAN',
  'WIDE.GRIP.PULL-UP': 'PULL-UP',
  'WIDE.GRIP.LAT.PULLDOWN': 'LAT.PULLDOWN',
  'REVERSE.GRIP.LAT.PULLDOWN': 'LAT.PULLDOWN',
  'NEGATIVE.PULL-UP': 'PULL-UP',
  'BAND.ASSISTED.PULL-UP': 'PULL-UP',
  'ARCHER.PULL-UP': 'PULL-UP',
  'COMMANDO.PULL-UP': 'NEUTRAL.GRIP.PULL-UP',
  'CHEST.TO.BAR.PULL-UP': 'PULL-UP',
  'TOWEL.PULL-UP': 'NEUTRAL.GRIP.PULL-UP',
  'WEIGHTED.CHIN-UP': 'CHIN-UP',
  'ASSISTED.CHIN-UP': 'CHIN-UP',
  'ROPE.STRAIGHT.ARM.PULLDOWN': 'STRAIGHT.ARM.PULLDOWN',
  'BAND.STRAIGHT.ARM.PULLDOWN': 'STRAIGHT.ARM.PULLDOWN',
  'BARBELL.PULLOVER': 'DUMBBELL.PULLOVER',
  'UNDERHAND.BARBELL.ROW': 'BARBELL.ROW',
  'TWO.ARM.DUMBBELL.ROW': 'BARBELL.ROW',
  'MEADOWS.ROW': 'DUMBBELL.ROW',
  'SINGLE.ARM.LANDMINE.ROW': 'DUMBBELL.ROW',
  'KETTLEBELL.ROW': 'DUMBBELL.ROW',
  'GORILLA.ROW': 'BARBELL.ROW',
  'MACHINE.ROW': 'SEATED.CABLE.ROW',
  'WIDE.GRIP.SEATED.CABLE.ROW': 'SEATED.CABLE.ROW',
  'TOWEL.ROW': 'SEATED.CABLE.ROW',
  'PRONE.LAT.PULL': 'SUPERMAN',
  'SEATED.BAND.ROW': 'SEATED.CABLE.ROW',
  'WEIGHTED.BACK.EXTENSION': 'BACK.EXTENSION',
  'BAND.GOOD.MORNING': 'GOOD.MORNING',
  'BODYWEIGHT.GOOD.MORNING': 'GOOD.MORNING',
  'PRONE.SWIMMER': 'SUPERMAN',
  'SUPERMAN.HOLD': 'SUPERMAN',
  'TRAP.BAR.CARRY': 'FARMERS.CARRY',
  'ALTERNATING.DUMBBELL.CURL': 'DUMBBELL.CURL',
  'CROSS.BODY.HAMMER.CURL': 'HAMMER.CURL',
  'INCLINE.HAMMER.CURL': 'INCLINE.DUMBBELL.CURL',
  'DRAG.CURL': 'BARBELL.CURL',
  'DUMBBELL.PREACHER.CURL': 'PREACHER.CURL',
  'BEHIND.BODY.CABLE.CURL': 'CABLE.CURL',
  'SINGLE.ARM.CABLE.CURL': 'CABLE.CURL',
  'CLOSE.GRIP.BARBELL.CURL': 'BARBELL.CURL',
  'KETTLEBELL.CURL': 'DUMBBELL.CURL',
  'BAND.HAMMER.CURL': 'HAMMER.CURL',
  '21S.BICEPS.CURL': 'BARBELL.CURL',
  'DUMBBELL.REVERSE.CURL': 'REVERSE.CURL',
  'REVERSE.GRIP.PUSHDOWN': 'TRICEPS.PUSHDOWN',
  'SINGLE.ARM.TRICEPS.PUSHDOWN': 'TRICEPS.PUSHDOWN',
  'DUMBBELL.SKULL.CRUSHER': 'SKULL.CRUSHER',
  'JM.PRESS': 'CLOSE.GRIP.BENCH.PRESS',
  'SINGLE.ARM.OVERHEAD.TRICEPS.EXTENSION': 'OVERHEAD.TRICEPS.EXTENSION',
  'CABLE.TRICEPS.KICKBACK': 'TRICEPS.KICKBACK',
  'EZ.BAR.OVERHEAD.EXTENSION': 'OVERHEAD.TRICEPS.EXTENSION',
  'WEIGHTED.BENCH.DIP': 'BENCH.DIP',
  'BAND.OVERHEAD.TRICEPS.EXTENSION': 'OVERHEAD.TRICEPS.EXTENSION',
  'BAND.TRICEPS.KICKBACK': 'TRICEPS.KICKBACK',
  'SMITH.MACHINE.CLOSE.GRIP.PRESS': 'CLOSE.GRIP.BENCH.PRESS',
  'PAUSED.BARBELL.SQUAT': 'BARBELL.SQUAT',
  'DUMBBELL.FRONT.SQUAT': 'FRONT.SQUAT',
  'DOUBLE.KETTLEBELL.FRONT.SQUAT': 'FRONT.SQUAT',
  'HEEL.ELEVATED.GOBLET.SQUAT': 'GOBLET.SQUAT',
  'LANDMINE.SQUAT': 'GOBLET.SQUAT',
  'SINGLE.LEG.PRESS': 'LEG.PRESS',
  'WIDE.STANCE.LEG.PRESS': 'LEG.PRESS',
  'BODYWEIGHT.SUMO.SQUAT': 'SUMO.SQUAT',
  'SQUAT.HOLD': 'BODYWEIGHT.SQUAT',
  'PULSE.SQUAT': 'BODYWEIGHT.SQUAT',
  'MINI.BAND.SQUAT': 'BODYWEIGHT.SQUAT',
  'BODYWEIGHT.BULGARIAN.SPLIT.SQUAT': 'BULGARIAN.SPLIT.SQUAT',
  'BODYWEIGHT.SPLIT.SQUAT': 'BODYWEIGHT.LUNGE',
  'BODYWEIGHT.WALKING.LUNGE': 'BODYWEIGHT.LUNGE',
  'DEFICIT.REVERSE.LUNGE': 'REVERSE.LUNGE',
  'LUNGE.WITH.TWIST': 'BODYWEIGHT.LUNGE',
  'DEFICIT.DEADLIFT': 'BARBELL.DEADLIFT',
  'PAUSED.DEADLIFT': 'BARBELL.DEADLIFT',
  'SNATCH.GRIP.DEADLIFT': 'BARBELL.DEADLIFT',
  'DUMBBELL.DEADLIFT': 'DUMBBELL.ROMANIAN.DEADLIFT',
  'KETTLEBELL.ROMANIAN.DEADLIFT': 'DUMBBELL.ROMANIAN.DEADLIFT',
  'STAGGERED.STANCE.ROMANIAN.DEADLIFT': 'DUMBBELL.ROMANIAN.DEADLIFT',
  'SMITH.MACHINE.ROMANIAN.DEADLIFT': 'ROMANIAN.DEADLIFT',
  'RESISTANCE.BAND.DEADLIFT': 'DUMBBELL.ROMANIAN.DEADLIFT',
  'SINGLE.ARM.KETTLEBELL.SWING': 'KETTLEBELL.SWING',
  'DUMBBELL.SWING': 'KETTLEBELL.SWING',
  'BODYWEIGHT.HIP.THRUST': 'BARBELL.HIP.THRUST',
  'SMITH.MACHINE.HIP.THRUST': 'BARBELL.HIP.THRUST',
  'BARBELL.GLUTE.BRIDGE': 'GLUTE.BRIDGE',
  'DUMBBELL.GLUTE.BRIDGE': 'GLUTE.BRIDGE',
  'MINI.BAND.GLUTE.BRIDGE': 'GLUTE.BRIDGE',
  'GLUTE.BRIDGE.MARCH': 'GLUTE.BRIDGE',
  'GLUTE.BRIDGE.HOLD': 'GLUTE.BRIDGE',
  'COPENHAGEN.PLANK': 'SIDE.PLANK',
  'RAINBOW.KICK': 'DONKEY.KICK',
  'SINGLE.LEG.EXTENSION': 'LEG.EXTENSION',
  'RESISTANCE.BAND.LEG.CURL': 'LYING.LEG.CURL',
  'DUMBBELL.LEG.CURL': 'LYING.LEG.CURL',
  'HAMSTRING.WALKOUT': 'GLUTE.BRIDGE',
  'RESISTANCE.BAND.LEG.EXTENSION': 'LEG.EXTENSION',
  'SMITH.MACHINE.CALF.RAISE': 'STANDING.CALF.RAISE',
  'BARBELL.CALF.RAISE': 'STANDING.CALF.RAISE',
  'SEATED.DUMBBELL.CALF.RAISE': 'SEATED.CALF.RAISE',
  'SINGLE.LEG.DUMBBELL.CALF.RAISE': 'STANDING.CALF.RAISE',
  'CALF.RAISE.HOLD': 'STANDING.CALF.RAISE',
  'UP.DOWN.PLANK': 'PLANK',
  'PLANK.HIP.DIP': 'PLANK',
  'SIDE.PLANK.HIP.DIP': 'SIDE.PLANK',
  'KNEELING.SIDE.PLANK': 'SIDE.PLANK',
  'SIDE.PLANK.LEG.RAISE': 'SIDE.PLANK',
  'PLANK.KNEE.TO.ELBOW': 'MOUNTAIN.CLIMBER',
  'BARBELL.ROLLOUT': 'AB.WHEEL.ROLLOUT',
  'HOLLOW.ROCK': 'HOLLOW.HOLD',
  'WEIGHTED.CRUNCH': 'CRUNCH',
  'OBLIQUE.CRUNCH': 'CRUNCH',
  'CROSS.BODY.CRUNCH': 'CRUNCH',
  'DECLINE.CRUNCH': 'CRUNCH',
  'BUTTERFLY.SIT.UP': 'SIT.UP',
  'LONG.ARM.CRUNCH': 'CRUNCH',
  'WEIGHTED.SIT.UP': 'SIT.UP',
  'MEDICINE.BALL.SIT.UP': 'SIT.UP',
  'JACKKNIFE.SIT.UP': 'V.UP',
  'TOES.TO.BAR': 'HANGING.LEG.RAISE',
  'HANGING.OBLIQUE.KNEE.RAISE': 'HANGING.KNEE.RAISE',
  'LYING.HIP.RAISE': 'REVERSE.CRUNCH',
  'ALTERNATING.LEG.LOWER': 'LYING.LEG.RAISE',
  'WEIGHTED.LEG.RAISE': 'LYING.LEG.RAISE',
  'WEIGHTED.RUSSIAN.TWIST': 'RUSSIAN.TWIST',
  'HANG.POWER.CLEAN': 'POWER.CLEAN',
  'POWER.SNATCH': 'CLEAN.AND.PRESS',
  'PUSH.JERK': 'PUSH.PRESS',
  'SNATCH.BALANCE': 'OVERHEAD.SQUAT',
  'DUMBBELL.THRUSTER': 'THRUSTER',
  'KETTLEBELL.THRUSTER': 'THRUSTER',
  'SQUAT.THRUST': 'BURPEE',
  'FROG.JUMP': 'JUMP.SQUAT',
  'DUMBBELL.SQUAT.JUMP': 'JUMP.SQUAT',
  'TREADMILL.WALKING': 'WALKING',
  SPRINT: 'RUNNING',
  'TRAIL.RUNNING': 'RUNNING',
  'TRACK.RUNNING': 'RUNNING',
  'INDOOR.CYCLING': 'CYCLING',
  'WEIGHTED.WALK': 'WALKING',
  'SHUTTLE.RUN': 'RUNNING',
  'STAIR.RUNNING': 'STAIR.CLIMBER',
  'STANDING.TOE.TOUCH': 'STANDING.HAMSTRING.STRETCH',
  'BRIDGE.POSE': 'GLUTE.BRIDGE',
  'UPWARD.FACING.DOG': 'COBRA',
  'LOW.LUNGE': 'HIP.FLEXOR.STRETCH',
  'SPHINX.POSE': 'COBRA',
  'PUPPY.POSE': 'CHILDS.POSE',
  'DUMBBELL.HIP.THRUST': 'BARBELL.HIP.THRUST',
  'DUMBBELL.CALF.RAISE': 'STANDING.CALF.RAISE',
  'BODYWEIGHT.SINGLE.LEG.DEADLIFT': 'SINGLE.LEG.ROMANIAN.DEADLIFT',
  'BARBELL.SHRUG': 'DUMBBELL.SHRUG',
  'DUMBBELL.HANG.CLEAN': 'DUMBBELL.CLEAN.AND.PRESS',
  'INVERTED.ROW': 'TABLE.ROW',
  'PRONE.T.RAISE': 'REVERSE.SNOW.ANGEL',
  'PRONE.W.RAISE': 'SUPERMAN',
  'BARBELL.REVERSE.LUNGE': 'BARBELL.LUNGE',
  'BARBELL.WALKING.LUNGE': 'BARBELL.LUNGE',
  'BARBELL.SPLIT.SQUAT': 'BARBELL.LUNGE',
};
