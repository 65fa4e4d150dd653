import { getContrastingTextColor } from '@corvanta/shared/src/utils/colour/contrast';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface PartnerGhostValueProps {
  /** From 0, hidden, to 1. */
  reveal: Readonly<SharedValue<number>>;
  color: string;
  text: string;
  unit?: string | undefined;
  /** For small cells. */
  compact?: boolean | undefined;
}

/** What a partner has in a cell, on their own colour: yellow letters could not be read on white. */
export function PartnerGhostValue({ reveal, color, text, unit, compact = false }: PartnerGhostValueProps) {
  const shown = useAnimatedStyle(() => ({
    opacity: reveal.value,
    transform: [{ scale: 0.9 + 0.1 * reveal.value }],
  }));
  if (!text) return null;
  const ink = getContrastingTextColor(color);
  return (
    <Animated.View
      style={[styles.value, compact ? styles.compact : styles.roomy, { backgroundColor: color }, shown]}
    >
      <Text
        variant="label"
        numberOfLines={1}
        adjustsFontSizeToFit
        color={ink}
        style={compact ? styles.small : undefined}
      >
        {text}
        {unit ? (
          <Text variant="caption" color={ink} style={compact ? styles.tiny : undefined}>
            {` ${unit}`}
          </Text>
        ) : null}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  value: { flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  roomy: { minHeight: 32, minWidth: 36, borderRadius: 10, paddingHorizontal: spacing.sm },
  compact: { minHeight: 18, minWidth: 24, borderRadius: 6, paddingHorizontal: 4 },
  small: { fontSize: 11, lineHeight: 14 },
  tiny: { fontSize: 7, lineHeight: 10 },
});
