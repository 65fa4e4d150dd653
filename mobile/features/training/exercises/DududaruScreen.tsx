import { useIsFocused } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { CorvantaTourProvider } from '#/features/tours/guided-tours/CorvantaTourProvider';
import { TourAutoStart } from '#/features/tours/guided-tours/TourAutoStart';
import { dududaruTour } from '#/features/tours/guided-tours/tourRegistry';
import { useIsWorkspaceActive } from '#/shell/requests/activeWorkspace';
import { CatalogueBar } from './catalogue/CatalogueBar';
import { countFilters, NO_FILTERS, toCatalogueQuery } from './catalogue/catalogueFilters';
import { CatalogueList } from './catalogue/CatalogueList';
import { DududaruChrome } from './catalogue/DududaruChrome';
import { DududaruFilterModal } from './catalogue/DududaruFilterModal';
import { readDududaruSortOptionSync, saveDududaruSortOption } from './catalogue/sortOption';
import { SortSheet } from './catalogue/SortSheet';
import { useCatalogueResults } from './catalogue/useCatalogueResults';
import type { ExerciseSortOption } from './recents/recentExercises';
import { useRecentExercises } from './recents/useRecentExercises';
import { useWarmExerciseScreens } from './useWarmExerciseScreens';

/** "The Dududaru": every exercise there is, to look around in. */
export const DududaruScreen = () => (
  <CorvantaTourProvider tour={dududaruTour}>
    <Catalogue />
  </CorvantaTourProvider>
);

function Catalogue() {
  const scrollY = useSharedValue(0);
  useWarmExerciseScreens();
  const [search, setSearch] = useState('');
  const [filters, setFilters] = useState(NO_FILTERS);
  const [sort, setSort] = useState(readDududaruSortOptionSync);
  const [openSheet, setOpenSheet] = useState<'filter' | 'sort' | null>(null);
  const isFocused = useIsFocused();
  // Somebody who comes back from a workout has used others.
  const { recents, used, isKnown } = useRecentExercises(isFocused);
  const query = useMemo(
    () => toCatalogueQuery(search, filters, sort, used ?? recents),
    [filters, recents, search, sort, used],
  );
  const results = useCatalogueResults(query);
  // A list ordered by use would change under the eyes once all workouts have been read.
  const isInOrder = sort === 'alphabetical' || (used !== null && !results.isLoading);
  const [isReady, setReady] = useState(false);
  if (!isReady && isKnown && isInOrder) setReady(true);
  const openCategory = useCallback(
    (shelfCode: string | undefined) => setFilters((now) => ({ ...now, shelfCode })),
    [],
  );

  const isInFront = isFocused && openSheet === null;
  const isTraining = useIsWorkspaceActive('workout');
  const isLookingAround = search === '' && results.items.length > 0;

  const closeSheet = useCallback(() => setOpenSheet(null), []);
  const chooseSort = useCallback((option: ExerciseSortOption) => {
    setSort(option);
    void saveDududaruSortOption(option);
    setOpenSheet(null);
  }, []);

  return (
    <DududaruChrome
      scrollY={scrollY}
      secondary={
        <CatalogueBar
          search={search}
          onSearch={setSearch}
          categoryCode={filters.shelfCode}
          onOpenCategory={openCategory}
          filterCount={countFilters(filters)}
          onFilter={() => setOpenSheet('filter')}
          onSort={() => setOpenSheet('sort')}
        />
      }
    >
      <TourAutoStart tour={dududaruTour} enabled={isInFront && isTraining && isLookingAround} />
      <CatalogueList
        results={results}
        recents={isReady ? recents : null}
        used={used ?? recents}
        search={search.trim()}
        sort={sort}
      />
      <DududaruFilterModal
        visible={openSheet === 'filter'}
        onClose={closeSheet}
        filters={filters}
        onChange={setFilters}
        resultCount={results.totalCount}
      />
      <SortSheet visible={openSheet === 'sort'} onClose={closeSheet} sort={sort} onChoose={chooseSort} />
    </DududaruChrome>
  );
}
