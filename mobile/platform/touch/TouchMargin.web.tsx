import { type Insets, View } from 'react-native';

/** Browsers know no `hitSlop`: inside a touchable, this larger box takes the touches beyond its bounds. */
export const TouchMargin = ({ reach }: { reach: Insets }) => (
  <View
    aria-hidden
    style={{
      position: 'absolute',
      top: -(reach.top ?? 0),
      right: -(reach.right ?? 0),
      bottom: -(reach.bottom ?? 0),
      left: -(reach.left ?? 0),
    }}
  />
);
