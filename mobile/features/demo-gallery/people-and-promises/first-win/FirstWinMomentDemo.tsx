import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { haptics } from '#/lib/haptics/haptics';
import { DemoPage } from '../../kit/DemoPage';
import { NextStep } from '../../kit/NextStep';
import { ACCENT } from './TempoBar';

const NEXT = [
  {
    key: 'soon',
    icon: 'calendar-outline',
    label: 'Ten minutes in two days',
    note: 'With a day of rest between',
    answer: 'See you in two days.',
  },
  {
    key: 'more',
    icon: 'add-circle-outline',
    label: 'One more set now',
    note: 'While you are standing anyway',
    answer: 'Then up you get.',
  },
  {
    key: 'enough',
    icon: 'cafe-outline',
    label: 'Enough for today',
    note: 'A good end is a good start',
    answer: 'Well done. See you.',
  },
] as const;

/** A small celebration of a small thing, and what could come next. */
export function FirstWinMomentDemo({ onClose }: { onClose: () => void }) {
  const [next, setNext] = useState<(typeof NEXT)[number]['key']>('soon');
  const answer = NEXT.find(({ key }) => key === next)?.answer ?? '';
  return (
    <DemoPage
      onClose={onClose}
      title="You have begun"
      lead="Most people only mean to. What comes next?"
      footer={
        <NextStep
          label="Sounds good"
          answer={`${answer} In this example, nothing was planned.`}
          onClose={onClose}
        />
      }
    >
      <Medal />
      <View role="radiogroup" style={styles.choices}>
        {NEXT.map(({ key, icon, label, note }) => (
          <ChoiceRow
            key={key}
            picture={<Icon name={icon} size={24} color="textSecondary" />}
            label={label}
            detail={note}
            selected={next === key}
            onPress={() => setNext(key)}
          />
        ))}
      </View>
    </DemoPage>
  );
}

const RAYS = Array.from({ length: 14 }, (_, ray) => ray);

function Medal() {
  const reducedMotion = useReducedMotion();
  const size = useSharedValue(reducedMotion ? 1 : 0.4);
  const burst = useSharedValue(0);
  useEffect(() => {
    haptics.success();
    size.set(reducedMotion ? 1 : withSpring(1, { mass: 1, damping: 9, stiffness: 160 }));
    burst.set(reducedMotion ? 1 : withTiming(1, { duration: 900, easing: Easing.out(Easing.cubic) }));
  }, [burst, reducedMotion, size]);
  const popping = useAnimatedStyle(() => ({ transform: [{ scale: size.value }] }));
  return (
    <View aria-hidden style={styles.place}>
      {RAYS.map((ray) => (
        <Spark key={ray} ray={ray} burst={burst} />
      ))}
      <Animated.View style={[styles.medal, popping]}>
        <Text variant="numberHero" color="#ffffff">
          1
        </Text>
        <Text variant="label" color="#ffffff">
          set
        </Text>
      </Animated.View>
    </View>
  );
}

function Spark({ ray, burst }: { ray: number; burst: SharedValue<number> }) {
  const angle = (2 * Math.PI * ray) / RAYS.length;
  const reach = ray % 2 === 0 ? 104 : 88;
  const flying = useAnimatedStyle(() => {
    const distance = 50 + (reach - 50) * burst.value;
    return {
      transform: [
        { translateX: Math.cos(angle) * distance },
        { translateY: Math.sin(angle) * distance },
        { scale: 0.4 + 0.6 * burst.value },
      ],
    };
  }, [angle, reach]);
  return <Animated.View style={[styles.spark, ray % 2 === 0 && styles.pale, flying]} />;
}

const styles = StyleSheet.create({
  place: { height: 230, alignItems: 'center', justifyContent: 'center' },
  medal: {
    width: 132,
    height: 132,
    borderRadius: 66,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#D92D2D',
  },
  spark: { position: 'absolute', width: 10, height: 10, borderRadius: 5, backgroundColor: ACCENT },
  pale: { backgroundColor: colorWithOpacity(ACCENT, 0.4) },
  choices: { gap: spacing.sm },
});
