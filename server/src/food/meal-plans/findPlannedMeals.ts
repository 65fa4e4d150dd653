import type { MealPlanDocument, MealPlanMeal } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { dateForDayIndex, dayIndexForDate } from '@corvanta/shared/src/food/meal-plans/planDates';
import { addDaysYmd, parseYmd } from '@corvanta/shared/src/utils/localDay';
import { MEALS } from './readOnlyMeals.ts';

const WEEKDAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'];
const WEEKDAY = new RegExp(`\\b(${WEEKDAYS.join('|')})(?:s|nes|rs|ur|urs)?(?:days?)?\\b`, 'g');
/** Sunday is 0. */
export const readWeekdays = (words: string) =>
  [...words.matchAll(WEEKDAY)].map(([, day = '']) => WEEKDAYS.indexOf(day));

const DAY_NUMBER = /\bday (\d+)\b/g;
/** In Britain, it is a meal. */
const TEA = /(?<=\b(?:\w+day|day \d+|tonight|tomorrow)(?:['’ ]?s)? )tea\b/;

/** The meals of a plan that somebody names by their day: "Tuesday's dinner", "day 2". None where they name no day. */
export function findPlannedMeals(plan: MealPlanDocument, words: string, today: string): MealPlanMeal[] {
  const text = words.toLowerCase().replace(TEA, 'dinner');
  const weekdays = readWeekdays(text);
  const isNamed = (index: number) => {
    const date = dateForDayIndex(plan, index);
    return date !== null && weekdays.includes(parseYmd(date).getDay());
  };
  const ahead = [
    /\b(?:today|tonight)\b/.test(text) ? dayIndexForDate(plan, today) : null,
    /\btomorrow\b/.test(text) ? dayIndexForDate(plan, addDaysYmd(today, 1)) : null,
  ];
  const numbered = [...text.matchAll(DAY_NUMBER)].map(([, day]) => Number(day) - 1);
  const days = plan.days.filter(
    (_day, index) => isNamed(index) || numbered.includes(index) || ahead.includes(index),
  );
  const slots = MEALS.flatMap(([name, slot]) => (new RegExp(`\\b(?:${name})\\b`).test(text) ? slot : []));
  return days.flatMap(({ meals }) => meals).filter(({ slot }) => slots.length === 0 || slots.includes(slot));
}
