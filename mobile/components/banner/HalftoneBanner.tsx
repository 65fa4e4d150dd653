import { memo, useMemo, useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { halftoneBanner } from './halftoneBanner';

interface HalftoneBannerProps {
  /** The same seed always gives the same banner. */
  seed: string;
  height: number;
}

export const HalftoneBanner = memo(function HalftoneBanner({ seed, height }: HalftoneBannerProps) {
  const { width: windowWidth } = useWindowDimensions();
  const [measuredWidth, setMeasuredWidth] = useState(0);
  const width = measuredWidth || windowWidth;
  const { background, ink, path } = useMemo(() => halftoneBanner(seed, width, height), [seed, width, height]);
  return (
    <View
      aria-hidden
      onLayout={(event) =>
        setMeasuredWidth((current) => Math.round(event.nativeEvent.layout.width) || current)
      }
      style={[StyleSheet.absoluteFill, styles.still, { backgroundColor: background }]}
    >
      <Svg width={width} height={height}>
        <Path d={path} fill={ink} />
      </Svg>
    </View>
  );
});

const styles = StyleSheet.create({ still: { pointerEvents: 'none', overflow: 'hidden' } });
