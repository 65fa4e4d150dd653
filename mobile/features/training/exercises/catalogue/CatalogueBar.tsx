import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { SearchInput } from '#/components/inputs/SearchInput';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { TourZone } from '#/features/tours/guided-tours/TourZone';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getAllDududaruCategories } from './categories';

interface CatalogueBarProps extends CategoryPillsProps {
  search: string;
  onSearch: (search: string) => void;
  filterCount: number;
  onFilter: () => void;
  onSort: () => void;
}

interface CategoryPillsProps {
  /** The category that is open. */
  categoryCode: string | undefined;
  onOpenCategory: (code: string | undefined) => void;
}

/** Searches, narrows and orders the catalogue. */
export function CatalogueBar({
  search,
  onSearch,
  categoryCode,
  onOpenCategory,
  filterCount,
  onFilter,
  onSort,
}: CatalogueBarProps) {
  const { t } = useLocalization();
  return (
    <View>
      <View style={styles.row}>
        <TourZone
          stepKey="search"
          name={t('Every exercise there is')}
          description={t('Type a part of its name. Small mistakes are forgiven.')}
          style={styles.search}
        >
          <SearchInput
            value={search}
            onChangeText={onSearch}
            placeholder={t('Search exercises')}
            maxLength={100}
          />
        </TourZone>
        <TourZone
          stepKey="filter"
          name={t('For your muscles and your gym')}
          description={t('Choose what you want to train and what you have at hand.')}
        >
          <BarButton icon="options-outline" label={t('Filter')} count={filterCount} onPress={onFilter} />
        </TourZone>
        <BarButton icon="swap-vertical-outline" label={t('Sort')} onPress={onSort} />
      </View>
      <TourZone
        stepKey="categories"
        name={t('Shelves to look around in')}
        description={t('Without a plan yet? Each shelf holds exercises that go together.')}
      >
        <CategoryPills categoryCode={categoryCode} onOpenCategory={onOpenCategory} />
      </TourZone>
    </View>
  );
}

/** Memoized, so that they aren't drawn again while a person types. */
const CategoryPills = memo(function CategoryPills({ categoryCode, onOpenCategory }: CategoryPillsProps) {
  const { t } = useLocalization();
  return (
    <ChipScroll>
      <Chip label={t('All')} active={!categoryCode} onPress={() => onOpenCategory(undefined)} />
      {getAllDududaruCategories().map(({ code, label }) => (
        <Chip
          key={code}
          label={t(label)}
          active={categoryCode === code}
          onPress={() => onOpenCategory(categoryCode === code ? undefined : code)}
        />
      ))}
    </ChipScroll>
  );
});

interface BarButtonProps {
  icon: IconName;
  label: string;
  count?: number;
  onPress: () => void;
}

function BarButton({ icon, label, count = 0, onPress }: BarButtonProps) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <IconHitboxButton
      accessibilityLabel={label}
      hitSlop={4}
      onPress={onPress}
      style={[styles.button, { backgroundColor: colors.surface, borderRadius: themeShape.radii.md }]}
    >
      <Icon name={icon} size={22} />
      {count > 0 && (
        <View style={[styles.count, { backgroundColor: colors.primaryButton }]}>
          <Text variant="tabLabel" color="onPrimaryButton">
            {count}
          </Text>
        </View>
      )}
    </IconHitboxButton>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm, paddingHorizontal: spacing.lg },
  search: { flex: 1 },
  button: { width: 47, height: 47 },
  count: {
    position: 'absolute',
    top: -5,
    right: -5,
    minWidth: 18,
    height: 18,
    borderRadius: 9,
    paddingHorizontal: spacing.xs,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
