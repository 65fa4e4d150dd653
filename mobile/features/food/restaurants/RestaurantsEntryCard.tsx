/*
 * Shows a pressable card that leads to the restaurants, with up to three brand icons at its end.
 * The brands come from the shared index hook, while the press is left to the caller through
 * `onPress`. The card doesn't wait for the index: title and caption are there at once, and the
 * icons join them when there are some.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { AppIconTile } from '#/components/app-icon-tile/AppIconTile';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useBrandIndex } from './useBrandIndex';

const GRADIENT = ['#FDA4AF', '#E11D48'] as const;
const MOST_SIGNS = 3;

/** The way to the restaurants, with the signs of some. */
export function RestaurantsEntryCard({ onPress }: { onPress: () => void }) {
  const { t } = useLocalization();
  const { card, background } = useThemeColors();
  const { data } = useBrandIndex();
  // Brands with no icon are dropped before the cut, so they don't use up a place: icons of null,
  // a, b, c, d give a, b, c. While the index is not there the list is empty, and the row of icons
  // isn't drawn.
  const signs = (data?.brands ?? []).flatMap(({ iconUrl }) => iconUrl || []).slice(0, MOST_SIGNS);
  return (
    <Card accessibilityLabel={t('Restaurants')} onPress={onPress} padding="p-3" style={styles.card}>
      <AppIconTile gradient={GRADIENT} size={44} flat>
        <Icon name="restaurant-outline" size={24} color="#FFFFFF" />
      </AppIconTile>
      <View style={styles.texts}>
        <Text variant="label">{t('Restaurants')}</Text>
        <Text variant="caption" color="textTertiary" numberOfLines={2}>
          {t('Build your exact order, log real nutrition')}
        </Text>
      </View>
      {signs.length > 0 && (
        <View aria-hidden style={styles.signs}>
          {signs.map((sign, place) => (
            <View
              key={sign}
              style={[
                styles.badge,
                { backgroundColor: background, borderColor: card },
                place > 0 && styles.overlap,
              ]}
            >
              <Image source={sign} contentFit="contain" cachePolicy="memory-disk" style={styles.sign} />
            </View>
          ))}
        </View>
      )}
    </Card>
  );
}

/**
 * Each badge is 30 wide and all but the first move 8 to the left, so three take 30 + 22 + 22 = 74.
 * The border has the card's colour, which keeps overlapping icons apart.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  signs: { flexDirection: 'row' },
  badge: {
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  overlap: { marginLeft: -8 },
  sign: { width: 24, height: 24 },
});
