import { formatMinuteClock, wrapMinute } from '@corvanta/shared/src/utils/clockTime';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import Svg, { Circle } from 'react-native-svg';
import { adjustableProps } from '#/components/pickers/adjustableProps';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import {
  beginDialDrag,
  DIAL_SNAP_MINUTES,
  type DialDrag,
  moveDialDrag,
  restOf,
  toDialAngle,
} from './fastingDial';
import { useOnboardingMotion } from './onboardingMotion';

interface FastingArcDialProps {
  /** The diameter. */
  size: number;
  draggable: boolean;
  /** The last meal, in minutes after midnight. */
  anchorMinutes: number;
  onAnchorChange: (minutes: number) => void;
  /** How long people eat until then. */
  eatHours: number;
  accent: string;
  fastAccent: string;
  accessibilityLabel: string;
}

const STROKE = 18;
const HANDLE = 30;
const REST = { mass: 1, damping: 12, stiffness: 120 };
const HOURS = [0, 6, 12, 18];

/** The hours of a day as a ring, with those for eating in colour. They are turned by their end. */
export function FastingArcDial({
  size,
  draggable,
  anchorMinutes,
  onAnchorChange,
  eatHours,
  accent,
  fastAccent,
  accessibilityLabel,
}: FastingArcDialProps) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { angle, gesture } = useDialDrag({ size, draggable, anchorMinutes, onAnchorChange });
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }));
  const radius = (size - HANDLE) / 2;
  const round = 2 * Math.PI * radius;
  const middle = size / 2;
  const ring = { cx: middle, cy: middle, r: radius, fill: 'none', strokeWidth: STROKE };
  const choose = (minutes: number) => {
    haptics.selection();
    onAnchorChange(wrapMinute(minutes));
  };
  return (
    <View style={styles.dial}>
      <GestureDetector gesture={gesture}>
        <View
          {...adjustableProps({
            label: accessibilityLabel,
            text: t(formatMinuteClock(anchorMinutes)),
            onStep: (direction) => choose(anchorMinutes + direction * DIAL_SNAP_MINUTES),
          })}
          style={{ width: size, height: size }}
        >
          <Svg width={size} height={size}>
            <Circle {...ring} stroke={fastAccent} />
          </Svg>
          {HOURS.map((hour) => (
            <HourMark key={hour} hour={hour} middle={middle} distance={radius - STROKE - 6} />
          ))}
          <Animated.View style={[StyleSheet.absoluteFill, turning]}>
            {/* The arc ends at the top, where the handle is. */}
            <Svg width={size} height={size}>
              <Circle
                {...ring}
                stroke={accent}
                strokeLinecap="round"
                strokeDasharray={[(round * eatHours) / 24, round]}
                rotation={-90 - eatHours * 15}
                origin={`${middle}, ${middle}`}
              />
            </Svg>
            <View
              style={[
                styles.handle,
                { left: middle - HANDLE / 2, borderColor: accent, backgroundColor: background },
              ]}
            />
          </Animated.View>
          <View style={styles.center}>
            <Text variant="numberLarge" role="none">
              {t(formatMinuteClock(anchorMinutes))}
            </Text>
            <Text variant="bodySmall" color="textSecondary">
              {t('Last meal')}
            </Text>
          </View>
        </View>
      </GestureDetector>
      {/* Whoever scrolls the page puts the finger here. Android passes touches through a view without a colour. */}
      <View style={[styles.still, { inset: size * 0.28, borderRadius: size }]} />
    </View>
  );
}

function HourMark({ hour, middle, distance }: { hour: number; middle: number; distance: number }) {
  const angle = ((hour * 15 - 90) * Math.PI) / 180;
  return (
    <Text
      variant="caption"
      color="textTertiary"
      align="center"
      style={[
        styles.mark,
        {
          left: middle + distance * Math.cos(angle) - MARK / 2,
          top: middle + distance * Math.sin(angle) - 8,
        },
      ]}
    >
      {String(hour)}
    </Text>
  );
}

const MARK = 24;

type DragOptions = Pick<FastingArcDialProps, 'size' | 'draggable' | 'anchorMinutes' | 'onAnchorChange'>;

/** Turns the dial with the finger, and lets it come to rest on a quarter of an hour. */
function useDialDrag({ size, draggable, anchorMinutes, onAnchorChange }: DragOptions) {
  const { reducedMotion } = useOnboardingMotion();
  const angle = useSharedValue(toDialAngle(anchorMinutes));
  const drag = useRef<DialDrag | null>(null);
  const lastSnap = useRef(anchorMinutes);

  // A time that was chosen elsewhere turns the dial the short way.
  useEffect(() => {
    if (lastSnap.current === anchorMinutes) return;
    lastSnap.current = anchorMinutes;
    angle.set(toDialAngle(anchorMinutes));
  }, [anchorMinutes, angle]);

  const begin = (x: number, y: number) => {
    drag.current = beginDialDrag(x, y, size, lastSnap.current);
  };
  const move = (x: number, y: number) => {
    if (!drag.current) return;
    drag.current = moveDialDrag(drag.current, x, y, size);
    angle.set(toDialAngle(drag.current.continuousMinutes));
    const { minutes } = restOf(drag.current);
    if (minutes === lastSnap.current) return;
    lastSnap.current = minutes;
    haptics.selection();
    onAnchorChange(minutes);
  };
  const end = () => {
    if (!drag.current) return;
    const rest = toDialAngle(restOf(drag.current).rest);
    angle.set(reducedMotion ? rest : withSpring(rest, REST));
    drag.current = null;
  };
  const gesture = usePanGesture({
    enabled: draggable,
    minDistance: 2,
    onBegin: (event) => {
      'worklet';
      scheduleOnRN(begin, event.x, event.y);
    },
    onUpdate: (event) => {
      'worklet';
      scheduleOnRN(move, event.x, event.y);
    },
    onFinalize: () => {
      'worklet';
      scheduleOnRN(end);
    },
  });
  return { angle, gesture };
}

const styles = StyleSheet.create({
  dial: { alignSelf: 'center' },
  still: { position: 'absolute', backgroundColor: '#00000001' },
  handle: {
    position: 'absolute',
    top: 0,
    width: HANDLE,
    height: HANDLE,
    borderRadius: HANDLE / 2,
    borderWidth: 4,
  },
  center: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  mark: { position: 'absolute', width: MARK },
});
