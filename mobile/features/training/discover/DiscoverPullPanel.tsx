import { toDiscoverPicks } from '@corvanta/shared/src/training/discover/discoverPicks';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useGetDiscoverFeed } from '#/lib/api/hooks/useGetDiscoverFeed.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { setDiscoverPullOpen, subscribeDiscoverPullClose } from './discoverPull';
import { DiscoverInsert } from './DiscoverInsert';
import { picksGridHeight, PicksGrid } from './picks/PicksGrid';
import { useDiscoverPickActions } from './useDiscoverPickActions';

const PICK_COUNT = 3;
const OPEN_MS = 240;
/** A flick opens or closes the panel from anywhere. */
const FLICK = 500; // points a second
/** A shorter pull lets the panel fall back. */
const LEAST_PULL = 0.15;

/** The way into Discover. Pulled open, it shows what was picked for the person. */
export function DiscoverPullPanel() {
  const sections = useGetDiscoverFeed().data?.data.sections ?? [];
  const picks = toDiscoverPicks(sections, PICK_COUNT);
  const { t } = useLocalization();
  const { openDiscover, editGoals } = useDiscoverPickActions();
  const reduced = useReducedMotion();
  const [width, onLayout] = useShownWidth();
  const height = picksGridHeight(width, picks.length) + GOALS_HEIGHT;
  const [isOpen, setIsOpen] = useState(false);
  const [isPulled, setIsPulled] = useState(false);
  const progress = useSharedValue(0);
  const pulledFrom = useSharedValue(0);

  const settle = useCallback(
    (open: boolean) => {
      setIsOpen(open);
      setIsPulled(false);
      setDiscoverPullOpen(open);
      progress.set(withTiming(open ? 1 : 0, { duration: reduced ? 0 : OPEN_MS }));
    },
    [progress, reduced],
  );
  useEffect(() => subscribeDiscoverPullClose(() => settle(false)), [settle]);
  useEffect(() => () => setDiscoverPullOpen(false), []);

  const gesture = usePanGesture({
    enabled: picks.length > 0,
    activeOffsetY: [-8, 8],
    onActivate: () => {
      pulledFrom.set(progress.get());
      scheduleOnRN(setIsPulled, true);
    },
    onUpdate: ({ translationY }) => {
      progress.set(Math.min(1, Math.max(0, pulledFrom.get() + translationY / height)));
    },
    onDeactivate: ({ velocityY }) => {
      const isFlicked = Math.abs(velocityY) > FLICK;
      const from = pulledFrom.get();
      const isMoved = Math.abs(progress.get() - from) > LEAST_PULL;
      scheduleOnRN(settle, isFlicked ? velocityY > 0 : isMoved ? progress.get() > from : from > 0.5);
    },
  });
  const panel = useAnimatedStyle(() => ({ height: progress.value * height }), [height]);
  return (
    <View onLayout={onLayout}>
      <DiscoverInsert
        sections={sections}
        isOpen={isOpen}
        onPress={() => (picks.length > 0 ? settle(!isOpen) : openDiscover())}
      />
      <GestureDetector gesture={gesture}>
        <View aria-hidden style={styles.grip}>
          <View style={styles.bar} />
        </View>
      </GestureDetector>
      <Animated.View style={[styles.panel, panel]}>
        {(isOpen || isPulled) && (
          <View style={styles.picks}>
            <PicksGrid {...{ picks, width, progress, reduced }} />
            <PressableOpacity accessibilityRole="button" onPress={editGoals} style={styles.goals}>
              <Text variant="label" color="primaryText">
                {t('Change your goals')}
              </Text>
            </PressableOpacity>
          </View>
        )}
      </Animated.View>
    </View>
  );
}

const GRIP_HEIGHT = 28;
const GOALS_HEIGHT = 44;

const styles = StyleSheet.create({
  // It lies on the tile's lower edge, so that the rest of the tile lets the page scroll.
  grip: {
    height: GRIP_HEIGHT,
    marginTop: -GRIP_HEIGHT,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 6,
  },
  bar: { width: 36, height: 4, borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.7)' },
  panel: { overflow: 'hidden' },
  picks: { paddingTop: spacing.md },
  goals: { height: GOALS_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
