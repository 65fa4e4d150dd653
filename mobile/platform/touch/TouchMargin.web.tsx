import { type Insets, StyleSheet, View, type ViewStyle } from 'react-native';

/**
 * Browsers know no `hitSlop`: inside a touchable, this larger box takes the touches beyond its bounds. It is contained,
 * or it would widen a screen at whose edge the touchable stands, and the screen would scroll there.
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
