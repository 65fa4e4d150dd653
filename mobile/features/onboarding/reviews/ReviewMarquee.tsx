import type { ReviewDeckEntry } from '@corvanta/shared/src/onboarding/whats-new/parseReviewDeck';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useFrameCallback,
  useSharedValue,
  withDecay,
} from 'react-native-reanimated';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';

const POINTS_PER_SECOND = 24;
const FRAME_MS = 16;
const GAP = 12;
const CARD_WIDTH = 240;
/** Enough passes to fill a wide window, however few reviews there are. */
const PASSES = 4;

/** Reviews that drift by without an end, and can be flung by hand. */
export function ReviewMarquee({ reviews }: { reviews: readonly ReviewDeckEntry[] }) {
  const still = useReducedMotion();
  const [lap, setLap] = useState(0);
  const offset = useSharedValue(0);
  const held = useSharedValue(false);
  const last = useSharedValue(0);

  useFrameCallback(({ timeSincePreviousFrame }) => {
    'worklet';
    if (still || held.value || lap === 0) return;
    offset.set(offset.value + (POINTS_PER_SECOND * (timeSincePreviousFrame ?? FRAME_MS)) / 1000);
  });
  const gesture = usePanGesture({
    activeOffsetX: [-8, 8],
    onActivate: () => {
      'worklet';
      held.set(true);
      last.set(0);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      offset.set(offset.value - (translationX - last.value));
      last.set(translationX);
    },
    onDeactivate: ({ velocityX }) => {
      'worklet';
      offset.set(
        withDecay({ velocity: -velocityX, deceleration: 0.995 }, () => {
          held.set(false);
        }),
      );
    },
  });
  const strip = useAnimatedStyle(() => {
    const shown = lap === 0 ? 0 : ((offset.value % lap) + lap) % lap;
    return { transform: [{ translateX: -shown }] };
  });
  return (
    <GestureDetector gesture={gesture}>
      <View style={styles.window}>
        <Animated.View style={[styles.strip, strip]}>
          {Array.from({ length: PASSES }, (_, pass) => (
            <View
              key={pass}
              aria-hidden={pass > 0}
              onLayout={({ nativeEvent }) => pass === 0 && setLap(nativeEvent.layout.width)}
              style={styles.pass}
            >
              {reviews.map((review) => (
                <ReviewCard key={review.body} review={review} />
              ))}
            </View>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

function ReviewCard({ review }: { review: ReviewDeckEntry }) {
  const { t } = useLocalization();
  const { title, body, author, source, rating } = review;
  return (
    <Card style={styles.card}>
      <View accessible accessibilityLabel={t('{rating} of 5 stars', { rating })} style={styles.stars}>
        {Array.from({ length: rating }, (_, star) => (
          <Icon key={star} name="star" size={14} color="primary" />
        ))}
      </View>
      <Text variant="label">{title}</Text>
      <Text variant="bodySmall" numberOfLines={5}>
        {body}
      </Text>
      <Text variant="caption" color="textSecondary">
        {`${author} · ${source}`}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden', marginHorizontal: -spacing.lg },
  strip: { flexDirection: 'row' },
  pass: { flexDirection: 'row', gap: GAP, paddingRight: GAP },
  card: { width: CARD_WIDTH, gap: spacing.xs },
  stars: { flexDirection: 'row', gap: 2 },
});
