import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Path, Svg } from '#/platform/svg/svg';

const UPPER_SWEEP = 'M-70 150 C60 190 150 -20 300 -90';
const LOWER_SWEEP = 'M40 480 C170 330 330 330 460 190';

/** The accent with three broad strokes of light, stretched behind the sign-in form. */
export function BackgroundPattern({ width, height }: { width: number; height: number }) {
  const { primaryButton } = useThemeColors();
  return (
    <View style={[styles.ground, { backgroundColor: primaryButton }]} aria-hidden>
      <Svg width={width} height={height} viewBox="0 0 386 389" preserveAspectRatio="none">
        <Sweep path={UPPER_SWEEP} opacity={0.35} />
        <Sweep path={LOWER_SWEEP} opacity={0.25} />
        <Sweep path={LOWER_SWEEP} opacity={0.15} />
      </Svg>
    </View>
  );
}

const Sweep = ({ path, opacity }: { path: string; opacity: number }) => (
  <Path d={path} stroke="white" strokeWidth={115} strokeOpacity={opacity} fill="none" />
);

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});
