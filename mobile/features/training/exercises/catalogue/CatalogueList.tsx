import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import type { FlashListRef } from '@shopify/flash-list';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LongList } from '#/components/lists/LongList';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { Separator } from '#/components/rows/Separator';
import { PAGE_FADE_ROOM, PageFade } from '#/components/tab-bar/PageFade';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useUnderHeaderTopPad, useWorkspaceChrome, writeChromeScrollY } from '#/shell/chrome/workspaceChrome';
import { useAnnouncedResults } from '#/hooks/useAnnouncedResults';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useOpenExercise } from '../list/useOpenExercise';
import { ExerciseSkeleton } from '../list/ExerciseSkeleton';
import { NoExercises } from '../list/NoExercises';
import { useListColumns } from '../list/useListColumns';
import { useFavoriteCodes } from '../list/useFavoriteCodes';
import type { ExerciseSortOption } from '../recents/recentExercises';
import type { RecentExercise } from '../recents/useRecentExercises';
import { isNarrowQuery } from './catalogueFilters';
import { ExerciseCard } from './ExerciseCard';
import { FoundActivity } from './FoundActivity';
import { SwipeRevealRelatedRow } from './SwipeRevealRelatedRow';
import type { useCatalogueResults } from './useCatalogueResults';

interface CatalogueListProps {
  results: ReturnType<typeof useCatalogueResults>;
  /** Null until they are known: they stand above everything else. */
  recents: readonly RecentExercise[] | null;
  /** Everything that the person has done. */
  used: readonly RecentExercise[];
  search: string;
  sort: ExerciseSortOption;
}

const NONE: readonly RecentExercise[] = [];
const MOST_RECENT = 5;
const codeOf = ({ exerciseCode }: ExerciseListItem) => normalizeCode(exerciseCode);

/** The exercises of the catalogue, and above them what the person did lately. */
export function CatalogueList({ results, recents: known, used, search, sort }: CatalogueListProps) {
  const recents = known ?? NONE;
  const { t } = useLocalization();
  const { items, loadMore, shownQuery } = results;
  // During a search, recent exercises would only be in the way.
  useAnnouncedResults(shownQuery?.nameSearch ?? '', items[0] ? nameExercise(items[0], t) : null);
  const isNarrowed = shownQuery !== null && isNarrowQuery(shownQuery);
  const columns = useListColumns();
  const navigation = useRootStackNavigation();
  const chrome = useWorkspaceChrome();
  const paddingTop = useUnderHeaderTopPad(0);
  const paddingBottom = useTabBarPadding(PAGE_FADE_ROOM);
  const favorites = useFavoriteCodes();
  const counts = useMemo(() => new Map(used.map((entry) => [entry.exerciseCode, entry.useCount])), [used]);
  const list = useRef<FlashListRef<ExerciseListItem>>(null);
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [shownQuery, sort]);

  const open = useOpenExercise();
  const renderCard = useCallback(
    (exercise: ExerciseListItem) => (
      <ExerciseCard
        exercise={exercise}
        isFavorite={favorites.has(codeOf(exercise))}
        completionCount={counts.get(codeOf(exercise)) ?? 0}
        onPress={open}
      />
    ),
    [counts, favorites, open],
  );

  // Ordered by use, the list itself begins with them.
  const hasRecentlyUsed = !isNarrowed && sort === 'alphabetical' && recents.length > 0;
  const shownSearch = shownQuery?.nameSearch ?? '';
  const scrollY = chrome?.scrollY;
  // A key press draws the list once, when its results are there.
  const drawnList = useMemo(
    () => (
      <LongList
        ref={list}
        data={items}
        renderItem={({ item }) => renderCard(item)}
        extraData={renderCard}
        numColumns={columns}
        keyExtractor={(item, index) => codeOf(item) || String(index)}
        ListHeaderComponent={
          hasRecentlyUsed ? (
            <RecentlyUsed recents={recents.slice(0, MOST_RECENT)} renderCard={renderCard} onOpen={open} />
          ) : (
            <FoundActivity search={shownSearch} />
          )
        }
        contentContainerStyle={{ paddingTop, paddingBottom }}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => writeChromeScrollY(scrollY, nativeEvent.contentOffset.y)}
        onEndReached={loadMore}
        onEndReachedThreshold={1}
      />
    ),
    [
      columns,
      hasRecentlyUsed,
      items,
      loadMore,
      open,
      paddingBottom,
      paddingTop,
      recents,
      renderCard,
      scrollY,
      shownSearch,
    ],
  );
  const isComing = shownQuery === null || (known === null && !isNarrowed);
  if (items.length > 0 && !isComing) {
    return (
      <>
        {drawnList}
        <PageFade />
      </>
    );
  }
  if (isComing) {
    return (
      <View style={{ paddingTop }}>
        <ExerciseSkeleton />
      </View>
    );
  }
  return (
    <View style={{ paddingTop }}>
      <FoundActivity search={shownSearch} />
      <NoExercises
        search={shownSearch}
        onCreate={() => navigation.navigate('CreateExercise', { exerciseName: search })}
      />
    </View>
  );
}

interface RecentlyUsedProps {
  recents: readonly RecentExercise[];
  renderCard: (exercise: ExerciseListItem) => React.ReactNode;
  onOpen: (exercise: ExerciseListItem) => void;
}

function RecentlyUsed({ recents, renderCard, onOpen }: RecentlyUsedProps) {
  const { t } = useLocalization();
  const [openCode, setOpenCode] = useState<string | null>(null);
  return (
    <View>
      <SectionTitle title={t('Recently Used')} style={styles.heading} />
      {recents.map(({ exercise, exerciseCode }) => (
        <SwipeRevealRelatedRow
          key={exerciseCode}
          exercise={exercise}
          openCode={openCode}
          onOpenChange={setOpenCode}
          onToggleRelated={onOpen}
          deferRelatedResolution
        >
          {renderCard(exercise)}
        </SwipeRevealRelatedRow>
      ))}
      <Separator mx={16} className="my-2" />
      <SectionTitle title={t('All Exercises')} style={styles.heading} />
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: spacing.lg },
});
