import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { findHere } from '#/lib/places/findHere';
import { RouteFilterSheet } from './list/RouteFilterSheet';
import { RouteList } from './list/RouteList';
import { SegmentList } from './list/SegmentList';
import { NO_WISHES, type RouteWishes } from './list/useWays';

type Section = 'routes' | 'segments';

/** Where to go next: routes to follow, and segments to race along. */
export function ActivityRoutes() {
  const { t } = useLocalization();
  const [section, setSection] = useState<Section>('routes');
  const [isFiltering, setFiltering] = useState(false);
  const { wishes, change, clear } = useWishes();
  const isOfRoutes = section === 'routes';
  const isFiltered =
    Boolean(wishes.activityType) || (isOfRoutes && Boolean(wishes.surface)) || wishes.distance !== 'any';
  const sections: { value: Section; label: string }[] = [
    { value: 'routes', label: t('Routes') },
    { value: 'segments', label: t('Segments') },
  ];
  const renderHead = (chips: ReactNode) => (
    <>
      <View style={styles.sections}>
        <SegmentedControl
          items={sections}
          value={section}
          onChange={(value) => setSection(value as Section)}
        />
      </View>
      <ChipScroll>
        <Chip
          icon="options-outline"
          label={t('Filter')}
          active={isFiltered}
          onPress={() => setFiltering(true)}
        />
        <Chip
          icon="locate-outline"
          label={t('Nearest')}
          active={wishes.sort === 'nearest'}
          onPress={() => change({ sort: wishes.sort === 'nearest' ? 'popular' : 'nearest' })}
        />
        {chips}
      </ChipScroll>
    </>
  );
  const List = isOfRoutes ? RouteList : SegmentList;
  return (
    <>
      <List wishes={wishes} isFiltered={isFiltered} onClear={clear} renderHead={renderHead} />
      <RouteFilterSheet
        visible={isFiltering}
        wishes={wishes}
        hasSurfaces={isOfRoutes}
        onChange={change}
        onClose={() => setFiltering(false)}
      />
    </>
  );
}

/** The nearest can only be found for somebody whose place is known. */
function useWishes() {
  const { t } = useLocalization();
  const [wishes, setWishes] = useState(NO_WISHES);
  const take = (changes: Partial<RouteWishes>) => setWishes((before) => ({ ...before, ...changes }));
  const change = async (changes: Partial<RouteWishes>) => {
    if (changes.sort !== 'nearest') return take(changes);
    try {
      take({ ...changes, here: await findHere() });
    } catch {
      toast.info(t('Allow Corvanta to see where you are, to find routes nearby.'));
    }
  };
  return {
    wishes,
    change: (changes: Partial<RouteWishes>) => void change(changes),
    clear: () => setWishes(NO_WISHES),
  };
}

const styles = StyleSheet.create({ sections: { paddingHorizontal: spacing.lg } });
