/*
 * Turns typed words into a search and its answer into blocks on the screen. The text is trimmed
 * and held back until typing rests, then asked for, and toResultBlocks shapes the answer by the
 * chosen filter. The filter is no part of the request: a chip or "See all" cuts the same answer
 * anew. Where there are no blocks, an error, an empty state or bones take their place.
 */
import type { DiscoverContentItem } from '@corvanta/shared/src/training/discover/DiscoverFeed';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { Bone } from '#/components/kit/Bone';
import { EmptyState } from '#/components/kit/EmptyState';
import { Section } from '#/components/rows/Section';
import { spacing } from '#/components/type/tokens';
import { ProfileRow } from '#/features/people/follows/ProfileRow';
import { useAnnouncedResults } from '#/hooks/useAnnouncedResults';
import { useDebounce } from '#/hooks/useDebounce';
import { useSearchDiscover } from '#/lib/api/hooks/useSearchDiscover.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DiscoverFeedCard } from '../DiscoverFeedCard';
import { DiscoverSectionBlock } from '../DiscoverSectionBlock';
import {
  type DiscoverResultEntry,
  nameOfFirstResult,
  type SearchFilter,
  toResultBlocks,
} from './resultBlocks';

interface DiscoverResultsProps {
  /**
   * As it stands in the field, it is trimmed here.
   */
  text: string;
  onItemPress: (item: DiscoverContentItem) => void;
}

const TYPING_MS = 300;

/** What Discover has for some words: people, programs, workouts and recipes. */
export function DiscoverResults({ text, onItemPress }: DiscoverResultsProps) {
  const { t } = useLocalization();
  const [filter, setFilter] = useState<SearchFilter>('all');
  // Lags behind the field while someone types, so for a moment search and text differ.
  const search = useDebounce(text.trim(), TYPING_MS);
  // Empty words are not asked for. While new words load, the former results stay in data, so the
  // list does not fall back to bones at each change.
  const { data, error, isLoading, mutate } = useSearchDiscover(
    { search },
    { shouldFetch: search !== '', query: { keepPreviousData: true } },
  );
  const blocks = toResultBlocks(data?.data, filter, t);
  // Results kept from former words must not pass for an answer to the new ones. When "squat"
  // becomes "squats", this is false until the debounce has caught up and loading has ended.
  const isAnswered = data !== undefined && !isLoading && search === text.trim();
  // Undefined while no answer stands or the search failed, null when the answer holds nothing.
  useAnnouncedResults(search, isAnswered && !error ? nameOfFirstResult(blocks, t) : undefined);
  const filters: { value: SearchFilter; label: string }[] = [
    { value: 'all', label: t('All') },
    { value: 'creators', label: t('People') },
    { value: 'programs', label: t('Programs') },
    { value: 'workouts', label: t('Workouts') },
    { value: 'recipes', label: t('Recipes') },
  ];
  // The fixed keys are enough, since each kind makes one block at most.
  const draw = (entry: DiscoverResultEntry) => {
    switch (entry.type) {
      case 'creators':
        return (
          <Section
            key="creators"
            title={t('People')}
            {...(entry.totalCount > entry.creators.length && {
              action: t('See all'),
              actionLabel: t('See all people'),
              // Shows the whole kind in place. The count then equals the length of the list, so
              // the action disappears.
              onAction: () => setFilter('creators'),
            })}
          >
            {entry.creators.map((person) => (
              <ProfileRow key={person.creatorProfileId} person={person} />
            ))}
          </Section>
        );
      case 'section': {
        const { section } = entry;
        // Nine programs found and four shown make a cut section. A missing total counts as 0 and
        // offers no way to more.
        const isCut = (section.totalAvailable ?? 0) > section.items.length;
        return (
          <DiscoverSectionBlock
            key={section.discoverSectionId}
            section={section}
            onItemPress={onItemPress}
            {...(isCut && { onOpen: () => setFilter(entry.filter) })}
          />
        );
      }
      case 'recipes':
        return (
          <Section
            key="recipes"
            title={t('Recipes')}
            {...(entry.totalCount > entry.recipes.length && {
              action: t('See all'),
              actionLabel: t('See all recipes'),
              onAction: () => setFilter('recipes'),
            })}
          >
            {entry.recipes.map((item) => (
              <DiscoverFeedCard key={item.contentId} item={item} variant="list" onItemPress={onItemPress} />
            ))}
          </Section>
        );
    }
  };
  // The error shows only when there is no data to fall back on, and the empty state only once the
  // present words are answered. Until then bones hold the place.
  return (
    <View style={styles.results}>
      <View style={styles.filters}>
        <ChipScroll>
          {filters.map(({ value, label }) => (
            <Chip key={value} label={label} active={value === filter} onPress={() => setFilter(value)} />
          ))}
        </ChipScroll>
      </View>
      {blocks.map(draw)}
      {blocks.length === 0 &&
        (error && !data ? (
          <ErrorState title={t('Nothing could be searched')} onRetry={() => void mutate()} />
        ) : isAnswered ? (
          <EmptyState
            icon="search-outline"
            title={t('Nothing is called that')}
            message={t('Try another word.')}
          />
        ) : (
          <>
            <Bone height={64} borderRadius={16} />
            <Bone height={180} borderRadius={16} />
          </>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  results: { gap: spacing['2xl'] },
  // The row reaches to the screen's edges.
  filters: { marginHorizontal: -spacing.lg, marginBottom: -spacing.lg },
});
