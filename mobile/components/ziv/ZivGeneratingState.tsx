import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { useLoop } from '#/hooks/useLoop';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { ZivMark } from './ZivMark';

interface ZivGeneratingStateProps {
  /** What is going on, one after another. */
  messages: readonly Phrase[];
}

const BREATH = { duration: 1200, easing: Easing.inOut(Easing.ease), returns: true };
const MESSAGE_MS = 1800;

/** The assistant at work. */
export function ZivGeneratingState({ messages }: ZivGeneratingStateProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const [place, setPlace] = useState(0);
  const breath = useLoop(BREATH);
  useEffect(() => {
    const timer = setInterval(() => setPlace((last) => last + 1), MESSAGE_MS);
    return () => clearInterval(timer);
  }, []);
  const breathing = useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.06 * breath.value }] }));
  const message = messages[place % messages.length];
  return (
    <View accessibilityLiveRegion="polite" style={styles.state}>
      <Animated.View style={[styles.disc, { backgroundColor: surface }, breathing]}>
        <ZivMark size={64} />
      </Animated.View>
      {message && (
        <Text variant="label" align="center" color="textSecondary">
          {t(message)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  state: { alignItems: 'center', gap: spacing.lg, paddingVertical: spacing['2xl'] },
  disc: { width: 112, height: 112, borderRadius: 56, alignItems: 'center', justifyContent: 'center' },
});
