/*
 * Lists the known restaurants, each row opening its menu, and below them the builds somebody made
 * lately. The brand index decides the upper part: rows when it has brands, a placeholder while it
 * loads, and an error with a retry when loading ended without data. The recent builds come from a
 * hook of their own and are drawn in all of these states, so they stay within reach when the index
 * can't be had. The footer stands outside the scrolling part.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Bone } from '#/components/kit/Bone';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { BrandSign } from './BrandSign';
import { RecentBuildList } from './RecentBuildList';
import { TrayFooter } from './TrayFooter';
import { useBrandIndex } from './useBrandIndex';
import { useRecentBuilds } from './useRecentBuilds';

const { accent } = getWorkspaceMeta('nutrition');
/**
 * Sets both the icon's size and the inset of the dividers, which is the row's padding, the icon
 * and the gap added up. Changing the size in one place only would move the lines out of step with
 * the titles.
 */
const SIGN = 44;

/** The restaurants whose menus are known. */
export function RestaurantsScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { data, isLoading, mutate } = useBrandIndex();
  const builds = useRecentBuilds();
  // An index that arrived with no brands shows neither rows nor the error, as the error hangs on
  // missing `data` and not on an empty list.
  const brands = data?.brands ?? [];
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Restaurants')} />
      <ScrollView contentContainerStyle={styles.page}>
        {brands.length > 0 && (
          <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={spacing.lg + SIGN + spacing.md}>
            {brands.map(({ slug, name, menuUrl, iconUrl }) => (
              <ListItem
                key={slug}
                leading={<BrandSign iconUrl={iconUrl} size={SIGN} />}
                title={name}
                showChevron
                onPress={() => navigation.navigate('NutritionRestaurantMenu', { slug, name, menuUrl })}
              />
            ))}
          </MenuSection>
        )}
        {!data &&
          (isLoading ? (
            <Skeleton />
          ) : (
            <ErrorState
              title={t('The restaurants need a connection')}
              message={t('Once their menus were here, they open without one.')}
              onRetry={() => mutate()}
            />
          ))}
        <RecentBuildList builds={builds} accent={accent} />
      </ScrollView>
      <TrayFooter />
    </View>
  );
}

function Skeleton() {
  const { radii } = useThemeShape();
  return <Bone height={204} borderRadius={radii.lg} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, paddingTop: spacing.sm, paddingBottom: 120, gap: spacing.xl },
});
