import { ILL } from './beyond.table.ts';
import type { Planner } from './Day.ts';
import { DAYS, type Movement } from './movements.table.ts';
import { ALL_OVER, AT_DESK, ROLLED, STIFF_PARTS } from './stretches.table.ts';
import type { Facts } from './tellFacts.ts';

const list = (...movements: readonly Movement[]) => movements;

const USUAL_MINUTES = 15;
const MOST_MINUTES = 30;
const LATE_AGE = 60;

/** Poses follow each other in their own way, and who wants to get stronger as well needs more than stretches. */
const OTHERWISE =
  /\b(?:yoga|pilates|strong(?:er)?|strength|fuerza|(?:dumb|kettle)bells?|splits|gym|gimnasio|hit it)\b/i;
const SAYS_STRETCH = /\b(?:stretch\w*|mobility|loosen\w*|movilidad|estir\w+)\b/i;
/** "Hip mobility for squats" */
const LEADS_TO = /\b(?:mobility|stretch\w*|movilidad|estir\w+) (?:for|before|after|para|antes)\b/i;
/** First they do something else. */
const THEN_STRETCH =
  /\b(?:row|run|ride|cardio|weights|workout|session)\b[^.;]*\b(?:and|then|plus)(?: then)?(?: an?| some)?(?: \w+)? stretch/i;
const IN_OFFICE =
  /\b(?:office|(?<!\b(?:day|shift|stand(?:ing)?|lift(?:ing)?) )at work|meeting room|oficina|(?<!\bfrom )standing(?! (?:all|at|for|long|too)\b)|no floor|(?<!\b(?:sat|hours?|day|sitting|driving|stuck) )in the (?:car|van|cab))\b/i;
/** It is no pain that a joint has. */
const FROM_DESK = /\b(?:computer|laptop|desk|screen|ordenador|escritorio)\b/i;
const FOR_STIFF = /^(?:Neck|Lower back|Upper back) pain$/;
const SCIATICA = /\b(?:sciatic\w*|ci[aá]tic\w*)\b/i;
const ROLLER = /\b(?:roller|rodillo)\b/i;
/** Whoever sits all day can get up. */
const SITS =
  /\b(?:sentad[oa]s?|sit(?:ting)?(?: down)?) (?:todo el d[ií]a|all day|at|on my (?:bum|butt|arse))\b/gi;

/** "Full body mobility" is no training, and who is sore at work has no place for one. */
const ONLY_LOOSE =
  /^(?!.*\b(?:and|then|plus|with|y|strength|(?:leg|chest|back|arm|push|pull) day)\b).*(?<!\b(?:no|not|hate) )\b(?:mobility|movilidad|stretching)\b/i;
const TO_LOOSEN =
  /^(?:(?:a|some|quick|good|gentle|need|want|\d+ ?min\w*) )*stretch(?:es|ing)?\b|\bto (?:loosen|stretch)\b|\bmobility\b.*\b(?:nothing|not)\b[^.,]*\bsore\b/i;
const ACHES = /\b(?:kill(?:s|ing)|hurts?|ach(?:es?|ing|y)|stiff|tight|sore|duele)\b/i;
/** After a bad night, or before breakfast */
const MOVES = /\bmove (?:a (?:little )?bit|a little|gently)\b|\bwake me up in the morning\b/i;
/** Whoever sits hunched opens the chest, and pulls the shoulders back. */
const POSTURE = /\bpostur[ae]\b|\brounded shoulders\b|\bhombros (?:cargad|ca[ií]d)os\b/i;
const UPRIGHT = list('wallSlide', 'rear', 'chestInDoor', 'tuckChin', 'rowLying', 'turnLying', 'archBack');
/** A sore nerve is never pulled: the hips get loose, and the back moves. */
const SORE_NERVE = list('archBack', 'outerHip', 'frontOfHip', 'tilt', 'turnLying', 'raiseHips');
const AND_CORE = /\b(?:core|abs|abdominales)\b/i;
const isToLoosen = ({ asked, text, injuries }: Facts) =>
  asked.isForStretching ||
  [ONLY_LOOSE, TO_LOOSEN, MOVES, POSTURE].some((words) => words.test(text)) ||
  (AND_CORE.test(text) && /\bmobility\b|\bmovilidad\b/i.test(text)) ||
  (IN_OFFICE.test(text) &&
    (injuries.length > 0 || ACHES.test(text)) &&
    (asked.wishes.durationMinutes ?? USUAL_MINUTES) <= USUAL_MINUTES);

const A_BIT = list('walkOnSpot', 'archBack', 'bendEasily', 'raiseHips', 'turnLying', 'atRest');

/** Whoever is stiff gets loose. */
export const planStretches: Planner = (facts) => {
  const { asked, wishes, text, conditions, injuries, age } = facts;
  const minutes = asked.wishes.durationMinutes ?? USUAL_MINUTES;
  const hasSoreNerve = SCIATICA.test(text);
  const isForPosture = POSTURE.test(text) && !SAYS_STRETCH.test(text);
  const isLeft =
    !isToLoosen(facts) ||
    (asked.wanted.length > 0 && !LEADS_TO.test(text)) ||
    conditions.some((one) => !(one === 'disc' && hasSoreNerve)) ||
    age >= LATE_AGE ||
    minutes > MOST_MINUTES ||
    wishes.some((one) => /^(?:seated|steady|upright|play)$/.test(one)) ||
    !injuries.every(
      (one) => FOR_STIFF.test(one) || hasSoreNerve || (one === 'Shoulder pain' && FROM_DESK.test(text)),
    ) ||
    THEN_STRETCH.test(text) ||
    // Bands make a sore back strong.
    (injuries.length > 0 && facts.hasLoad && !SAYS_STRETCH.test(text)) ||
    OTHERWISE.test(text) ||
    // A sore back that is only stiff by the way needs strength before all.
    (injuries.includes('Lower back pain') && !SAYS_STRETCH.test(text) && !IN_OFFICE.test(text)) ||
    // Who has half an hour and a stiff neck wants to train as well.
    (minutes > USUAL_MINUTES + 5 && !SAYS_STRETCH.test(text)) ||
    ILL.test(text.replaceAll(SITS, ' ').replace(ROLLER, ' '));
  return isLeft
    ? null
    : {
        parts: [chooseMovements(text), ...(AND_CORE.test(text) ? [DAYS.core] : [])],
        least: 2,
        isGym: false,
        hasLoad: isForPosture && facts.hasLoad,
        ride: null,
        rideShare: 0,
        coolsDown: false,
        minutes,
        isThoughtOut: true,
        // No band loosens as well as a stretch does.
        isCare: !isForPosture && /\bbands?\b/i.test(text),
        pace: 'stretches',
      };
};

function chooseMovements(text: string): readonly Movement[] {
  if (MOVES.test(text)) return A_BIT;
  if (SCIATICA.test(text)) return SORE_NERVE;
  return POSTURE.test(text) && !SAYS_STRETCH.test(text) ? UPRIGHT : listStretches(text);
}

function listStretches(text: string): readonly Movement[] {
  const isInOffice = IN_OFFICE.test(text);
  const hasRoller = ROLLER.test(text);
  const stiff = STIFF_PARTS.flatMap(([words, stretches]) =>
    words.test(text)
      ? [
          stretches.filter(
            (one) => (!isInOffice || AT_DESK.includes(one)) && (hasRoller || !one.startsWith('roll')),
          ),
        ]
      : [],
  );
  // Each stiff part has its first stretch before another gets its second.
  const first = [0, 1, 2, 3, 4, 5].flatMap((turn) => stiff.flatMap((some) => some[turn] ?? []));
  const rolled = hasRoller && !first.some((one) => one.startsWith('roll')) ? ROLLED : [];
  const all = [...new Set([...rolled, ...first, ...(isInOffice ? AT_DESK : ALL_OVER)])];
  return /\bstanding\b/i.test(text) ? all.filter((one) => one !== 'seatedHips') : all;
}
