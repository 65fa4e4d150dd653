import { formatGymAddress } from '@corvanta/shared/src/gyms/googlePlaces';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import type { FoundGym } from './useGymSearch';

interface GymSearchResultsListProps {
  gyms: readonly FoundGym[];
  /** The place whose details are on their way. */
  pendingPlaceId?: string | null | undefined;
  onChoose: (gym: FoundGym) => void;
}

const describe = (found: FoundGym) =>
  found.kind === 'known'
    ? {
        key: found.gym.gymLocationId ?? '',
        name: found.gym.locationName ?? '',
        address: formatGymAddress(found.gym),
      }
    : { key: found.place.placeId, name: found.place.mainText, address: found.place.secondaryText };

/** Gyms to choose from. */
export function GymSearchResultsList({ gyms, pendingPlaceId = null, onChoose }: GymSearchResultsListProps) {
  const { textTertiary, borderLight } = useThemeColors();
  return gyms.map((gym, index) => {
    const { key, name, address } = describe(gym);
    return (
      <PressableOpacity
        key={key}
        accessibilityRole="button"
        accessibilityLabel={[name, address].filter(Boolean).join(', ')}
        accessibilityState={{ busy: key === pendingPlaceId }}
        haptic="selection"
        onPress={() => onChoose(gym)}
        style={[styles.row, index > 0 && { borderTopWidth: 1, borderColor: borderLight }]}
      >
        <Icon name={gym.kind === 'known' ? 'barbell-outline' : 'location-outline'} color="textSecondary" />
        <View style={styles.texts}>
          <Text variant="label" numberOfLines={1}>
            {name}
          </Text>
          {address ? (
            <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
              {address}
            </Text>
          ) : null}
        </View>
        {key === pendingPlaceId && <ActivityIndicator size="small" color={textTertiary} />}
      </PressableOpacity>
    );
  });
}

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
