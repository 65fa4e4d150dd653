import type { Movement, Part } from './movements.table.ts';
import type { Better } from './things.table.ts';

interface State {
  /** The most important first. */
  needs: readonly Movement[];
  /** It strains what hurts, and is done all the same, but light. */
  light?: Movement | readonly Movement[];
  /** Done instead of what everybody does. */
  better?: Better;
  /** So many of the first three must be possible, or else two. */
  least?: number;
  /** All of it is done on a chair, or it is for what ails them. */
  isCare?: true;
  /** They march on the spot first, since nobody loses weight with few squats. */
  marches?: true;
}

export type StateName =
  | 'onChair'
  | 'soreFeet'
  | 'offFeet'
  | 'soreFeetWithWeights'
  | 'soreBack'
  | 'soreBackInShort'
  | 'soreBackWithWeights'
  | 'soreShoulder'
  | 'toneAndLose'
  | 'steadyAtGym'
  | 'withoutGrip'
  | 'soreKneesAtGym'
  | 'offFeetAtGym'
  | 'legsRest'
  | 'toneArms'
  | 'strongBack'
  | 'afterRun'
  | 'legsLeft'
  | 'hamstrings'
  | 'pullWithBar'
  | 'strongAndSlim';

/** What decides the day of ordinary people, whatever part of the body they came for. */
export const STATES: Readonly<Record<StateName, State>> = {
  /** A sore foot rests, and all above the legs is trained sitting. */
  onChair: {
    needs: ['rowSeated', 'pressSeated', 'curlSeated', 'tricepsSeated', 'rearSeated'],
    isCare: true,
  },
  /** What bears their weight is a chair, and no step is taken. */
  soreFeet: {
    needs: ['sitToStand', 'pressFree', 'rowSeated', 'marchSeated', 'bridge', 'sideOfHipHeld', 'trunk'],
    least: 1,
  },
  /** Nobody stands on a sprained ankle. */
  offFeet: { needs: ['press', 'row', 'overhead', 'marchSeated', 'trunk', 'curl'] },
  soreFeetWithWeights: { needs: ['squat', 'row', 'press', 'hinge', 'overhead', 'trunk'] },
  /** It grows strong lying and on all fours, and who is heavy needs all else as well. */
  soreBack: {
    needs: ['bridge', 'sitToStand', 'row', 'pressWall', 'onAllFours', 'backOfHipHeld', 'wallSlide'],
    light: 'row',
    least: 1,
    marches: true,
  },
  /** In a quarter of an hour, there is only time for the back. */
  soreBackInShort: { needs: ['loosenBack', 'bridge', 'onAllFours', 'kneelingSide', 'stretchHips'] },
  soreBackWithWeights: {
    needs: ['squatHeld', 'row', 'press', 'bridge', 'onAllFours', 'trunk'],
    light: ['squatHeld', 'row'],
    marches: true,
  },
  /** What turns the arm holds the shoulder, and nothing is lifted or pulled down from above. */
  soreShoulder: { needs: ['squat', 'row', 'press', 'hinge', 'cuff', 'trunk', 'sideOfHip'] },
  /** A belly gets flat when all of the body works. */
  toneAndLose: { needs: ['squat', 'row', 'curl', 'triceps', 'trunk', 'overhead', 'press'] },

  /** Bones and balance are trained on the feet, with a hand on something. */
  steadyAtGym: { needs: ['squat', 'row', 'press', 'stepHeld', 'balance', 'sideOfHip'] },
  /** Machines press and bend without a grip. */
  withoutGrip: {
    needs: ['press', 'squat', 'legCurl', 'rear', 'sideOfHip', 'trunk', 'calves'],
    better: { rear: 'Reverse Pec Deck 15' },
  },
  /** They ride a lot already, and their knees bear no heavy press. */
  soreKneesAtGym: { needs: ['press', 'row', 'hinge', 'overhead', 'sideOfHip', 'trunk'] },
  /** All of it is done sitting or lying. */
  offFeetAtGym: {
    needs: ['press', 'row', 'legExtension', 'legCurl', 'overhead', 'trunk', 'pulldown', 'curl'],
  },
  /** After a run, only what it left out, and what holds the hips. */
  afterRun: { needs: ['press', 'row', 'sideOfHip', 'overhead', 'trunk', 'pulldown'] },
  /** All above them was pushed and pulled this week. */
  legsLeft: { needs: ['squat', 'hinge', 'trunk', 'lunge', 'legCurl', 'calves', 'legExtension'] },
  /** Whatever tired them yesterday */
  legsRest: { needs: ['press', 'row', 'overhead', 'pulldown', 'trunk'] },
  /** Arms look slim when they are strong, and all above the legs works with them. */
  toneArms: { needs: ['triceps', 'row', 'press', 'curl', 'overhead', 'otherTriceps'] },
  /** It holds what they lift, bent and upright. */
  strongBack: { needs: ['row', 'hinge', 'pulldown', 'onAllFours', 'rear', 'side'] },
  /** With nothing but a bar, all that pulls begins on the floor. */
  pullWithBar: { needs: ['liftDead', 'row', 'pulldown', 'curl', 'rear', 'shrug'] },
  hamstrings: { needs: ['hinge', 'legCurl', 'slideCurl', 'thrustLater', 'backExtension'] },
  /** It rests, and what helps it to pull doesn't. */
  strongAndSlim: { needs: ['squat', 'row', 'trunk', 'press', 'pulldown', 'hinge'] },
};

/** What a part gets besides when nothing else is trained, or when there is much time. */
export const ALONE: Partial<Record<Part, readonly Movement[]>> = {
  BICEPS: ['thirdCurl'],
  TRICEPS: ['closeBench'],
  arms: ['thirdCurl', 'closeBench'],
  GLUTES_AND_HIPS: ['stepUp', 'legCurl'],
  back: ['straightArms'],
  chest: ['otherFly'],
  shoulders: ['otherOverhead'],
};

/** The weaker side works alone, and the other one does no more than it. */
export const ONE_SIDED: Better = {
  press: 'Dumbbell Bench Press, Dumbbell Floor Press',
  row: 'Dumbbell Row',
  pulldown: 'Single-Arm Lat Pulldown 10',
  curl: 'Alternating Dumbbell Curl',
  triceps: 'Single-Arm Triceps Pushdown 12',
  squat: 'Bulgarian Split Squat, Dumbbell Split Squat',
  hinge: 'Single-Leg Romanian Deadlift',
};

/** What was trained yesterday, or is very sore, rests where others have it by the way. */
export const RESTING: readonly (readonly [words: RegExp, wishes: RegExp, left: RegExp])[] = [
  [/\b(?:squats?|sentadillas?)\b/i, /^(?:GLUTES|HAMSTRINGS|core)/, /^(?:squat|lunge|legExtension)$/],
  [/\b(?:back|pull|espalda)\b/i, /^(?:shoulders|arms|push|chest|TRICEPS)/, /^(?:otherCurl|otherRow)$/],
];

/** Who names a chair and is no longer young stands up from it. */
export const FROM_CHAIR: Better = { squat: 'Chair Squat 12' };

/** What people say that changes an ordinary day, in both languages. */
export const SAYS = {
  tired:
    /(?<!legs? (?:are |is |feel )?(?:still |so |very )?)\btired\b(?! (?:of|legs?|quads?|arms?)\b)|\b(?:exhausted|shattered|knackered|drained|run ?down|worn out|hung ?over|hangover|jet ?lag\w*|fatigued?|insomnia|an(?:a?e)mi[ac]|hashimoto\w*|(?:low|no|little|zero) (?:on )?energy|on my period|have my period|agotad[oa]|cansad[oa]|resaca|con la regla)\b|\b(?:slept|sleeping|dorm[ií]) (?:(?:only|just|about|like|solo|unas|really|very|muy) )*(?:[1-5]\b|bad(?:ly)?|poorly|terribl[ey]|awful(?:ly)?|little|poco|mal)|\b(?:(?:barely|hardly) slept|short (?:of|on) sleep)\b|\b(?:bad|rough|no) (?:night|sleep)\b/i,
  comesBack:
    /\b(?:back|return\w*|start\w*|volver|empezar)\b[^.,]*\b(?:slowly|gradually|poco a poco)\b|\b(?:slowly|gradually|eas(?:e|ing)) (?:get(?:ting)? )?(?:my way )?back\b|\bfirst (?:session|workout|time|day|week|one) (?:back|after|since|in (?:\w+ )?(?:weeks|months|years))\b|\b(?:months?|years?) (?:off|break)\b|\b(?:months?|years?) (?:without|since)\b|\bafter (?:\w+ )?(?:\w+ )?(?:months?|years?) (?:off|away|of nothing)\b|\b(?:haven['’]?t|not) (?:trained|lifted|worked out|been)\b[^.,]*\b(?:months?|years?)\b/i,
  stiff: /\bstiff\b|\br[ií]gid[oa]\b/i,
  sore: /\b(?:sore|tired|dead|heavy|toast|wrecked|agujetas|cansad[oa]s?)\b/i,
  unsteady:
    /\b(?:balance|equilibrio|(?:un)?steady|steadier|wobbly|(?<!\b(?:this|next|last|the) )fall(?:s|ing)?|caer\w*|ca[ií]das?|get(?:ting)? up(?! (?:at|early)\b)|independent|independiente)\b/i,
  weakSide:
    /\b(?:left|right|one) (?:side|arm|leg) (?:is |feels )?(?:\w+ )?weaker\b|\b(?:im|un)balanced?\b|\blado (?:izquierdo|derecho) m[aá]s d[eé]bil/i,
  frozenShoulder: /\bfrozen sh|\bhombro congelado/i,
  /** With either of them, legs need another day. */
  sorePelvis: /\bpelvi|\bankle is stiff/i,
  hurtsToSit: /\bwhen i sit|\bsitting (?:makes|is the worst|hurts)/i,
  belly: /belly|tummy|stomach|gut|waist|barriga|vientre/i,
  flatBelly: /\bflat(?:ter)? (?:tummy|belly|stomach)\b|\bvientre plano\b/i,
  fat: /\b(?:(?:for|off) my (?:belly|tummy|gut)|(?:back|arm|belly|tummy|side) fat|bulges?|flab\w*|love handles|muffin top|bingo wings|michelines|lorzas)\b/i,
  rode: /\b(?:spin(?:ning)?|cycled|cycling|biked|rode|ride)\b[^.]*\b(?:yesterday|this morning|last night)\b|\b(?:yesterday['’]?s?|ayer)\b[^.]*\b(?:spin(?:ning)?|cycled|cycling|ride|bici)\b/i,
  ran: /\b(?:ran|corr[ií]|cycled|rode|hiked) \d/i,
  pushedAndPulled: /\b(?:did|trained|hit|hice)\b[^.]*\bpush\b[^.]*\bpull\b/i,
  /** They need their strength for it tonight or tomorrow. */
  playsSoon:
    /\b(?:boxeo|p[aá]del|pickleball|karate|judo|bjj)\b[^.]*\b(?:noche|tarde|ma[nñ]ana|tonight|tomorrow|later)\b/i,
  liftsHeavy: /\b(?:train|lift|want)\b[^.,]*\bheav(?:y|ier)\b/i,
  chair: /\b(?:chair|stool|silla|taburete)\b/i,
  listsGym: /\bgym\b[^.]*\b(?:with|has|got)\b[^.]*\b(?:dumb?bells?|cables?|treadmill|rower|bikes?)\b/i,
} as const;
