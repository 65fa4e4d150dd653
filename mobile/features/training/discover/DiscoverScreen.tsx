import type { DiscoverSection } from '@corvanta/shared/src/training/discover/DiscoverFeed';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorState } from '#/components/feedback/ErrorState';
import { SearchInput } from '#/components/inputs/SearchInput';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing, tabColumn } from '#/components/type/tokens';
import { CorvantaTourProvider } from '#/features/tours/guided-tours/CorvantaTourProvider';
import { TourAutoStart } from '#/features/tours/guided-tours/TourAutoStart';
import { discoverTour } from '#/features/tours/guided-tours/tourRegistry';
import { TourZone } from '#/features/tours/guided-tours/TourZone';
import { PlanDoors } from '#/features/training/programs/PlanDoors';
import { useGetDiscoverFeed } from '#/lib/api/hooks/useGetDiscoverFeed.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FloatingChrome } from '#/shell/chrome/FloatingChrome';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useIsWorkspaceActive } from '#/shell/requests/activeWorkspace';
import { DiscoverResults } from './search/DiscoverResults';
import { DiscoverSectionBlock } from './DiscoverSectionBlock';
import { canOpen, useDiscoverPickActions } from './useDiscoverPickActions';

/** Programs and workouts to try next, and a search over everything that others share. */
export const DiscoverScreen = () => (
  <CorvantaTourProvider tour={discoverTour}>
    <DiscoverScreenContent />
  </CorvantaTourProvider>
);

function DiscoverScreenContent() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const scrollY = useSharedValue(0);
  const { openItem, openSection, openPrograms } = useDiscoverPickActions();
  const { data, error, mutate } = useGetDiscoverFeed();
  const sections = (data?.data.sections ?? []).flatMap(toShown);
  const [text, setText] = useState('');
  const isSearch = text.trim() !== '';
  const isTraining = useIsWorkspaceActive('workout');
  const isInFront = useIsFocused();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <TourAutoStart
        tour={discoverTour}
        enabled={isTraining && isInFront && !isSearch && sections.length > 0}
      />
      <FloatingChrome
        title={t('Discover')}
        topInset={top}
        scrollY={scrollY}
        secondary={
          <TourZone
            stepKey="search"
            name={t('Look for anything')}
            description={t('Programs, workouts, recipes and people, by name.')}
            style={styles.search}
          >
            <SearchInput
              value={text}
              onChangeText={setText}
              placeholder={t('Search workouts, recipes and people')}
            />
          </TourZone>
        }
      >
        {isSearch ? (
          <WorkspaceScroll wide contentStyle={styles.content}>
            <DiscoverResults text={text} onItemPress={openItem} />
          </WorkspaceScroll>
        ) : (
          <WorkspaceScroll wide contentStyle={styles.content}>
            <TourZone
              stepKey="doors"
              name={t('Bring your own plan')}
              description={t('Write one, or paste one that you have.')}
            >
              <PlanDoors />
            </TourZone>
            {sections.map((section) => (
              <DiscoverSectionBlock
                key={section.discoverSectionId}
                section={section}
                onItemPress={openItem}
                onOpen={section.layout === 'HorizontalScroll' ? openSection : undefined}
              />
            ))}
            {sections.length > 0 && (
              <Button
                title={t('All programs')}
                icon="albums-outline"
                variant="secondary"
                onPress={openPrograms}
              />
            )}
            {!data && error && (
              <ErrorState title={t('Discover could not be loaded')} onRetry={() => void mutate()} />
            )}
            {!data && !error && <LoadingShelves />}
          </WorkspaceScroll>
        )}
      </FloatingChrome>
    </View>
  );
}

function toShown(section: DiscoverSection): DiscoverSection | [] {
  const items = section.items.filter(canOpen);
  return section.isActive === false || items.length === 0 ? [] : { ...section, items };
}

const LoadingShelves = () =>
  [0, 1, 2].map((shelf) => (
    <View key={shelf} style={styles.skeleton}>
      <Bone width="50%" height={22} delay={shelf * 100} />
      <Bone height={shelf === 0 ? 190 : 140} delay={shelf * 100} />
    </View>
  ));

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: spacing['2xl'] },
  search: { ...tabColumn, paddingBottom: spacing.sm },
  skeleton: { gap: spacing.md },
});
