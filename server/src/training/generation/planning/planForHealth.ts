import { A_SPORT } from './beyond.table.ts';
import type { Day, Planner } from './Day.ts';
import { AILS, HEALTH_DAYS, readAils } from './health.table.ts';
import { canPull, findBetter, tellMinutes } from './findBetter.ts';
import type { Movement } from './movements.table.ts';
import type { Facts } from './tellFacts.ts';
import { tellTraits } from './tellTraits.ts';
import { AT_GYM, AT_HOME, FIRST_OF_ALL, type Plan, type Row, WHO_PLANS } from './whoseDay.table.ts';

/** Who is ill, old, pregnant or has just given birth. In a gym, others know most of them as well. */
export const planForHealth: Planner = (given) => {
  const isGym = given.heard.gear.length === 0 && AILS['names gym'].test(given.text);
  const facts = { ...given, isGym, hasLoad: isGym || given.heard.gear.some((one) => LOADS.test(one)) };
  const isForThem = tellTraits(facts);
  const choose = (rows: readonly Row[]) => {
    const [, ...plan] = rows.find(isForThem) ?? [[], 'others'];
    return plan[0] === 'others' || plan[0] === 'next table' ? null : toDay(plan, facts);
  };
  const day = choose(FIRST_OF_ALL);
  return day || WHO_PLANS.find(isForThem)?.[1] === 'others' ? day : choose(isGym ? AT_GYM : AT_HOME);
};

/** Whom nobody else knows, and who is new or ill, trains all of the body with care. */
export const planWithCare: Planner = (facts) => {
  const { isWhole, isNew, isAdvanced, injuries, conditions, text, hasLoad, isForHealth, isRiding } = facts;
  const isKnown = isWhole && !isAdvanced && (isNew || conditions.length > 0);
  const isForOthers = facts.isAfterBirth || A_SPORT.test(text) || injuries.some((one) => OF_TRUNK.test(one));
  if (!isKnown || isForOthers || WHO_PLANS.find(tellTraits(facts))?.[1] === 'others') return null;
  const isGym = facts.isGym || (facts.heard.gear.length === 0 && AILS['names gym'].test(text));
  const day = isGym ? 'machines' : hasLoad ? 'whole' : 'besideRide';
  const ride = isForHealth || isRiding ? 0.3 : 0.12;
  const planned = toDay([day, isGym ? 40 : 25, { ride }], { ...facts, isGym });
  return { ...planned, isCare: false, isThoughtOut: false };
};
const LOADS = /BELL|BANDS|CABLE|MACHINE/;

function toDay([day, minutes, ...ways]: Plan, facts: Facts): Day {
  const { asked, hasLoad, isGym, isRiding, conditions } = facts;
  const has = readAils(facts.text);
  const isCalm = ways.includes('calm') || (ways.includes('calm on a bad day') && has('bad day'));
  const { ride = 0, illHeart = ride } = ways.find((one) => typeof one === 'object') ?? {};
  const rideShare = conditions.includes('heart') ? illHeart : ride;
  const rides = (isRiding || isGym) && rideShare > 0;
  const length = tellMinutes(facts) ?? minutes;
  // Without a machine, a heart is woken in the living room.
  const marches = !rides && day === 'whole' && conditions.includes('heart');
  return {
    parts: [
      // Whoever names a seat gets up from it as well.
      ...(day === 'seated' && asked.wanted.length > 0 ? [['standHeld' as const]] : []),
      // Nobody steps onto a chair.
      HEALTH_DAYS[day].filter((one: Movement) => one !== 'stepHeld' || has('step') || has('stairs')),
    ],
    least: day === 'seated' ? 3 : 2,
    isGym,
    hasLoad,
    ride: rides ? 'ride' : marches ? 'march' : null,
    rideShare: rides ? rideShare : marches ? MARCHED_MINUTES / length : 0,
    coolsDown: rides && /heart|breath/.test(conditions.join()),
    minutes: length,
    isCare: true,
    isThoughtOut: true,
    ...(day === 'oneArm' && { light: ['rowOneArm', 'overhead'] as const }),
    ...(canPull(facts) && { light: ['rowHeld', 'rowLight', 'rowSeated'] as const }),
    // Many things, and little of each, tire nobody, but who pays for it tomorrow does few.
    ...(day === 'tired' ? { most: 4 } : !isGym && !isCalm && day !== 'steady' && { most: 6 }),
    isLed: day === 'balance' || day === 'wheels',
    isCalm,
    better: findBetter(day, facts),
    ...(ways.includes('in rounds') && { pace: 'rounds' as const }),
    ...(ways.includes('easy') && { effort: 'easy' as const }),
  };
}
const MARCHED_MINUTES = 4;
const OF_TRUNK = /back|^Neck|^Abdominal/;
