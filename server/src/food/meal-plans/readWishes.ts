/** What the fixed sentences of a request for a plan say. */
export interface PlanWishes {
  /** What should change about the present plan, in free words. Null where a new one is wished for. */
  change: string | null;
  days: number;
  diets: string[];
  kcal: number | null;
  maxMinutes: number | null;
  mealsPerDay: number | null;
  /** What the person has written themselves. */
  rest: string;
}

const KNOWN: readonly RegExp[] = [
  /Build me a \d+ day meal plan(?: that is [^.]+)?\./,
  /Aim for (?:about [\d.]+ calories a day|my usual daily calorie and macro targets)\./,
  /Nothing that takes longer than [\d.]+ minutes to cook\./,
  /Give me breakfast, lunch and dinner every day, plus a snack where it helps hit the calories\./,
  /I have \d+ meals? a day\./,
  /Vary it across the week rather than repeating the same dinner\./,
  // No wish, but what the person always says about themselves.
  /Remember about this plan: [^.]*\.?/,
];

const CHANGE = 'Change my existing meal plan:';
const AFTER_CHANGE = /(Edit the plan I already have|Remember about this plan:)[\s\S]*$/;

export function readWishes(request: string): PlanWishes {
  const [, days, diets = ''] = /Build me a (\d+) day meal plan(?: that is ([^.]+))?\./.exec(request) ?? [];
  const kcal = /about ([\d.]+) calories a day/.exec(request)?.[1];
  const minutes = /longer than ([\d.]+) minutes/.exec(request)?.[1];
  const meals = /I have (\d+) meals? a day/.exec(request)?.[1];
  const rest = KNOWN.reduce((text, sentence) => text.replace(sentence, ''), request);
  return {
    change: request.startsWith(CHANGE)
      ? request
          .slice(CHANGE.length)
          .replace(AFTER_CHANGE, '')
          .replace(/[\s.]+$/, '')
          .trim()
      : null,
    days: Number(days) || 7,
    diets: diets
      .replace('lower carb', 'low-carb')
      .split(/, | and /)
      .filter(Boolean),
    kcal: kcal ? Number(kcal) : null,
    maxMinutes: minutes ? Number(minutes) : null,
    mealsPerDay: meals ? Number(meals) : null,
    rest: rest.replace(/\s+/g, ' ').trim(),
  };
}
