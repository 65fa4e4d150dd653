import { type ReactNode, memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressableOpacity, type PressableOpacityProps } from '../press/PressableOpacity';
import { PressableScale, type PressableScaleProps } from '../press/PressableScale';
import { useThemeShape } from '../theme/useMobileTheme';
import { pillContentStyle, pillOuterStyle } from '../type/tokens';
import { utilityStyle } from '../type/utilityStyle';

interface PillStyleProps {
  /** Layout classes of the outline: padding, margins, a border. */
  className?: string | undefined;
  /** The outline's colours and border. Its radius and slant are the theme's. */
  style?: StyleProp<ViewStyle>;
  /** Classes of the row inside, such as its gap. */
  contentClassName?: string | undefined;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A pill in the theme's shape, which some themes draw slanted. */
export const ThemedPill = memo(function ThemedPill(props: PillStyleProps) {
  const { outline, content } = usePill(props);
  return <View style={outline}>{content}</View>;
});

type ThemedPillButtonProps = PillStyleProps & Omit<PressableOpacityProps, keyof PillStyleProps>;

/** A pill that dims while pressed. */
export const ThemedPillButton = memo(function ThemedPillButton(props: ThemedPillButtonProps) {
  const { outline, content, rest } = usePill(props);
  return (
    <PressableOpacity hitSlop={MARGIN} {...rest} style={outline}>
      {content}
    </PressableOpacity>
  );
});

type ThemedPillScaleButtonProps = PillStyleProps & Omit<PressableScaleProps, keyof PillStyleProps>;

/** A pill that shrinks while pressed. */
export const ThemedPillScaleButton = memo(function ThemedPillScaleButton(props: ThemedPillScaleButtonProps) {
  const { outline, content, rest } = usePill(props);
  return (
    <PressableScale hitSlop={MARGIN} {...rest} style={outline}>
      {content}
    </PressableScale>
  );
});

/** Pills are drawn lower than a finger needs. */
const MARGIN = { top: 8, bottom: 8 };

function usePill<Props extends PillStyleProps>({
  className,
  style,
  contentClassName,
  contentStyle,
  children,
  ...rest
}: Props) {
  const shape = useThemeShape();
  return {
    rest,
    outline: [styles.outline, utilityStyle(className), style, pillOuterStyle(shape)],
    content: (
      <View style={[styles.row, utilityStyle(contentClassName), contentStyle, pillContentStyle(shape)]}>
        {children}
      </View>
    ),
  };
}

const styles = StyleSheet.create({
  outline: { maxWidth: '100%', borderRadius: 999 },
  row: { flexDirection: 'row', alignItems: 'center' },
});
