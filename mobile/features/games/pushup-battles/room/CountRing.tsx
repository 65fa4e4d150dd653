import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { Text } from '#/components/type/Text';

interface CountRingProps {
  count: number;
  /** From 0 to 1: how much of the time is left. */
  progress: number;
  /** The person's own colour, while they lead. */
  color: string;
}

/** What somebody has done, readable from above. */
export const CountRing = ({ count, progress, color }: CountRingProps) => (
  <ProgressRing
    size={300}
    stroke={14}
    progress={progress}
    color={color}
    trackColor="rgba(255, 255, 255, 0.22)"
  >
    <Text
      variant="numberHero"
      color={color}
      allowFontScaling={false}
      accessibilityLiveRegion="polite"
      style={styles.count}
    >
      {count}
    </Text>
  </ProgressRing>
);

/** 3, 2, 1. */
export const CountdownDigit = ({ digit }: { digit: number }) => (
  <View style={styles.digit}>
    <Animated.View key={digit} entering={FadeIn.duration(120)}>
      <Text
        variant="numberHero"
        color="#FFFFFF"
        allowFontScaling={false}
        accessibilityLiveRegion="assertive"
        style={styles.large}
      >
        {digit}
      </Text>
    </Animated.View>
  </View>
);

const styles = StyleSheet.create({
  count: { fontSize: 136, lineHeight: 152 },
  digit: { height: 300, alignItems: 'center', justifyContent: 'center' },
  large: { fontSize: 200, lineHeight: 220 },
});
