/*
 * Supplies the exercise dice with their content: a list of packs, in which six amounts stand
 * beside six moves, one for each side of a die. Amounts and moves are rolled independently, so any
 * amount of a pack can meet any of its moves, and new entries have to make sense in all 36 pairs.
 * The small builders below fill in the `kind` and `hold` fields, which `resolveRoll` reads to
 * choose between a count and a timer.
 */
import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { DiceAmount, DiceMove, DicePack } from './DicePack.ts';

/**
 * Keeps the order of the counts. The return type on the callback holds `kind` to the literal that
 * `resolveRoll` tells the amounts apart by; without it, the type would widen to string. A count
 * that meets a held move becomes its seconds.
 */
const reps = (...counts: number[]) => counts.map((count): DiceAmount => ({ kind: 'reps', reps: count }));
/**
 * With a move that isn't held, these seconds ask for as many repetitions as possible. The timer
 * adds its lead-in: 20 seconds run for 21,000 ms in all.
 */
const timed = (...times: number[]) => times.map((seconds): DiceAmount => ({ kind: 'seconds', seconds }));

/**
 * The id is derived from the code, 'DEAD.BUG' giving 'dead.bug', so a code used twice in a pack
 * would give two moves the same id. Names are plural because `resolveRoll` puts the count before
 * them in lower case, as in "12 squats". The cue is shown with a count only; a timed block
 * replaces it.
 */
const move = (exerciseCode: string, name: Phrase, cue: Phrase): DiceMove => ({
  id: exerciseCode.toLowerCase(),
  exerciseCode,
  name,
  hold: false,
  cue,
});
/**
 * The spread has to come first, or its `hold: false` would win. A held move always gets a timer
 * and keeps its cue: a 12 rolled with the plank is spoken as "Plank for 12 seconds".
 */
const hold = (exerciseCode: string, name: Phrase, cue: Phrase): DiceMove => ({
  ...move(exerciseCode, name, cue),
  hold: true,
});

/**
 * One object shared by the packs that name it, so a change made to it through one pack would show
 * in the others.
 */
const EASY = { bars: 1, color: '#2FA866' };
const MEDIUM = { bars: 2, color: '#E0912F' };

/** Each pair of a pack is something that a beginner can do in one go. Counts also time the holds: none is below 10. */
export const DICE_PACKS: readonly [DicePack, ...DicePack[]] = [
  {
    id: 'legs',
    label: phrase('Legs'),
    icon: 'walk-outline',
    colors: { main: '#F2703A', pale: '#FFE7DB', deep: '#5A1F08' },
    difficulty: MEDIUM,
    amounts: [...reps(10, 12, 15), ...timed(20, 25, 30)],
    moves: [
      move('BODYWEIGHT.SQUAT', phrase('Squats'), phrase('Sit back, and press up through your whole foot.')),
      move(
        'BODYWEIGHT.REVERSE.LUNGE',
        phrase('Reverse lunges'),
        phrase('Step back softly, and change legs each time.'),
      ),
      move(
        'BODYWEIGHT.CALF.RAISE',
        phrase('Calf raises'),
        phrase('Rise high, stop for a moment, and come down slowly.'),
      ),
      move('GLUTE.BRIDGE', phrase('Glute bridges'), phrase('Squeeze at the top, with your ribs down.')),
      hold('WALL.SIT', phrase('Wall sit'), phrase('Back flat on the wall, and keep breathing.')),
      move(
        'BODYWEIGHT.SUMO.SQUAT',
        phrase('Sumo squats'),
        phrase('Stand wide, and let your knees follow your toes.'),
      ),
    ],
  },
  {
    id: 'core',
    label: phrase('Core'),
    icon: 'body-outline',
    colors: { main: '#3E8BF0', pale: '#DDEBFF', deep: '#0B2A5C' },
    difficulty: EASY,
    amounts: [...reps(10, 12, 14), ...timed(15, 20, 30)],
    moves: [
      move('CRUNCH', phrase('Crunches'), phrase('Lift your shoulder blades, and leave your neck long.')),
      move('DEAD.BUG', phrase('Dead bugs'), phrase('Press your lower back into the floor throughout.')),
      move('BIRD.DOG', phrase('Bird dogs'), phrase('Reach long, and keep your hips level.')),
      hold('PLANK', phrase('Plank'), phrase('One straight line, and squeeze your glutes.')),
      move(
        'REVERSE.CRUNCH',
        phrase('Reverse crunches'),
        phrase('Curl your hips up, and let them down slowly.'),
      ),
      hold(
        'KNEELING.SIDE.PLANK',
        phrase('Kneeling side plank'),
        phrase('Push your hips up, and change sides halfway.'),
      ),
    ],
  },
  {
    id: 'upper',
    label: phrase('Upper body'),
    icon: 'barbell-outline',
    colors: { main: '#8A5CF0', pale: '#EBE2FF', deep: '#2C1266' },
    difficulty: EASY,
    amounts: [...reps(10, 12, 15), ...timed(20, 25, 30)],
    moves: [
      move(
        'WALL.PUSH-UP',
        phrase('Wall push-ups'),
        phrase('Stay straight from head to heels, a step away from the wall.'),
      ),
      move('PRONE.W.RAISE', phrase('W raises'), phrase('Pull your elbows towards your back pockets.')),
      move('PRONE.T.RAISE', phrase('T raises'), phrase('Thumbs up, and squeeze your shoulder blades.')),
      move('SUPERMAN', phrase('Supermans'), phrase('Reach forward rather than up, and look at the floor.')),
      hold('DOWNWARD.DOG', phrase('Downward dog'), phrase('Push the floor away. Bent knees are fine.')),
      hold('COBRA', phrase('Cobra'), phrase('Draw your shoulders down, and lift your chest.')),
    ],
  },
  {
    id: 'heart',
    label: phrase('Heart'),
    icon: 'heart-outline',
    colors: { main: '#E8437A', pale: '#FFE0EA', deep: '#5C0A28' },
    difficulty: MEDIUM,
    amounts: [...reps(12, 16, 20), ...timed(20, 25, 30)],
    moves: [
      move('JUMPING.JACK', phrase('Jumping jacks'), phrase('Land softly, on bent knees.')),
      move(
        'HIGH.KNEES',
        phrase('High knees'),
        phrase('Stay tall, and go at your own pace. Marching counts.'),
      ),
      move(
        'MOUNTAIN.CLIMBER',
        phrase('Mountain climbers'),
        phrase('Hands under your shoulders, and hips low.'),
      ),
      move('CHAIR.SQUAT', phrase('Chair squats'), phrase('Touch the seat, and stand up at once.')),
      hold('SQUAT.HOLD', phrase('Squat hold'), phrase('As low as you can stay with your chest up.')),
      move(
        'GLUTE.BRIDGE.MARCH',
        phrase('Marching bridges'),
        phrase('Keep your hips up while your feet take turns.'),
      ),
    ],
  },
];
