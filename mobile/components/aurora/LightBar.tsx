import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PressTarget } from '../press/PressTarget';
import { getThemeColors } from '../theme/getThemeColors';
import { COLOR_THEMES } from '../theme/themeCatalogue';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { withAlpha } from './auroraColors';
import type { AuroraController } from './auroraController';
import type { LightPose } from './auroraPlans';

interface LightBarProps {
  controller: AuroraController;
  /** Where the theme's light rests. */
  themeHome: LightPose;
  screenWidth: number;
  screenHeight: number;
  /** A light was dragged out of the strip. */
  onCutLights: () => void;
  /** A light was tapped. */
  onThemePress: (colorTheme: string) => void;
}

/** A strip of lights, one for each colour of the app. */
export function LightBar({ onThemePress, ...dragging }: LightBarProps) {
  const { t } = useLocalization();
  const { colors, isDark, colorTheme } = useMobileTheme();
  return (
    <View
      role="radiogroup"
      accessibilityLabel={t('App colour')}
      style={[
        styles.strip,
        {
          backgroundColor: withAlpha(colors.card, 0.5),
          borderColor: withAlpha(colors.text, isDark ? 0.14 : 0.1),
        },
      ]}
    >
      {COLOR_THEMES.map(({ id, name }) => (
        <StripLight
          key={id}
          name={t(name)}
          color={getThemeColors(isDark ? 'dark' : 'light', id).primary}
          isChosen={id === colorTheme}
          onPress={() => onThemePress(id)}
          {...dragging}
        />
      ))}
    </View>
  );
}

interface StripLightProps extends Omit<LightBarProps, 'onThemePress'> {
  name: string;
  color: string;
  isChosen: boolean;
  onPress: () => void;
}

/** A light let go further away than this has left the strip. */
const OUT_OF_STRIP = 56;
const RETURN = { damping: 18, stiffness: 180, mass: 1 };

function StripLight({
  name,
  color,
  isChosen,
  onPress,
  controller,
  themeHome,
  screenWidth,
  screenHeight,
  onCutLights,
}: StripLightProps) {
  const { text } = useMobileTheme().colors;
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const { theme, carryT } = controller;
  // In browsers a drag ends with a click.
  const isDragged = useRef(false);
  const setDragged = (dragged: boolean) => {
    isDragged.current = dragged;
  };
  const gesture = usePanGesture({
    onBegin: () => scheduleOnRN(setDragged, false),
    onActivate: () => {
      scheduleOnRN(setDragged, true);
      carryT.set(withTiming(1, { duration: 180 }));
    },
    onUpdate: ({ translationX, translationY, absoluteX, absoluteY }) => {
      x.set(translationX);
      y.set(translationY);
      // The theme's light follows the finger behind the page.
      theme.x.set(absoluteX / screenWidth);
      theme.y.set(absoluteY / screenHeight);
    },
    onDeactivate: ({ translationX, translationY }) => {
      if (Math.hypot(translationX, translationY) > OUT_OF_STRIP) scheduleOnRN(onCutLights);
      x.set(withSpring(0, RETURN));
      y.set(withSpring(0, RETURN));
      theme.x.set(withSpring(themeHome.x, RETURN));
      theme.y.set(withSpring(themeHome.y, RETURN));
      carryT.set(withTiming(0, { duration: 260 }));
    },
  });
  const style = useAnimatedStyle(() => ({ transform: [{ translateX: x.value }, { translateY: y.value }] }));
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View style={[styles.slot, style]}>
        <PressTarget
          accessibilityRole="radio"
          accessibilityLabel={name}
          accessibilityState={{ checked: isChosen }}
          haptic="selection"
          onPress={() => {
            if (!isDragged.current) onPress();
            isDragged.current = false;
          }}
          style={styles.target}
        >
          <View style={[styles.ring, isChosen && { borderColor: text }]}>
            <View
              style={[
                styles.light,
                { backgroundColor: color, boxShadow: `0 0 12px ${withAlpha(color, 0.7)}` },
              ]}
            />
          </View>
        </PressTarget>
      </Animated.View>
    </GestureDetector>
  );
}

/** Says what the strip of lights is for. */
export const LightBarHint = ({ text }: { text: string }) => (
  <Text variant="tabLabel" color="textTertiary" align="center" style={styles.hint}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignSelf: 'center',
    paddingHorizontal: 6,
    borderRadius: 26,
    borderWidth: 1,
  },
  slot: { flexShrink: 1 },
  target: { width: 46, maxWidth: '100%', height: 50, alignItems: 'center', justifyContent: 'center' },
  ring: { padding: 3, borderRadius: 16, borderWidth: 2, borderColor: 'transparent' },
  light: { width: 20, height: 20, borderRadius: 10 },
  hint: { marginTop: 10 },
});
