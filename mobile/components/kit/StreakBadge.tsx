import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';

interface StreakBadgeProps {
  /** Days, or whatever else was kept in a row. */
  count: number;
  /** The height. */
  size?: number | undefined;
}

const FLAME =
  'M25 1c1.5 8.5 7 12 11 17.5 3.4 4.6 6 9.3 6 15.500C42 45.6 34.2 55 24 55S6 46 6 34.500C6 26.5 10 21.5 13.5 17c1 3.5 2.5 5.5 5 7C18 15 19.5 7 25 1Z';
const CORE =
  'M24.5 18c1 5.5 13.5 10 13.5 21C38 47 31.8 52.5 24 52.500S10 47 10 39c0-6 3.7-9 6-12 .7 2.2 1.8 3.5 3.5 4.3.3-4.8 1.5-9.5 5-13.300Z';

/** A flame that holds the length of a streak. Without one it is out. */
export function StreakBadge({ count, size = 40 }: StreakBadgeProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const fire = useId();
  const digits = String(count).length;
  const isLit = count > 0;
  return (
    <View
      {...drawingOf(t('Streak: {count}', { count }))}
      style={[styles.badge, { width: (size * 48) / 56, height: size }]}
    >
      <Svg viewBox="0 0 48 56" style={[StyleSheet.absoluteFill]}>
        <Defs>
          <LinearGradient id={fire} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#ff5a1f" />
            <Stop offset="1" stopColor="#ff9d1e" />
          </LinearGradient>
        </Defs>
        <Path d={FLAME} fill={isLit ? `url(#${fire})` : colors.skeleton} />
        <Path d={CORE} fill={isLit ? '#ffe9b0' : colors.surface} />
      </Svg>
      <Text
        variant="label"
        allowFontScaling={false}
        color={isLit ? '#5a2300' : 'textTertiary'}
        style={{
          fontSize: size * (digits > 2 ? 0.2 : 0.28),
          lineHeight: size * 0.34,
          marginTop: size * 0.36,
        }}
      >
        {count}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ badge: { alignItems: 'center', justifyContent: 'center' } });
