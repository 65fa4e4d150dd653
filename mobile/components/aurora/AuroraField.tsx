/*
 * Paints the glowing background from the controller's shared values. The parent hands each light
 * its values and the screen's size, and the animated styles turn these into opacity, place and
 * scale without a new render. Lights and ripple sit in one layer that fades as master rises, while
 * the plain background behind it stays.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';
import { useMobileTheme } from '../theme/useMobileTheme';
import type { AuroraController, LightValues } from './auroraController';
import { WORKSPACES } from './auroraPages';

interface AuroraFieldProps {
  controller: AuroraController;
  screenWidth: number;
  screenHeight: number;
}

/** The lights, soft and behind everything. */
export function AuroraField({ controller, screenWidth, screenHeight }: AuroraFieldProps) {
  const { colors, isDark } = useMobileTheme();
  const { lights, theme, core, master, typingGlow } = controller;
  // Master works in reverse: 0 shows the lights in full, 1 puts them out.
  const fieldStyle = useAnimatedStyle(() => ({ opacity: 1 - master.value }));
  const screen = { width: screenWidth, height: screenHeight, strength: isDark ? 0.62 : 0.42 };
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.field, { backgroundColor: colors.background }]}>
      <Animated.View style={[StyleSheet.absoluteFill, fieldStyle]}>
        {lights.map((light, index) => {
          // Lights and workspaces are paired by index. The colour is also the key, so two lights
          // must not share one.
          const color = WORKSPACES[index]?.accent ?? colors.primary;
          return <Light key={color} values={light} color={color} core={core} screen={screen} />;
        })}
        <Light values={theme} color={colors.primary} core={core} glow={typingGlow} screen={screen} />
        <Ripple controller={controller} color={colors.primary} />
      </Animated.View>
    </View>
  );
}

interface LightProps {
  values: LightValues;
  color: string;
  core: SharedValue<number>;
  /** Brightens the light for a moment. */
  glow?: SharedValue<number>;
  /**
   * Width and height are in points; strength scales the opacity and is higher on a dark theme.
   */
  screen: { width: number; height: number; strength: number };
}

/** Drawn once at this size and scaled from there, which never looks blurred because the light has no edge. */
const LIGHT_SIZE = 480;

function Light({ values, color, core, glow, screen }: LightProps) {
  // Taken apart because the parent makes a new object at each render; the style below depends on
  // the plain numbers instead.
  const { width, height, strength } = screen;
  // The scale at which r = 1 spans 1.45 times the geometric mean of the screen's sides. For 400 by
  // 900 that is 600 * 1.45 = 870 points, a scale of about 1.81.
  const unit = (Math.sqrt(width * height) * 1.45) / LIGHT_SIZE;
  // x and y are shares of the screen and name the light's centre, hence the half size taken off: x
  // = 0.5 on a width of 400 moves the box to -40. Moving comes before scaling, so the distance is
  // not scaled. The floor of 0.01 keeps the scale above zero.
  const lightStyle = useAnimatedStyle(
    () => ({
      opacity: Math.min(1, values.o.value * strength * (1 + (glow?.value ?? 0))),
      transform: [
        { translateX: values.x.value * width - LIGHT_SIZE / 2 },
        { translateY: values.y.value * height - LIGHT_SIZE / 2 },
        { scale: Math.max(0.01, values.r.value * unit) },
      ],
    }),
    [height, strength, unit, width],
  );
  // One shared value brightens the cores of all lights together. The half-size glow is inset by a
  // quarter, which centres it in the light.
  const coreStyle = useAnimatedStyle(() => ({ opacity: core.value }));
  return (
    <Animated.View style={[styles.light, lightStyle]}>
      <Glow color={color} size={LIGHT_SIZE} />
      <Animated.View style={[styles.core, coreStyle]}>
        <Glow color={color} size={LIGHT_SIZE / 2} />
      </Animated.View>
    </Animated.View>
  );
}

function Glow({ color, size }: { color: string; size: number }) {
  // Each gradient needs an id of its own, because on the web ids count for the whole page and a
  // repeated one could pick up another light's colour.
  const id = useId();
  return (
    <Svg width={size} height={size}>
      <Defs>
        <RadialGradient id={id}>
          <Stop offset="0" stopColor={color} stopOpacity={0.8} />
          <Stop offset="0.4" stopColor={color} stopOpacity={0.36} />
          <Stop offset="0.72" stopColor={color} stopOpacity={0.09} />
          <Stop offset="1" stopColor={color} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle cx={size / 2} cy={size / 2} r={size / 2} fill={`url(#${id})`} />
    </Svg>
  );
}

const RIPPLE_SIZE = 520;

/** A ring that runs outwards from a touch and fades. */
function Ripple({ controller, color }: { controller: AuroraController; color: string }) {
  const { rippleX, rippleY, rippleT } = controller;
  // rippleX and rippleY are points, not shares like a light's x and y. Halfway through, the ring
  // has an opacity of 0.25 and a scale of 0.525. At rest rippleT is 0, where the formula alone
  // would leave it half visible, so that case is hidden.
  const style = useAnimatedStyle(() => ({
    opacity: rippleT.value > 0 ? (1 - rippleT.value) * 0.5 : 0,
    transform: [
      { translateX: rippleX.value - RIPPLE_SIZE / 2 },
      { translateY: rippleY.value - RIPPLE_SIZE / 2 },
      { scale: 0.05 + rippleT.value * 0.95 },
    ],
  }));
  return <Animated.View style={[styles.ripple, { borderColor: color }, style]} />;
}

/**
 * The moving parts start at the top left corner, so that their translations count from there.
 */
const styles = StyleSheet.create({
  field: { overflow: 'hidden', pointerEvents: 'none' },
  light: { position: 'absolute', top: 0, left: 0, width: LIGHT_SIZE, height: LIGHT_SIZE },
  core: { position: 'absolute', top: LIGHT_SIZE / 4, left: LIGHT_SIZE / 4 },
  ripple: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: RIPPLE_SIZE,
    height: RIPPLE_SIZE,
    borderRadius: RIPPLE_SIZE / 2,
    borderWidth: 2,
  },
});
