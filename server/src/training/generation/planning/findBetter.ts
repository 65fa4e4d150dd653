import type { Better } from './Day.ts';
import { AILS, HEALTH_DAYS, type HealthDay, readAils } from './health.table.ts';
import { type Movement, MOVEMENTS } from './movements.table.ts';
import type { Facts } from './tellFacts.ts';

/** How long it takes, where that isn't how long they last. */
export const tellMinutes = ({ asked, text }: Facts) =>
  AILS.tires.test(text) ? undefined : asked.wishes.durationMinutes;

/** What they own or want is used, though it keeps others of their kind from it. */
export function findBetter(day: HealthDay, facts: Facts): Better {
  const { text, named, hasLoad, conditions, heard } = facts;
  const has = readAils(text);
  const onFloor: readonly Movement[] = ON_FLOOR.has(day) ? HEALTH_DAYS[day] : [];
  return {
    ...Object.fromEntries(onFloor.map((one) => [one, MOVEMENTS[one]])),
    ...(has('ankleWeights') && {
      sideOfHipHeld: 'Standing Hip Abduction 10 (ankle weights)',
      backOfHipHeld: 'Standing Glute Kickback 10 (ankle weights)',
    }),
    ...(heard.gear.includes('MINI-LOOP_BANDS') && {
      sitToStand: 'Mini-Band Squat 12',
      bridge: 'Mini-Band Glute Bridge 15',
      sideOfHipHeld: 'Banded Side Step 10',
      trunk: 'Mini-Band Clamshell 15',
    }),
    // Little breath is enough for the wall, and not for a weight overhead.
    ...(conditions.includes('breath') && {
      pressWall: 'Resistance Band Chest Press (seated), Wall Push-Up 12',
      ...(facts.isRiding && (tellMinutes(facts) ?? 20) <= 10 && { marchHeld: 'Stationary Bike 120s' }),
    }),
    // Who bends down or looks up gets dizzy.
    ...(conditions.includes('dizzy') && {
      pressWall: 'Resistance Band Chest Press (seated), Wall Push-Up 12',
      ...(hasLoad && { rowHeld: 'Seated Dumbbell Curl', rowSeated: 'Seated Dumbbell Curl' }),
    }),
    ...(named[0] === 'shoulders' && { pressSeated: 'Seated Dumbbell Shoulder Press' }),
    ...(day === 'oneArm' && { overhead: 'Single-Arm Dumbbell Shoulder Press 10 (one side)' }),
    // Cleared by a doctor, they may have their bar back, as light as it is.
    ...(day === 'pelvis' &&
      heard.gear.includes('BARBELL') && {
        squat: 'Barbell Squat 10, Bodyweight Squat 15',
      }),
    // An arm that is stiff pushes nothing overhead.
    ...(day.startsWith('stiffArm') && { pressWall: 'Wall Push-Up 12' }),
    ...(has('step') && { standUp: 'Bodyweight Step-Up 12' }),
    ...(!hasLoad && {
      curlSeated: 'Seated Dumbbell Curl 12 (bottles)',
      tricepsSeated: 'Dumbbell Overhead Triceps Extension 12 (bottles)',
    }),
    ...(day === 'bottles' &&
      !hasLoad &&
      !conditions.includes('dizzy') && { rowHeld: 'Two-Arm Dumbbell Row 12 (bottles)' }),
    ...(day === 'wheels' &&
      named.length > 1 &&
      named.includes('shoulders') && {
        curlSeated: 'Seated Dumbbell Shoulder Press, Seated Cable Row 12',
      }),
    ...(canPull(facts) && { rowHeld: BAND_ROW, rowLight: BAND_ROW, rowSeated: BAND_ROW }),
  };
}
const BAND_ROW = 'Resistance Band Row 12 (forearms)';
/** Who can't grip pulls a band all the same, and others with sore hands hold light weights. */
export const canPull = ({ injuries, heard, hasLoad, text }: Facts) =>
  injuries.includes('Hand pain') &&
  hasLoad &&
  (heard.gear.includes('RESISTANCE_BANDS') || !/\b(?:grip\w*|agarr\w*|hold)\b/i.test(text));
const ON_FLOOR: ReadonlySet<HealthDay> = new Set(['lying', 'soreLying']);
