import { colorWithOpacity } from '@corvanta/shared/src/colour/colorWithOpacity';
import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useNextSetLine } from '../nextSet';
import { restCountdown } from '../tabletop/glance';
import { useRestClock } from './useRestClock';

/** The running rest in type that reads from the floor, over the picture of what comes next. */
export function RestGlance({ height }: { height: number }) {
  const clock = useRestClock();
  if (!clock) return null;
  const { remaining } = restCountdown(clock.rest.endsAtMs, 0, clock.nowMs);
  const clockSize = Math.round(Math.min(96, height * 0.55));
  return <Glance seconds={remaining} entryKey={clock.rest.entryKey} clockSize={clockSize} />;
}

interface GlanceProps {
  seconds: number;
  entryKey: string | null;
  clockSize: number;
}

function Glance({ seconds, entryKey, clockSize }: GlanceProps) {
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
      <Text variant="numberLarge" style={{ fontSize: clockSize, lineHeight: clockSize * 1.125 }}>
        {formatTimerDisplay(seconds)}
      </Text>
      <Text variant="h4" role="none" color="textSecondary" numberOfLines={1}>
        {t('Next: {exercise}', { exercise: next })}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    pointerEvents: 'none',
  },
});
