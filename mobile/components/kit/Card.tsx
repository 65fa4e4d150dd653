import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressableScale } from '../press/PressableScale';
import { useMobileTheme } from '../theme/useMobileTheme';
import { utilityStyle } from '../type/utilityStyle';
import { raisedShadow } from './raisedShadow';

export interface CardProps {
  children?: ReactNode;
  /** Class names, such as "px-4 py-1". */
  padding?: string | undefined;
  className?: string | undefined;
  style?: StyleProp<ViewStyle>;
  elevated?: boolean | undefined;
  variant?: 'filled' | 'outline' | undefined;
  /** Tints the card with a feature's accent. */
  accentColor?: string | undefined;
  /** Makes the whole card a press target. */
  onPress?: (() => unknown) | undefined;
  /** It has buttons of its own. Then it is a link, since a button may hold none. */
  hasButtons?: boolean | undefined;
  accessibilityLabel?: string | undefined;
  /** What else it shows, where its label doesn't say all. */
  accessibilityHint?: string | undefined;
  testID?: string | undefined;
}

export function Card({
  padding = 'p-4',
  className,
  style,
  elevated = false,
  variant = 'filled',
  accentColor,
  onPress,
  hasButtons = false,
  ...props
}: CardProps) {
  const { colors, themeShape, themeBorder, isDark } = useMobileTheme();
  const tint = (colour: string, amount: number) =>
    accentColor ? mixHex(colour, accentColor, amount) : colour;
  const line = themeBorder?.card;
  const cardStyle = [
    styles.card,
    {
      borderRadius: themeShape.radii.lg,
      borderColor: tint(line?.color ?? colors.borderLight, 0.3),
      backgroundColor: variant === 'outline' ? 'transparent' : tint(colors.card, isDark ? 0.12 : 0.07),
    },
    line && { borderTopColor: line.topColor },
    variant === 'outline' && { borderColor: tint(colors.border, 0.4) },
    elevated && raisedShadow(colors.shadow, isDark),
    utilityStyle(padding),
    utilityStyle(className),
    style,
  ];
  if (!onPress) return <View {...props} style={cardStyle} />;
  return (
    <PressableScale
      {...props}
      {...(hasButtons && { accessibilityRole: 'link' })}
      onPress={() => void onPress()}
      scaleTo={0.985}
      style={cardStyle}
    />
  );
}

const styles = StyleSheet.create({ card: { borderWidth: 1 } });
