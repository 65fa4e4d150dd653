import { type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spacing } from '../type/tokens';
import { useHoldsDockedTop } from './useDockedRowTop';

interface PageFootProps {
  /** The room between it and the bottom edge, where that isn't the usual one. */
  below?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The buttons at the end of a page that fits its screen. What floats over every screen stays above them. */
export function PageFoot({ below, style, children }: PageFootProps) {
  const { bottom } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  useHoldsDockedTop(height > 0 ? height + (below ?? bottom + spacing.lg) : 0);
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={style}>
      {children}
    </View>
  );
}
