import { type Insets, StyleSheet, View, type ViewStyle } from 'react-native';

/**
 * Browsers don't support `hitSlop`, so this larger box inside a touchable takes the touches outside its bounds. It
 * is contained, because it would otherwise widen a screen at whose edge the touchable stands.
 */
export const TouchMargin = ({ reach }: { reach: Insets }) => (
  <View aria-hidden style={contained}>
    <View
      style={{
        position: 'absolute',
        top: -(reach.top ?? 0),
        right: -(reach.right ?? 0),
        bottom: -(reach.bottom ?? 0),
        left: -(reach.left ?? 0),
      }}
    />
  </View>
);

const contained = [StyleSheet.absoluteFill, { contain: 'layout' } as ViewStyle];
