import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { Image } from '../image/Image';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { useLoop } from '#/hooks/useLoop';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LiveRegion } from '../feedback/LiveRegion';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { nextZivPose, warmZivPoses, zivPoseSource } from './zivPoses';
import type { ZivWorkKind } from '@corvanta/shared/src/voice/ziv/zivPoses.table';

interface ZivGeneratingStateProps {
  /** What is going on, one after another. */
  messages: readonly Phrase[];
  kind?: ZivWorkKind;
}

const BREATH = { duration: 1200, easing: Easing.inOut(Easing.ease), returns: true };
const RING = { duration: 2800, easing: Easing.out(Easing.cubic) };
const LATER_RING = { ...RING, delay: 1400 };
/** Where each sparkle rises, and how long that takes. */
const SPARKLES = [
  { left: 6, top: 96, size: 14, loop: { duration: 2300, easing: Easing.linear } },
  { left: 150, top: 70, size: 18, loop: { duration: 2900, easing: Easing.linear } },
  { left: 128, top: 128, size: 12, loop: { duration: 2000, easing: Easing.linear } },
];
const MESSAGE_MS = 1800;
const SIZE = 176;

/** The assistant at work. */
export function ZivGeneratingState({ messages, kind = 'workout' }: ZivGeneratingStateProps) {
  const { t } = useLocalization();
  const [place, setPlace] = useState(0);
  const [pose] = useState(() => nextZivPose(kind));
  const breath = useLoop(BREATH);
  useEffect(() => {
    void warmZivPoses();
    const timer = setInterval(() => setPlace((last) => last + 1), MESSAGE_MS);
    return () => clearInterval(timer);
  }, []);
  const breathing = useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.05 * breath.value }] }));
  const message = messages[place % messages.length];
  return (
    <LiveRegion style={styles.state}>
      <View aria-hidden style={styles.stage}>
        <Ring loop={RING} />
        <Ring loop={LATER_RING} />
        <Animated.View style={breathing}>
          <Image
            source={zivPoseSource(pose)}
            contentFit="contain"
            accessibilityIgnoresInvertColors
            style={styles.pose}
          />
        </Animated.View>
        {SPARKLES.map((sparkle) => (
          <Sparkle key={sparkle.left} {...sparkle} />
        ))}
      </View>
      {message && (
        <Text variant="label" align="center" color="textSecondary">
          {t(message)}
        </Text>
      )}
    </LiveRegion>
  );
}

function Ring({ loop }: { loop: typeof RING }) {
  const { primaryButton } = useThemeColors();
  const spread = useLoop(loop);
  const motion = useAnimatedStyle(() => ({
    opacity: spread.value === 0 ? 0 : 0.5 * (1 - spread.value), // it waits unseen
    transform: [{ scale: 0.6 + 0.5 * spread.value }],
  }));
  return <Animated.View style={[styles.ring, { borderColor: primaryButton }, motion]} />;
}

function Sparkle({ left, top, size, loop }: (typeof SPARKLES)[number]) {
  const rise = useLoop(loop);
  const motion = useAnimatedStyle(() => ({
    opacity: Math.sin(Math.PI * rise.value),
    transform: [{ translateY: -36 * rise.value }],
  }));
  return (
    <Animated.View style={[styles.sparkle, { left, top }, motion]}>
      <Icon name="sparkles" size={size} color="primary" />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  state: { alignItems: 'center', gap: spacing.lg, paddingVertical: spacing.xl },
  stage: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  pose: { width: 132, height: 132 },
  ring: { position: 'absolute', width: SIZE, height: SIZE, borderRadius: SIZE / 2, borderWidth: 3 },
  sparkle: { position: 'absolute' },
});
