import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';

const SWEEP = 'M 40 -120 C 20 130, 350 110, 300 260 S 440 420, 560 300';

/** Two broad ribbons over a colour, behind a header. */
export const DecorativeBannerSvg = ({ fill }: { fill: string }) => (
  <View aria-hidden style={[StyleSheet.absoluteFill, styles.still]}>
    <Svg width="100%" height="100%" viewBox="0 0 386 389" preserveAspectRatio="xMidYMid slice">
      <Rect width={386} height={389} fill={fill} />
      <Path d={SWEEP} stroke="#ffffff" strokeOpacity={0.25} strokeWidth={115} fill="none" />
      <Path
        d={SWEEP}
        stroke="#ffffff"
        strokeOpacity={0.15}
        strokeWidth={115}
        fill="none"
        transform="rotate(180 193 194.5)"
      />
    </Svg>
  </View>
);

const styles = StyleSheet.create({ still: { pointerEvents: 'none', overflow: 'hidden' } });
