import type { Recipe, RecipeInstruction } from '@corvanta/shared/src/food/meals/Recipe';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pagerHeight } from './pagerHeight';
import { StepPage } from './StepPage';

interface StepPagerProps {
  recipe: Recipe;
  instructions: readonly RecipeInstruction[];
  current: number;
  onTurn: (page: number) => void;
}

/** The steps side by side. The pager grows and shrinks with the one in front. */
export function StepPager({ recipe, instructions, current, onTurn }: StepPagerProps) {
  const { t } = useLocalization();
  const [width, onLayout] = useShownWidth();
  const pages = useAnimatedRef<Animated.ScrollView>();
  const scrollX = useSharedValue(0);
  const heights = useSharedValue<(number | undefined)[]>([]);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollX.set(contentOffset.x));
  const height = useAnimatedStyle(
    () => ({ height: pagerHeight(scrollX.value, width, heights.value) }),
    [width],
  );
  useAnimatedReaction(
    () => (width > 0 ? Math.round(scrollX.value / width) : 0),
    (page, before) => {
      if (before !== null && page !== before) scheduleOnRN(onTurn, page);
    },
    [width],
  );
  const turnTo = (page: number) => pages.current?.scrollTo({ x: page * width, animated: true });
  return (
    <View>
      <View style={styles.bar}>
        <TurnButton
          icon="chevron-back"
          label={t('Step before')}
          disabled={current === 0}
          onPress={() => turnTo(current - 1)}
        />
        <Text variant="label" color="textSecondary" accessibilityLiveRegion="polite">
          {t('{step} of {count}', { step: current + 1, count: instructions.length })}
        </Text>
        <TurnButton
          icon="chevron-forward"
          label={t('Next step')}
          disabled={current === instructions.length - 1}
          onPress={() => turnTo(current + 1)}
        />
      </View>
      <Animated.View onLayout={onLayout} style={[styles.window, height]}>
        <Animated.ScrollView
          ref={pages}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          onScroll={onScroll}
          scrollEventThrottle={16}
        >
          {instructions.map((instruction, place) => (
            <View key={place} aria-hidden={place !== current} style={{ width }}>
              <StepPage
                recipe={recipe}
                instruction={instruction}
                place={place}
                onHeight={(measured) =>
                  heights.set((all) => {
                    const next = Array.from(instructions, (_none, index) => all[index]);
                    next[place] = measured;
                    return next;
                  })
                }
              />
            </View>
          ))}
        </Animated.ScrollView>
      </Animated.View>
    </View>
  );
}

interface TurnButtonProps {
  icon: IconName;
  label: string;
  disabled: boolean;
  onPress: () => void;
}

const TurnButton = ({ icon, label, disabled, onPress }: TurnButtonProps) => (
  <IconHitboxButton accessibilityLabel={label} disabled={disabled} onPress={onPress} style={styles.turn}>
    <Icon name={icon} color={disabled ? 'textTertiary' : 'text'} />
  </IconHitboxButton>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  turn: { width: 44, height: 44, marginHorizontal: -spacing.sm },
  window: { overflow: 'hidden' },
});
