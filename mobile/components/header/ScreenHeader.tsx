import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RailNav } from '../two-pane/RailNav';
import { useRailBeside } from '../two-pane/duoContexts';
import { Text } from '../type/Text';
import { TITLE_ROW_HEIGHT, spacing } from '../type/tokens';
import { SCREEN_HEADER_BUTTON_SIZE, ScreenHeaderBackButton, useGoBack } from './ScreenHeaderButton';
import { useAnnouncedPage } from './useAnnouncedPage';

interface ScreenHeaderProps {
  title: string;
  titleAlign?: 'center' | 'left' | undefined;
  right?: ReactNode;
  onBack?: (() => unknown) | undefined;
  /** For a page that isn't in the theme's colours. */
  titleColor?: string | undefined;
  backColor?: string | undefined;
  backAccessibilityLabel?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

/** The title bar of a screen without a native header. It stands first in the screen and clears the status bar. */
export function ScreenHeader({
  title,
  titleAlign = 'center',
  right,
  onBack,
  titleColor,
  backColor,
  backAccessibilityLabel,
  style,
}: ScreenHeaderProps) {
  const { top } = useSafeAreaInsets();
  const railBeside = useRailBeside();
  const goBack = useGoBack();
  useAnnouncedPage(title);
  const isCentered = titleAlign === 'center';
  // Both sides are as wide as the actions, so that the title stands in the middle and runs into neither.
  const [actionsWidth, setActionsWidth] = useState(SCREEN_HEADER_BUTTON_SIZE);
  const side = isCentered && { flexGrow: 1, flexBasis: actionsWidth };
  return (
    <View style={[styles.bar, { minHeight: top + TITLE_ROW_HEIGHT, paddingTop: top }, style]}>
      {railBeside ? (
        <>
          <RailNav beside={railBeside} within onBack={() => void (onBack ?? goBack)()} />
          <View style={[side, styles.inset]} />
        </>
      ) : (
        <View style={[side, isCentered && styles.backside]}>
          <ScreenHeaderBackButton
            onPress={onBack}
            {...(backColor && { color: backColor })}
            {...(backAccessibilityLabel && { accessibilityLabel: backAccessibilityLabel })}
          />
        </View>
      )}
      {title !== '' && (
        <Text
          variant="barTitle"
          role="heading"
          aria-level={1}
          numberOfLines={1}
          color={titleColor}
          style={[styles.title, !isCentered && styles.leftTitle]}
        >
          {title}
        </Text>
      )}
      <View style={[styles.right, side]}>
        <View
          style={styles.actions}
          onLayout={({ nativeEvent: { layout } }) =>
            setActionsWidth(Math.max(SCREEN_HEADER_BUTTON_SIZE, layout.width))
          }
        >
          {right}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.xs,
  },
  inset: { width: 12 },
  // Beside wide actions a long title leaves the middle before it is cut. Giving way by a hair would cut it.
  backside: { flexShrink: 1_000_000, minWidth: SCREEN_HEADER_BUTTON_SIZE },
  title: { flexShrink: 1 },
  leftTitle: { flexGrow: 1, paddingLeft: spacing.xs },
  right: { flexDirection: 'row', justifyContent: 'flex-end', minHeight: 44 },
  actions: { flexDirection: 'row' },
});
