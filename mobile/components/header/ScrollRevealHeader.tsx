import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { OnPictureContext } from '../press/PictureGround';
import { PressableOpacity } from '../press/PressableOpacity';
import { useMobileTheme } from '../theme/useMobileTheme';
import { RailNav } from '../two-pane/RailNav';
import { useRailBeside } from '../two-pane/duoContexts';
import { scrollRevealBarStyle } from '../two-pane/scrollRevealBarStyle';
import { Text } from '../type/Text';
import { TITLE_ROW_HEIGHT, spacing } from '../type/tokens';
import { ScreenHeaderBackButton, useGoBack } from './ScreenHeaderButton';
import { useStatusBarText } from './useStatusBarText';

export const SCROLL_REVEAL_HEADER_ROW_HEIGHT = TITLE_ROW_HEIGHT;

interface ScrollRevealHeaderProps {
  /** How far the screen is scrolled. */
  scrollY: Readonly<SharedValue<number>>;
  /** The offset at which the solid bar has fully appeared. */
  revealAt: number;
  /** How long before that it begins to appear. */
  fadeDistance?: number | undefined;
  title: string;
  /** Drawn over the hero until the bar appears. */
  heroTitle?: ReactNode;
  leading?: ReactNode;
  onBack?: (() => unknown) | undefined;
  /** The place that the back control returns to. */
  backLabel?: string | undefined;
  backAccessibilityLabel?: string | undefined;
  onTitlePress?: (() => void) | undefined;
  /** Actions in the revealed bar and over the hero, and where a rail stands beside the screen. */
  right?: ReactNode;
  railRight?: ReactNode;
  /** Moves the row further in from the sides. */
  inset?: number | undefined;
  managesStatusBar?: boolean | undefined;
  onHeightChange?: ((height: number) => void) | undefined;
  /** Stands under the bar, such as a row of tabs. */
  footer?: ReactNode;
}

/** The header of a screen that opens on a large picture: clear at first, solid once the picture has scrolled away. */
export function ScrollRevealHeader({
  scrollY,
  revealAt,
  fadeDistance = 40,
  title,
  heroTitle,
  leading,
  onBack,
  backLabel,
  backAccessibilityLabel,
  onTitlePress,
  right,
  railRight,
  inset = 0,
  managesStatusBar = false,
  onHeightChange,
  footer,
}: ScrollRevealHeaderProps) {
  const { colors, isDark } = useMobileTheme();
  const { top } = useSafeAreaInsets();
  const railBeside = useRailBeside();
  const goBack = useGoBack();
  const isRevealed = useIsRevealed(scrollY, revealAt - fadeDistance / 2);
  const barStyle = scrollRevealBarStyle({ onScreen: managesStatusBar, docked: isRevealed, dark: isDark });
  useStatusBarText(barStyle && (barStyle === 'dark-content' ? 'dark' : 'light'));

  const reveal = (y: number) => {
    'worklet';
    return interpolate(y, [revealAt - fadeDistance, revealAt], [0, 1], 'clamp');
  };
  const solid = useAnimatedStyle(() => ({ opacity: reveal(scrollY.value) }));
  const clear = useAnimatedStyle(() => ({ opacity: 1 - reveal(scrollY.value) }));
  const actions = railBeside ? (railRight ?? right) : right;

  return (
    <View
      onLayout={(event) => onHeightChange?.(event.nativeEvent.layout.height)}
      style={[styles.header, { paddingTop: top }]}
    >
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          styles.ground,
          { backgroundColor: colors.background, borderBottomColor: colors.borderLight },
          solid,
        ]}
      />
      <View style={[styles.row, { paddingHorizontal: spacing.xs + inset }]}>
        {railBeside ? (
          <RailNav beside={railBeside} within onBack={() => void (onBack ?? goBack)()} />
        ) : (
          <ScreenHeaderBackButton
            onPress={onBack}
            onPicture={!isRevealed}
            {...((backAccessibilityLabel ?? backLabel) && {
              accessibilityLabel: backAccessibilityLabel ?? backLabel ?? '',
            })}
          />
        )}
        <View style={styles.middle}>
          <Animated.View aria-hidden={!isRevealed} style={solid}>
            <PressableOpacity
              disabled={!isRevealed || !onTitlePress}
              {...(onTitlePress && { onPress: onTitlePress })}
              style={styles.title}
            >
              {leading}
              <Text role="heading" variant="barTitle" numberOfLines={1} style={styles.shrink}>
                {title}
              </Text>
            </PressableOpacity>
          </Animated.View>
          {heroTitle ? (
            <Animated.View aria-hidden={isRevealed} style={[StyleSheet.absoluteFill, styles.hero, clear]}>
              {heroTitle}
            </Animated.View>
          ) : null}
        </View>
        <OnPictureContext value={!isRevealed}>
          <View style={styles.actions}>{actions}</View>
        </OnPictureContext>
      </View>
      {footer}
    </View>
  );
}

function useIsRevealed(scrollY: Readonly<SharedValue<number>>, from: number): boolean {
  const [isRevealed, setRevealed] = useState(false);
  useAnimatedReaction(
    () => scrollY.value >= from,
    (now, before) => {
      if (now !== before) scheduleOnRN(setRevealed, now);
    },
  );
  return isRevealed;
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10, pointerEvents: 'box-none' },
  ground: { pointerEvents: 'none', borderBottomWidth: StyleSheet.hairlineWidth },
  row: {
    height: SCROLL_REVEAL_HEADER_ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  middle: { flex: 1, justifyContent: 'center' },
  title: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  hero: { justifyContent: 'center', pointerEvents: 'box-none' },
  shrink: { flexShrink: 1 },
  actions: { flexDirection: 'row', alignItems: 'center' },
});
