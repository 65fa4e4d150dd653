import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

/** What a style itself moves or turns: a slanted pill stays slanted while it shrinks. */
export function ownTransform(style: StyleProp<ViewStyle>) {
  const transform = StyleSheet.flatten(style)?.transform;
  return Array.isArray(transform) ? transform : [];
}
