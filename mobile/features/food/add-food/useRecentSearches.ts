import useSWR from 'swr';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';
import {
  clearRecentSearches,
  readRecentSearches,
  recordSearchUse,
  removeRecentSearch,
} from './recentSearches';

/** What the signed-in person searched for, the newest first. */
export function useRecentSearches() {
  const { userId } = useNutritionIdentity();
  const { data: searches = [], mutate } = useSWR(['recent-searches', userId], () =>
    readRecentSearches(userId),
  );
  const after = (change: Promise<void>) => change.then(() => mutate());
  return {
    searches,
    record: (text: string) => after(recordSearchUse(userId, text)),
    remove: (text: string) => after(removeRecentSearch(userId, text)),
    clear: () => after(clearRecentSearches(userId)),
  };
}
