import { type ReactNode, createContext, use, useLayoutEffect, useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/hooks/useLatest';
import { clipped } from '#/platform/touch/clipped';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useThemeColors } from '../theme/useMobileTheme';
import { SwapLayer } from './SwapLayer';
import { ENTRANCE_SPRING, SWAP_TIMING } from './paneMotion';
import { usePaneLayers } from './usePaneLayers';
import { usePaneSwipe } from './usePaneSwipe';

const DuoPanePageContext = createContext<{ settled: boolean } | null>(null);

/** For a page of a `DuoPaneStack`: `settled` once it has come to rest. Null elsewhere. */
export const useDuoPanePage = () => use(DuoPanePageContext);

interface DuoPaneStackProps {
  style?: StyleProp<ViewStyle>;
  enter?: 'slide' | 'fade' | undefined;
  page?: ReactNode;
  pageKey?: string | null | undefined;
  /** A swipe back has taken the page off. The owner answers by giving no page, or another one. */
  onPopped?: (() => void) | undefined;
  /** Drawn beneath the page. */
  children?: ReactNode;
}

/**
 * The page of the second column. It slides in, is replaced by the next one, and can be swiped away from its left
 * edge.
 */
export function DuoPaneStack({
  style,
  enter = 'slide',
  page,
  pageKey = null,
  onPopped,
  children,
}: DuoPaneStackProps) {
  const colors = useThemeColors();
  const reducedMotion = useReducedMotion();
  const { shown, beneath, dropBeneath } = usePaneLayers(pageKey, page);
  const shownId = shown?.id ?? null;
  const [settledId, setSettledId] = useState<number | null>(null);
  const isSettled = shownId !== null && settledId === shownId;
  const pageState = useMemo(() => ({ settled: isSettled }), [isSettled]);
  const [width, setWidth] = useState(0);

  const entrance = useSharedValue(0);
  const { gesture, isFollowing, cancelPop } = usePaneSwipe({
    pageId: shownId ?? 0,
    isEnabled: isSettled,
    width,
    entrance,
    onPopped,
  });

  const isSwap = shown?.isSwap ?? false;
  const latestReducedMotion = useLatest(reducedMotion);
  useLayoutEffect(() => {
    cancelPop();
    if (shownId === null) {
      cancelAnimation(entrance);
      entrance.set(0);
      return;
    }
    if (isSwap) {
      // The last page may have been on its way out under a finger: the next one stands in its place.
      entrance.set(withTiming(1, SWAP_TIMING));
      return;
    }
    const onEntered = (finished?: boolean) => {
      'worklet';
      if (finished) scheduleOnRN(setSettledId, shownId);
    };
    isFollowing.set(false);
    entrance.set(
      latestReducedMotion.current
        ? withTiming(1, SWAP_TIMING, onEntered)
        : withSpring(1, ENTRANCE_SPRING, onEntered),
    );
  }, [cancelPop, entrance, isFollowing, isSwap, latestReducedMotion, shownId]);

  const slides = enter === 'slide' && !reducedMotion;
  const pageStyle = useAnimatedStyle(() => {
    const isMoved = slides || isFollowing.value;
    return {
      opacity: isMoved ? 1 : entrance.value,
      transform: [{ translateX: isMoved ? (1 - entrance.value) * width : 0 }],
    };
  }, [slides, width]);

  return (
    <View style={[styles.stack, style]} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {children}
      {shown && (
        <GestureDetector gesture={gesture}>
          <Animated.View style={[StyleSheet.absoluteFill, pageStyle]}>
            <DuoPanePageContext value={pageState}>
              {[...beneath, shown].map((layer) => (
                <SwapLayer
                  key={layer.id}
                  isSwap={layer.isSwap}
                  background={colors.background}
                  onArrived={() => {
                    dropBeneath(layer.id);
                    setSettledId(layer.id);
                  }}
                >
                  {layer.page}
                </SwapLayer>
              ))}
            </DuoPanePageContext>
          </Animated.View>
        </GestureDetector>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ stack: { flex: 1, ...clipped } });
