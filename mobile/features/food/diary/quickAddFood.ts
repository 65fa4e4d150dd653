import { toQuickEntry, type TypedFood } from '@corvanta/shared/src/nutrition/diary/toQuickEntry';
import { newDiaryEntryId, storeDiaryEntry } from './storeDiaryEntry';

type QuickAddOptions = Omit<TypedFood, 'diaryEntryId'> & { diaryEntryId?: string | undefined };

/** Writes typed calories and macros into the diary, of no particular food, and gives the entry's id. */
export const quickAddFood = (
  _creatorProfileId: string,
  { diaryEntryId = newDiaryEntryId(), ...typed }: QuickAddOptions,
): Promise<string> => storeDiaryEntry(toQuickEntry({ ...typed, diaryEntryId }));
