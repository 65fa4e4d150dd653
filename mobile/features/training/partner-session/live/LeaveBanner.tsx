import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Button } from '#/components/kit/Button';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEaseDown } from './useEaseDown';

const SECONDS = 15;

interface LeaveBannerProps {
  onLeave: () => void;
  onStay: () => void;
}

/** Everybody has gone: the session ends by itself, unless the person waits for them. */
export function LeaveBanner({ onLeave, onStay }: LeaveBannerProps) {
  const { t } = useLocalization();
  const { colors, isDark, themeShape } = useMobileTheme();
  const entrance = useEaseDown();
  const [seconds, setSeconds] = useState(SECONDS);
  const progress = useSharedValue(1);
  const leave = useLatest(onLeave);
  useEffect(() => {
    progress.value = 1;
    progress.value = withTiming(0, { duration: SECONDS * 1000, easing: Easing.linear });
    const tick = setInterval(() => setSeconds((left) => Math.max(0, left - 1)), 1000);
    const end = setTimeout(() => leave.current(), SECONDS * 1000);
    return () => {
      clearInterval(tick);
      clearTimeout(end);
    };
  }, [leave, progress]);
  const line = useAnimatedStyle(() => ({ width: `${progress.value * 100}%` }));
  return (
    <Animated.View
      style={[
        styles.banner,
        { backgroundColor: colors.card, borderRadius: themeShape.radii.lg },
        raisedShadow(colors.shadow, isDark),
        entrance,
      ]}
    >
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text variant="label">{t('Everybody has left')}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {t('You train on alone in {seconds} s', { seconds })}
          </Text>
        </View>
        <Button size="sm" variant="secondary" title={t('Wait for them')} onPress={onStay} />
      </View>
      <Animated.View style={[styles.line, { backgroundColor: colors.primaryButton }, line]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: { width: '100%', maxWidth: 420, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  texts: { flex: 1 },
  line: { height: 3 },
});
