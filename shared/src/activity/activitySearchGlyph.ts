interface SearchableActivity {
  id: string;
  label: string;
  /** The smallest is the most popular. */
  popularity: number;
}

/** These would match words that people use with another meaning. */
const LEFT_OUT = new Set([
  'traditional_strength_training',
  'functional_strength_training',
  'adaptive_strength_training',
  'core_training',
  'cross_training',
  'flexibility',
  'cooldown',
  'preparationAndRecovery',
  'sleep',
  'sauna',
  'steam_room',
  'cold_plunge',
  'cold_shower',
  'all',
  'other',
  'play',
]);

const STOP_WORDS = new Set(
  (
    'with and pace hot girl desk meeting walker cane virtual commute recumbent hand table cold jump rope stair ' +
    'cross country american australian fitness sports disc dog mixed body'
  ).split(' '),
);

const ALIASES = [
  ['outdoor', 'trail_run'],
  ['bike', 'ride'],
  ['cycling', 'ride'],
] as const;

/** Finds the activity that a search text means, by the first of its words that any activity's name has. */
export function createActivitySearchGlyph(activities: readonly SearchableActivity[]) {
  const idByToken = new Map<string, string>();
  for (const { id, label } of activities.toSorted((a, b) => a.popularity - b.popularity)) {
    if (LEFT_OUT.has(id)) continue;
    for (const word of toWords(label)) {
      const token = labelToken(word);
      if (!STOP_WORDS.has(word) && !idByToken.has(token)) idByToken.set(token, id);
    }
  }
  for (const [word, id] of ALIASES) idByToken.set(stem(word), id);

  return (search: string): string | null => {
    const found = toWords(search).flatMap((word) => idByToken.get(stem(word)) ?? idByToken.get(word) ?? []);
    return found[0] ?? null;
  };
}

export const toWords = (text: string) =>
  text
    .toLowerCase()
    .split(/[^a-z]+/)
    .filter((word) => word.length >= 3);

/** "running" and "run" are one word, "rowing" and "row" are not: so short a stem could be anything. */
function labelToken(word: string): string {
  const stemmed = stem(word);
  return stemmed.length >= 4 || word.length <= 4 ? stemmed : word;
}

const ENDINGS = [
  ['ing', 5],
  ['es', 4],
  ['s', 3],
  ['e', 3],
] as const;

function stem(word: string): string {
  const [ending = ''] =
    ENDINGS.find(([end, longerThan]) => word.endsWith(end) && word.length > longerThan) ?? [];
  const stemmed = word.slice(0, word.length - ending.length);
  return stemmed.length > 2 && stemmed.at(-1) === stemmed.at(-2) ? stemmed.slice(0, -1) : stemmed;
}
