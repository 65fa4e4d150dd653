import useSWR, { useSWRConfig } from 'swr';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';
import { readRecentBuilds, readRecentBuildsForBrand, recordRecentBuild } from './recentBuilds';

const KEY = 'recent-builds';

/** What the person put together lately: in one restaurant, or in all. */
export function useRecentBuilds(brandSlug?: string) {
  const { userId } = useNutritionIdentity();
  const { data: builds = [] } = useSWR([KEY, userId, brandSlug], () =>
    brandSlug === undefined ? readRecentBuilds(userId) : readRecentBuildsForBrand(userId, brandSlug),
  );
  return builds;
}

/** Remembers a build, and shows it wherever such builds are listed. */
export function useRecordBuild() {
  const { userId } = useNutritionIdentity();
  const { mutate } = useSWRConfig();
  return async (build: Parameters<typeof recordRecentBuild>[1]) => {
    await recordRecentBuild(userId, build);
    await mutate((key) => Array.isArray(key) && key[0] === KEY);
  };
}
