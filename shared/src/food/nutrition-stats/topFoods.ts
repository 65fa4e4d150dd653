import type { EatenEntry, MacroSnapshot } from '../nutrition/diary/DiaryEntry.ts';
import { entryMacros } from '../nutrition/diary/entryMacros.ts';

export interface TopFood {
  name: string;
  brand: string | null;
  count: number;
  totalKcal: number;
}

/** What is logged most often. */
export function topFoods(entries: readonly EatenEntry[], limit = 10): TopFood[] {
  const foods = new Map<string, TopFood>();
  for (const entry of entries) {
    const eaten: MacroSnapshot = entry.macroSnapshot ?? entry.quickAddMacros ?? {};
    const name = eaten.name?.trim();
    if (!name) continue;
    const key = name.toLowerCase();
    let food = foods.get(key);
    if (!food) foods.set(key, (food = { name, brand: eaten.brand ?? null, count: 0, totalKcal: 0 }));
    food.count += 1;
    food.totalKcal += entryMacros(entry).kcal;
  }
  return [...foods.values()].sort((a, b) => b.count - a.count || b.totalKcal - a.totalKcal).slice(0, limit);
}
