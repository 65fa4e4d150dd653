import type { GooglePlaceSuggestion } from '@corvanta/shared/src/gyms/googlePlaces';
import type { GymLocation } from '@corvanta/shared/src/people/squads/GymLocation';
import { useDebounce } from '#/hooks/useDebounce';
import { useGetGymLocations } from '#/lib/api/hooks/useGetGymLocations.generated';
import { useGooglePlacesSearch } from './useGooglePlacesSearch';

export type FoundGym = { kind: 'known'; gym: GymLocation } | { kind: 'place'; place: GooglePlaceSuggestion };

const TYPING_MS = 300;

/** The gyms that a text may mean: those that the server knows, and others on the map. */
export function useGymSearch(text: string) {
  const typed = text.trim();
  const search = useDebounce(typed, TYPING_MS);
  const { data, error } = useGetGymLocations(
    { search, page: 1, pageSize: 20 },
    { shouldFetch: search !== '' },
  );
  const { suggestions, isSearching, ...places } = useGooglePlacesSearch(search);
  const known = search === '' ? [] : (data?.data ?? []);
  const knownPlaces = new Set(known.map(({ googlePlaceId }) => googlePlaceId));
  const gyms: FoundGym[] = [
    ...known.map((gym) => ({ kind: 'known' as const, gym })),
    ...suggestions
      .filter(({ placeId }) => !knownPlaces.has(placeId))
      .map((place) => ({ kind: 'place' as const, place })),
  ];
  return {
    ...places,
    gyms: typed === '' ? [] : gyms,
    isSearching: typed !== '' && (typed !== search || isSearching || (!data && !error)),
  };
}
