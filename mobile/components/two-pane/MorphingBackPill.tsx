import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

type LayerStyle = ComponentProps<typeof Animated.View>['style'];

interface MorphingBackPillProps {
  label: string;
  dockedColor: string;
  /** Animated against each other as the screen scrolls from its hero picture to its docked bar. */
  heroStyle: LayerStyle;
  dockedStyle: LayerStyle;
}

/** The way back over a hero picture, which turns into the docked bar's. The press target around it is the caller's. */
export function MorphingBackPill({ label, dockedColor, heroStyle, dockedStyle }: MorphingBackPillProps) {
  return (
    <View>
      <BackRow label={label} color="#fff" style={heroStyle} />
      <BackRow label={label} color={dockedColor} style={[StyleSheet.absoluteFill, dockedStyle]} isCopy />
    </View>
  );
}

interface BackRowProps {
  label: string;
  color: string;
  style: LayerStyle;
  /** Screen readers skip the second drawing of the same words. */
  isCopy?: boolean;
}

const BackRow = ({ label, color, style, isCopy = false }: BackRowProps) => (
  <Animated.View aria-hidden={isCopy} style={[styles.row, style]}>
    <Icon name="chevron-back" size={22} color={color} />
    <Text variant="label" color={color} numberOfLines={1}>
      {label}
    </Text>
  </Animated.View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingRight: spacing.md,
    pointerEvents: 'none',
  },
});
