/*
 * Draws one step of a tour: a shade with a hole around the control, and a card with the step's
 * text and buttons. A step that is only explained lies in a modal window, while one that is tried
 * lies in a plain view, so that touches reach the control through the hole. Both share the same
 * spotlight, which places the card once its own size is known. The overlay keeps no track of the
 * steps: it draws what it is given and hands the wish to go on or stop to its callbacks.
 */
import { useEffect, useRef, useState } from 'react';
import { Modal, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useTakesLostFocus } from '#/hooks/useTakesLostFocus';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { onBackButton } from '#/platform/back-button/backButton';
import { type Place, spotlightPath } from './overlay/spotlightPath';
import { TourProgressDots } from './overlay/TourProgressDots';
import { YourTurnDot } from './overlay/YourTurnDot';
import type { Zone } from './tourContext';

export interface ShownStep extends Omit<Zone, 'view'> {
  /**
   * Keys the card, so each step mounts a fresh one. The dots and the last button go by the
   * position instead.
   */
  index: number;
  /** Among the steps whose controls are there. */
  position: number;
  stepCount: number;
  /** In the window. */
  place: Place;
}

interface TourOverlayProps {
  step: ShownStep;
  onNext: () => void;
  onSkip: () => void;
}

const SHADE = 'rgba(0,0,0,0.66)';
const ROOM = 6;
const TOUR_DOUBLE_TAP_WINDOW_MS = 300;

/** Darkens the screen around one control and tells what it is for. */
export function TourOverlay(props: TourOverlayProps) {
  const reducedMotion = useReducedMotion();
  if (props.step.isTried) return <TriedSpotlight {...props} />;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={reducedMotion ? 'none' : 'fade'}
      onRequestClose={props.onSkip}
    >
      <Spotlight {...props} />
    </Modal>
  );
}

/** A modal window would keep the finger from what lies in the light. */
function TriedSpotlight(props: TourOverlayProps) {
  // The back button's handler is registered once and reads the newest props through this ref, so a
  // new `onSkip` doesn't register it again.
  const latest = useLatest(props);
  useEffect(
    () =>
      onBackButton(() => {
        latest.current.onSkip();
        return true;
      }),
    [latest],
  );
  return (
    <View style={[StyleSheet.absoluteFill, styles.over]}>
      <Spotlight {...props} />
    </View>
  );
}

function Spotlight({ step, onNext, onSkip }: TourOverlayProps) {
  // Zero until the first layout. The card waits for a height, since its place is reckoned from it.
  const [size, setSize] = useState({ width: 0, height: 0 });
  // Also zero until the card is laid out, so at first only the card's near edge is kept inside,
  // and the next render corrects it by the real height.
  const [cardHeight, setCardHeight] = useState(0);
  const { name, place, isTried = false } = step;
  // Leaves room on each side of the control: one that is 100 wide gets a hole of 112.
  const hole = {
    x: place.x - ROOM,
    y: place.y - ROOM,
    width: place.width + 2 * ROOM,
    height: place.height + 2 * ROOM,
  };
  // The card goes to the side with more space. In a window 800 high, a control at 100 with a
  // height of 40 has its middle at 120, above 400, so the card's top is 146 plus the gap. For a
  // control at 600 the card hangs from the bottom instead, at 206 plus the gap. If the card is too
  // tall for the window, the outer `Math.max` wins and its near edge keeps the margin.
  const isBelow = place.y + place.height / 2 < size.height / 2;
  /** Its buttons are the way on, so the card stays in the window wherever the control has gone. */
  const keepInside = (distance: number) =>
    Math.max(spacing.lg, Math.min(distance, size.height - cardHeight - spacing.lg));
  return (
    <View
      role="dialog"
      aria-modal={!isTried}
      aria-label={name}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={styles.overlay}
    >
      <View aria-hidden style={[StyleSheet.absoluteFill, styles.drawn]}>
        <Svg width={size.width} height={size.height}>
          <Path d={spotlightPath(size.width, size.height, hole, 16)} fillRule="evenodd" fill={SHADE} />
        </Svg>
      </View>
      <DoubleTap around={isTried ? hole : null} onDoubleTap={onNext} />
      {size.height > 0 && (
        <View
          onLayout={({ nativeEvent }) => setCardHeight(nativeEvent.layout.height)}
          style={[
            styles.place,
            isBelow
              ? { top: keepInside(hole.y + hole.height + spacing.md) }
              : { bottom: keepInside(size.height - hole.y + spacing.md) },
          ]}
        >
          <TourCard key={step.index} {...{ step, onNext, onSkip }} />
        </View>
      )}
    </View>
  );
}

/** Keeps touches from what is dark. Two in a row go on, for whoever doesn't want to aim. */
function DoubleTap({ around, onDoubleTap }: { around: Place | null; onDoubleTap: () => void }) {
  // No tap yet: the distance to minus infinity is endless, so the first tap can't count as a
  // second one.
  const last = useRef(-Infinity);
  const tap = () => {
    const now = Date.now();
    const isSecond = now - last.current < TOUR_DOUBLE_TAP_WINDOW_MS;
    // A pair is used up once it has counted. Of taps at 0, 200 and 400 ms, the second goes on and
    // the third begins a new pair.
    last.current = isSecond ? -Infinity : now;
    if (!isSecond) return;
    haptics.light();
    onDoubleTap();
  };
  // Four panes lie around the hole: above and below at full width, left and right only as high as
  // the hole, so none overlap and the hole stays free. A hole that begins outside the window would
  // give a negative size, hence the zero. Without a hole, one pane takes the touches everywhere,
  // the lit control included.
  const sides: ViewStyle[] = around
    ? [
        { left: 0, right: 0, top: 0, height: Math.max(0, around.y) },
        { left: 0, right: 0, top: around.y + around.height, bottom: 0 },
        { left: 0, top: around.y, width: Math.max(0, around.x), height: around.height },
        { left: around.x + around.width, right: 0, top: around.y, height: around.height },
      ]
    : [{ left: 0, right: 0, top: 0, bottom: 0 }];
  return sides.map((side, index) => (
    <Pressable
      key={index}
      aria-hidden
      accessible={false}
      tabIndex={-1}
      onPress={tap}
      style={[styles.side, side]}
    />
  ));
}

function TourCard({ step, onNext, onSkip }: TourOverlayProps) {
  const { t } = useLocalization();
  const view = useTakesLostFocus(true);
  const { primary } = useThemeColors();
  const { position, stepCount, name, description, demo, isTried } = step;
  // Position counts from 0, so with three steps the last is 2. There the skip button goes, and the
  // other one changes its title but still calls `onNext`.
  const isLast = position + 1 === stepCount;
  return (
    <View ref={view} collapsable={false} accessibilityLiveRegion="polite" style={styles.card}>
      <Card elevated style={styles.content}>
        {demo}
        <View style={styles.texts}>
          <View style={styles.name}>
            {isTried && <YourTurnDot color={primary} />}
            <Text variant="h4" role="heading" style={styles.fill}>
              {name}
            </Text>
          </View>
          <Text color="textSecondary">{description}</Text>
        </View>
        <TourProgressDots currentStepIndex={position} totalSteps={stepCount} />
        <View style={styles.buttons}>
          {!isLast && <Button flex={1} variant="secondary" title={t('Skip')} onPress={onSkip} />}
          <Button flex={1} title={isLast ? t('Got it') : t('Next')} onPress={onNext} />
        </View>
      </Card>
    </View>
  );
}

/**
 * With `box-none` a view lets touches through but its children still take them. The drawn shade
 * takes none at all, because its view covers the hole too.
 */
const styles = StyleSheet.create({
  over: { zIndex: 100, pointerEvents: 'box-none' },
  overlay: { flex: 1, pointerEvents: 'box-none' },
  drawn: { pointerEvents: 'none' },
  // Android passes gestures through a view without a colour.
  side: { position: 'absolute', cursor: 'auto', backgroundColor: '#00000001' },
  place: {
    position: 'absolute',
    left: spacing.lg,
    right: spacing.lg,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  card: { width: '100%', maxWidth: 420 },
  content: { gap: spacing.lg },
  texts: { gap: spacing.xs },
  name: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
  buttons: { flexDirection: 'row', gap: spacing.md },
});
