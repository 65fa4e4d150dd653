import { readableThemeColor } from '@corvanta/shared/src/utils/colour/contrast';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { WorkspaceGlassReveal } from './WorkspaceGlassReveal';
import {
  HEADER_COLLAPSE_DISTANCE,
  HEADER_RISE,
  HEADER_TITLE_TOP,
  workspaceHeaderCollapseDelta,
  workspaceHeaderLayout,
  workspaceHeaderSideShift,
} from './workspaceHeaderMetrics';

interface WorkspaceHeaderProps {
  title: string;
  /** A short line under the title, which goes as the header shrinks. */
  greeting?: string | undefined;
  accent: string;
  topInset: number;
  leadingElement?: ReactNode;
  rightElement?: ReactNode;
  /** The offset of the content that scrolls under the header. Without it the header stays as it is. */
  scrollY?: SharedValue<number> | undefined;
}

const SMALL_TITLE = 0.72;

/** The header of a workspace. It shrinks to one line over scrolled content, on the UI thread alone. */
export function WorkspaceHeader({
  title,
  greeting,
  accent,
  topInset,
  leadingElement,
  rightElement,
  scrollY,
}: WorkspaceHeaderProps) {
  const atRest = useSharedValue(0);
  const { background } = useThemeColors();
  const offset = scrollY ?? atRest;
  const shape = [Boolean(greeting), rightElement || leadingElement ? 1 : 0] as const;
  const { height, titleHeight, sideTop, sideHeight } = workspaceHeaderLayout(...shape);
  const delta = workspaceHeaderCollapseDelta(...shape);
  const shift = workspaceHeaderSideShift(...shape);

  const collapse = (y: number) => {
    'worklet';
    return interpolate(y, [0, HEADER_COLLAPSE_DISTANCE], [0, 1], 'clamp');
  };
  const barStyle = useAnimatedStyle(() => ({ transform: [{ translateY: -delta * collapse(offset.value) }] }));
  const sideStyle = useAnimatedStyle(() => ({ transform: [{ translateY: delta * collapse(offset.value) }] }));
  const titleStyle = useAnimatedStyle(() => {
    const progress = collapse(offset.value);
    return {
      transform: [{ translateY: (delta - shift) * progress }, { scale: 1 - (1 - SMALL_TITLE) * progress }],
    };
  });
  const greetingStyle = useAnimatedStyle(() => ({ opacity: 1 - 2 * collapse(offset.value) }));

  return (
    <Animated.View style={[{ height: topInset - HEADER_RISE + height }, styles.bar, barStyle]}>
      {scrollY && <WorkspaceGlassReveal scrollY={scrollY} />}
      <View style={[styles.row, { top: topInset - HEADER_RISE }]}>
        {leadingElement ? (
          <Animated.View style={[{ marginTop: sideTop, height: sideHeight }, styles.side, sideStyle]}>
            {leadingElement}
          </Animated.View>
        ) : null}
        <Animated.View style={[{ height: titleHeight }, styles.title, titleStyle]}>
          <Text variant="h1" numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {title}
          </Text>
          {greeting ? (
            <Animated.View style={greetingStyle}>
              <Text
                variant="label"
                color={readableThemeColor(accent, [background])}
                numberOfLines={1}
                maxFontSizeMultiplier={1.2}
              >
                {greeting}
              </Text>
            </Animated.View>
          ) : null}
        </Animated.View>
        {rightElement ? (
          <Animated.View style={[{ marginTop: sideTop, height: sideHeight }, styles.side, sideStyle]}>
            {rightElement}
          </Animated.View>
        ) : null}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { pointerEvents: 'box-none' },
  row: {
    position: 'absolute',
    left: spacing.lg,
    right: spacing.xs,
    flexDirection: 'row',
    gap: spacing.xs,
    pointerEvents: 'box-none',
  },
  side: { flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    marginTop: HEADER_TITLE_TOP,
    justifyContent: 'center',
    transformOrigin: 'left center',
    pointerEvents: 'none',
  },
});
