import type { Phrase } from '../../localization/phrase.ts';
import type { MealPlanDocument, MealPlanItem, MealPlanLibrary } from './MealPlanDocument.ts';
import { mealName, selectedOption } from './mealTexts.ts';
import { dayTotals, daysTotals, mealTotals } from './planTotals.ts';

export interface MealPlanCardSummary {
  dayCount: number;
  /** Averages of the days with food, unrounded. */
  perDay: { kcal: number; proteinG: number; carbG: number; fatG: number } | null;
  meals: MealCardRow[];
  imageUrl: string | null;
}

export interface MealCardRow {
  id: string;
  name: Phrase;
  title: string | null;
  /** Items beside the one that gives the title. */
  extraCount: number;
  imageUrl: string | null;
  kcal: number;
}

/** A whole plan, or what a list tells of one. */
type Listed = Partial<Pick<MealPlanDocument, 'days' | 'library' | 'coverImage'>> & { dayCount?: number };

const NO_LIBRARY: MealPlanLibrary = { recipes: {}, foods: {} };

/** What a card shows of a plan: its size, its numbers and one day of it. */
export function mealPlanCardSummary({
  days = [],
  library = NO_LIBRARY,
  coverImage,
  dayCount = 0,
}: Listed): MealPlanCardSummary {
  const planned = days.filter((day) => dayTotals(day, library).kcal > 0);
  const sample = planned[0] ?? days[0];
  const meals = (sample?.meals ?? [])
    .toSorted((a, b) => a.order - b.order)
    .flatMap((meal): MealCardRow[] => {
      const items = selectedOption(meal).items.toSorted((a, b) => a.order - b.order);
      const lead = items.find(({ kind }) => kind === 'RECIPE') ?? items[0];
      if (!lead) return [];
      const pictures = [lead, ...items].map((item) => snapshotOf(item, library)?.imageUrl);
      return [
        {
          id: meal.id,
          name: mealName(meal),
          title: lead.title?.trim() || (snapshotOf(lead, library)?.name ?? null),
          extraCount: items.length - 1,
          imageUrl: pictures.find(Boolean) ?? null,
          kcal: mealTotals(meal, library).kcal,
        },
      ];
    });
  return {
    dayCount: days.length || dayCount,
    perDay: planned.length > 0 ? averageOf(daysTotals(planned, library), planned.length) : null,
    meals,
    imageUrl: coverImage?.fileUrl ?? meals.find(({ imageUrl }) => imageUrl)?.imageUrl ?? null,
  };
}

const averageOf = ({ kcal, proteinG, carbG, fatG }: ReturnType<typeof daysTotals>, count: number) => ({
  kcal: kcal / count,
  proteinG: proteinG / count,
  carbG: carbG / count,
  fatG: fatG / count,
});

function snapshotOf(item: MealPlanItem, { recipes, foods }: MealPlanLibrary) {
  switch (item.kind) {
    case 'RECIPE':
      return recipes[item.snapshotKey];
    case 'FOOD':
      return foods[item.snapshotKey];
    case 'QUICK_ADD':
    case 'NOTE':
      return undefined;
  }
}
