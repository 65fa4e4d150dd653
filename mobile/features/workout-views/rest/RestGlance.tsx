import { colorWithOpacity } from '@corvanta/shared/src/colour/colorWithOpacity';
import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useNextSetLine } from '../nextSet';
import { restCountdown } from '../tabletop/glance';
import { useRestClock } from './useRestClock';

/** The running rest in type that reads from the floor, over the picture of what comes next. */
export function RestGlance() {
  const clock = useRestClock();
  if (!clock) return null;
  const { remaining } = restCountdown(clock.rest.endsAtMs, 0, clock.nowMs);
  return <Glance seconds={remaining} entryKey={clock.rest.entryKey} />;
}

function Glance({ seconds, entryKey }: { seconds: number; entryKey: string | null }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const next = useNextSetLine(entryKey);
  return (
    <Animated.View
      aria-hidden
      entering={FadeIn.duration(200)}
      exiting={FadeOut.duration(160)}
      style={[
        StyleSheet.absoluteFill,
        styles.cover,
        { borderRadius: themeShape.radii.xl, backgroundColor: colorWithOpacity(colors.card, 0.9) },
      ]}
    >
      <Text style={styles.clock}>{formatTimerDisplay(seconds)}</Text>
      <Text variant="h4" color="textSecondary" numberOfLines={1}>
        {`${t('Next')}: ${next}`}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, pointerEvents: 'none' },
  clock: {
    fontFamily: 'Inter-ExtraBold',
    fontWeight: '800',
    fontSize: 96,
    lineHeight: 108,
    letterSpacing: -3,
    fontVariant: ['tabular-nums'],
  },
});
