/*
 * Maps the name of a complaint to lines of exercise codes, which findRelief reads by that exact
 * name; one without an entry adds nothing. The order of lines is their priority, since findRelief
 * takes the first line of each complaint before any second one and then cuts the list. For 12
 * minutes it keeps 12 / 4 = 3 exercises, so what stands at the end, often a stretch, goes first.
 */
import { AFTER_BIRTH_MOVES } from './gentle.table.ts';

/**
 * Several complaints share this line. A sore hip and a sore knee both arrive at the same exercise,
 * which findRelief then keeps once, so the list gets shorter.
 */
const GLUTES = ['GLUTE.BRIDGE', 'STANDING.GLUTE.KICKBACK'];
const CALVES = ['BODYWEIGHT.CALF.RAISE'];
const REAR_SHOULDER = ['FACE.PULL', 'BAND.FACE.PULL', 'REVERSE.FLY', 'PRONE.W.RAISE'];
const ROW = ['SEATED.CABLE.ROW', 'BAND.ROW', 'DUMBBELL.ROW', 'DOORWAY.ROW'];
const CUFF = [
  'CABLE.EXTERNAL.ROTATION',
  'BAND.EXTERNAL.ROTATION',
  'SIDE.LYING.EXTERNAL.ROTATION',
  'WALL.SLIDE',
];
/**
 * With a single code there is nothing to fall back on: if it doesn't fit, the line gives no
 * exercise.
 */
const SIDE_OF_HIP = ['SIDE.LYING.LEG.RAISE'];

/** What makes a sore part strong and supple again. Of each line the first is taken that the equipment and the place allow. */
export const RELIEF: Readonly<Record<string, readonly (readonly string[])[]>> = {
  'Neck pain': [['CHIN.TUCK'], REAR_SHOULDER, ROW, ['THORACIC.ROTATION'], ['NECK.STRETCH']],
  'Shoulder pain': [CUFF, REAR_SHOULDER, ROW, ['SCAPULAR.PUSH-UP'], ['SHOULDER.CROSS.BODY.STRETCH']],
  'Upper back pain': [
    ['CAT.COW', 'UPPER.BACK.STRETCH'],
    REAR_SHOULDER,
    ROW,
    ['THORACIC.ROTATION'],
    ['CHILDS.POSE'],
  ],
  'Abdominal strain': AFTER_BIRTH_MOVES,
  'Lower back pain': [
    ['CAT.COW', 'HIP.CIRCLES'],
    GLUTES,
    ['BIRD.DOG', 'STANDING.SIDE.BEND.STRETCH'],
    ['DEAD.BUG', 'STANDING.LAT.STRETCH'],
    ['SIDE.PLANK'],
    ['CHILDS.POSE', 'UPPER.BACK.STRETCH'],
  ],
  'Hip pain': [GLUTES, ['CLAMSHELL'], SIDE_OF_HIP, ['BIRD.DOG'], ['FIGURE.FOUR.STRETCH']],
  'Groin strain': [GLUTES, ['SIDE.LYING.INNER.THIGH.RAISE'], ['ADDUCTOR.ROCK.BACK'], ['BUTTERFLY.STRETCH']],
  'Hamstring strain': [GLUTES, ['HAMSTRING.WALKOUT'], ['BIRD.DOG'], ['LYING.HAMSTRING.STRETCH']],
  'Thigh strain': [GLUTES, ['CHAIR.SQUAT'], SIDE_OF_HIP, ['STANDING.QUAD.STRETCH']],
  'Knee pain': [['CHAIR.SQUAT'], GLUTES, SIDE_OF_HIP, CALVES, ['CLAMSHELL'], ['STANDING.QUAD.STRETCH']],
  'Calf strain': [CALVES, ['TIBIALIS.RAISE'], GLUTES, ['CALF.STRETCH']],
  'Ankle pain': [CALVES, ['TIBIALIS.RAISE'], ['TREE.POSE'], ['ANKLE.CIRCLES'], ['CALF.STRETCH']],
  'Foot pain': [CALVES, ['TIBIALIS.RAISE'], ['ANKLE.CIRCLES'], ['CALF.STRETCH']],
  'Elbow pain': [
    ['WRIST.CURL'],
    ['REVERSE.WRIST.CURL'],
    ['WRIST.EXTENSOR.STRETCH'],
    ['WRIST.FLEXOR.STRETCH'],
  ],
  'Wrist pain': [
    ['WRIST.CIRCLES'],
    ['REVERSE.WRIST.CURL'],
    ['WRIST.EXTENSOR.STRETCH'],
    ['WRIST.FLEXOR.STRETCH'],
  ],
};
