import type { ViewStyle } from 'react-native';
import { spacing } from '#/components/type/tokens';

export const PANE_COVER_HEIGHT = 210;

export const PANE_COVER_STYLE: ViewStyle = {
  height: PANE_COVER_HEIGHT,
  marginTop: spacing.md,
  marginHorizontal: spacing.lg,
  borderRadius: 20,
  borderCurve: 'continuous',
};
