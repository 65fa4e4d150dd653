import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';

interface StarRatingProps {
  /** Half stars, from 0 to 10. */
  value: number;
  accent: string;
  size?: number | undefined;
  onRate: (value: number) => void;
}

const STARS = [1, 2, 3, 4, 5];

/** How far into the star the press is. Browsers name it otherwise; a press by key has no place, and gives all of it. */
const placeOf = (press: { locationX?: number; offsetX?: number; detail?: unknown }) =>
  press.locationX ?? (press.detail === 0 ? Infinity : (press.offsetX ?? Infinity));

/** Five stars, each of which can be half. A press on a star's left half gives it half. */
export function StarRating({ value, accent, size = 22, onRate }: StarRatingProps) {
  const { t } = useLocalization();
  const { text } = useThemeColors();
  return (
    <View style={styles.row}>
      {STARS.map((star) => {
        const icon = value >= 2 * star ? 'star' : value >= 2 * star - 1 ? 'star-half' : 'star-outline';
        return (
          <PressableOpacity
            key={star}
            accessibilityLabel={t('{stars} of 5 stars', { stars: star })}
            accessibilityState={{ selected: value >= 2 * star - 1 }}
            haptic="light"
            hitSlop={{ top: 11, bottom: 11, left: 3, right: 3 }}
            onPress={({ nativeEvent }) => onRate(placeOf(nativeEvent) < size / 2 ? 2 * star - 1 : 2 * star)}
          >
            <Icon
              name={icon}
              size={size}
              color={icon === 'star-outline' ? colorWithOpacity(text, 0.24) : accent}
            />
          </PressableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 6 } });
