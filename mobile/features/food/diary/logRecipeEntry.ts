import { type EatenRecipe, toRecipeEntry } from '@corvanta/shared/src/nutrition/diary/toRecipeEntry';
import { newDiaryEntryId, storeDiaryEntry } from './storeDiaryEntry';

type RecipeOptions = Omit<EatenRecipe, 'diaryEntryId'> & { diaryEntryId?: string | undefined };

/** Writes some servings of a recipe into the diary and gives the entry's id. */
export const logRecipeEntry = ({
  diaryEntryId = newDiaryEntryId(),
  ...eaten
}: RecipeOptions): Promise<string> => storeDiaryEntry(toRecipeEntry({ ...eaten, diaryEntryId }));
