// Reads meals as the app does, without a connection and with one, and prints those whose energy is off.
// `npx node scripts/measureMeals.ts [FILE]`: a meal a line, with its country, what was typed, its energy and its protein.
import { readFileSync } from 'node:fs';
import { FoodEngine, type FoodResolver } from '@corvanta/shared/src/food/food-engine/FoodEngine';
import { ENGLISH } from '@corvanta/shared/src/food/food-engine/language/english';
import { SPANISH } from '@corvanta/shared/src/food/food-engine/language/spanish';
import { createResolvers } from '@corvanta/shared/src/food/food-engine/look-ups/createResolvers';
import { findPendingRequests } from '@corvanta/shared/src/food/food-engine/pendingRequests';
import { readDescription } from '@corvanta/shared/src/food/food-engine/readDescription';
import type { LookupResolution } from '@corvanta/shared/src/food/food-engine/types';
import '../content/foods/writeFoods.ts';
import { searchFoods } from '../server/src/food/foods/findFoods.ts';
import { composeDish, getFoodNodes, readMeal } from '../server/src/food/foods/readMeal.ts';

const [file = 'content/foods/everydayMeals.tsv'] = process.argv.slice(2);
const LANGUAGES: Record<string, string> = {
  us: 'English',
  uk: 'English',
  mx: 'Spanish',
  co: 'Spanish',
  es: 'Spanish',
};
const CATALOG_RESULTS = 10;

const newEngine = (language: string) =>
  new FoodEngine(getFoodNodes(), 0, language === 'English' ? [ENGLISH] : [SPANISH, ENGLISH]);
const engines: Record<string, FoodEngine> = {
  English: newEngine('English'),
  Spanish: newEngine('Spanish'),
};

/** What the server answers the app. None of its restaurants is in the list. */
const server = createResolvers({
  loadBrandIndex: () => Promise.resolve(undefined),
  loadBrandMenu: () => Promise.reject(new Error('no menus')),
  searchCatalog: (query) =>
    Promise.resolve([composeDish(query) ?? [], searchFoods(query, CATALOG_RESULTS)].flat()),
  readWithAi: (text) => Promise.resolve(readMeal(text)),
});

async function read(text: string, engine: FoodEngine, resolvers: readonly FoodResolver[]) {
  const lines = [{ id: 'line', text }];
  const resolved = new Map<string, LookupResolution>();
  const first = readDescription(lines, {}, new Map(), engine);
  for (const { key, request } of findPendingRequests(first, lines, resolved, engine)) {
    const found = await engine.ask(request, resolvers);
    if (found) resolved.set(key, found);
  }
  const { items } = resolved.size > 0 ? readDescription(lines, {}, resolved, engine) : first;
  const sum = (key: 'kcal' | 'proteinG') =>
    items.reduce((total, { nutrients }) => total + (nutrients[key] ?? 0), 0);
  return {
    kcal: sum('kcal'),
    proteinG: sum('proteinG'),
    isKnown: items.length > 0 && items.every(({ nutrients }) => nutrients.kcal !== null),
    foods: items.map(({ label, grams }) => `${label} ${Math.round(grams)} g`).join('; '),
  };
}

const VERDICTS = ['unknown', 'below half', 'above double', 'outside a quarter', 'right'] as const;

/** A few calories or grams more or less are none. */
const isNear = (value: number, wanted: number, least: number) =>
  Math.abs(value - wanted) <= Math.max(least, wanted / 4);

function judge({ kcal, isKnown }: Awaited<ReturnType<typeof read>>, wanted: number) {
  if (!isKnown) return 'unknown';
  if (isNear(kcal, wanted, 10)) return 'right';
  if (kcal < wanted / 2) return 'below half';
  return kcal > wanted * 2 ? 'above double' : 'outside a quarter';
}

interface Result {
  way: string;
  groups: string[];
  verdict: (typeof VERDICTS)[number];
  hasProtein: boolean;
  told: string;
}

const results: Result[] = [];
for (const line of readFileSync(file, 'utf8').trim().split('\n')) {
  const [country = '', text = '', kcal = '', proteinG = ''] = line.split('\t');
  const language = LANGUAGES[country] ?? 'English';
  const ways = {
    offline: await read(text, engines[language] ?? newEngine(language), []),
    // What was looked up for one meal is no help with the next.
    online: await read(text, newEngine(language), server),
  };
  for (const [way, reading] of Object.entries(ways)) {
    results.push({
      way,
      groups: [country, language],
      verdict: judge(reading, Number(kcal)),
      hasProtein: isNear(reading.proteinG, Number(proteinG), 5),
      told: [country, text, kcal, Math.round(reading.kcal), reading.foods].join(' | '),
    });
  }
}

for (const verdict of VERDICTS.filter((one) => one !== 'right')) {
  console.log(`\n# ${verdict}: country, meal, kcal, as read, foods`);
  const off = results.filter((result) => result.verdict === verdict);
  for (const told of new Set(off.map((result) => result.told))) {
    const ways = off.flatMap((result) => (result.told === told ? result.way : []));
    console.log(ways.length > 1 ? told : `${told} (${ways.join('')} only)`);
  }
}

const groups = [...new Set(results.flatMap((result) => result.groups))];
const shares = ['offline', 'online'].flatMap((way) =>
  groups.map((group) => {
    const own = results.filter((result) => result.way === way && result.groups.includes(group));
    const share = (some: readonly Result[]) => Math.round((some.length / own.length) * 1000) / 10;
    return {
      way,
      group,
      ...Object.fromEntries(
        VERDICTS.map((verdict) => [verdict, share(own.filter((one) => one.verdict === verdict))]),
      ),
      'protein right': share(own.filter(({ hasProtein }) => hasProtein)),
    };
  }),
);
console.log('\nOf 100 meals');
console.table(shares);
