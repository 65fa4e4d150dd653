/*
 * Covers the food screen's bottom bar while a session runs, and shrinks its wide button to a small
 * cap beside which the voice line appears. One shared fold value drives the button, its icon and
 * the line together. After the session the bar stays mounted until useFold reports back through
 * onFoldedAway, so that the way back can be seen.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useLingering } from '../stage/useLingering';
import { useIsVoiceActive } from '../stage/useVoiceDemo';
import { useVoiceDemoLayout } from '../stage/useVoiceDemoLayout';
import { FOOD_BAR_HEIGHT } from '../stage/voiceDemoTabs';
import { FoldedLine } from './FoldedLine';
import { useFold } from './useFold';

const BUTTON = 52;

/** The food screen has no tabs. There its button folds away in their manner. */
export function FoodVoiceBar() {
  const active = useIsVoiceActive();
  const { scene } = useVoiceDemoLayout();
  // Kept apart from FoodBar, so that the measuring and the fold exist only while the bar is on
  // show and start anew with the next mount.
  const [isShown, onFoldedAway] = useLingering(active && scene === 'food');
  return isShown && <FoodBar active={active} onFoldedAway={onFoldedAway} />;
}

function FoodBar({ active, onFoldedAway }: { active: boolean; onFoldedAway: () => void }) {
  const { colors, themeShape } = useMobileTheme();
  const [width, onLayout] = useShownWidth();
  const fold = useFold(active, onFoldedAway);
  const full = width - 2 * spacing.lg;
  // With a full width of 352, the button is 202 wide at half the fold and 52 at its end. The full
  // width is a plain number that the worklet captures, hence the dependency.
  const button = useAnimatedStyle(
    () => ({
      width: interpolate(fold.value, [0, 1], [full, BUTTON], 'clamp'),
    }),
    [full],
  );
  // The icon waits for the second half of the fold: at 0.75 it is half opaque.
  const icon = useAnimatedStyle(() => ({ opacity: interpolate(fold.value, [0.5, 1], [0, 1], 'clamp') }));
  return (
    <View
      onLayout={onLayout}
      style={[styles.bar, { backgroundColor: colors.background, borderColor: colors.borderLight }]}
    >
      <Animated.View
        aria-hidden
        style={[styles.button, { backgroundColor: colors.text, borderRadius: themeShape.radii.md }, button]}
      >
        <Animated.View style={icon}>
          <Icon name="restaurant" size={20} color="background" />
        </Animated.View>
      </Animated.View>
      <FoldedLine fold={fold} cap={BUTTON + spacing.lg + spacing.md} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: FOOD_BAR_HEIGHT,
    justifyContent: 'center',
    borderTopWidth: 1,
  },
  button: { height: BUTTON, marginLeft: spacing.lg, alignItems: 'center', justifyContent: 'center' },
});
