/*
 * Draws a faint grid and rings in the accent colour as a backdrop the size of the hero. Positions
 * are shares of the hero's width and height, so the pattern scales with it. It lies outside the
 * layout and lets touches through, and a hero has to render it before its drawing to keep it
 * behind.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useHeroSize } from '../../page-kit/heroSize';
import { usePageAccent } from '../../page-kit/pageAccent';

/**
 * Ring sizes, from the inside out. In a hero 400 high, 0.42 gives a radius of 0.55 × 0.42 × 400 =
 * 92.4.
 */
const RINGS = [0.42, 0.62, 0.82, 1.04];

/** Squared paper with rings on it, behind a hero's drawing. */
export function HeroGrid() {
  const { width, height } = useHeroSize();
  const { border } = useThemeColors();
  const { accent } = usePageAccent();
  // Seven lines cut the height into eight parts and six cut the width into seven, with none on the
  // edges. The rings share a centre near the top right and fade outwards, from 0.28 to 0.13 by
  // steps of 0.05; a seventh ring would fall below 0.
  return (
    <View aria-hidden style={styles.grid}>
      <Svg width={width} height={height}>
        {[1, 2, 3, 4, 5, 6, 7].map((row) => (
          <Line
            key={row}
            x1={0}
            x2={width}
            y1={(row / 8) * height}
            y2={(row / 8) * height}
            stroke={border}
            strokeWidth={0.5}
            opacity={0.5}
          />
        ))}
        {[1, 2, 3, 4, 5, 6].map((column) => (
          <Line
            key={column}
            x1={(column / 7) * width}
            x2={(column / 7) * width}
            y1={0}
            y2={height}
            stroke={border}
            strokeWidth={0.5}
            opacity={0.35}
          />
        ))}
        {RINGS.map((share, index) => (
          <Circle
            key={share}
            cx={0.82 * width}
            cy={0.2 * height}
            r={0.55 * share * height}
            fill="none"
            stroke={colorWithOpacity(accent, 0.28 - 0.05 * index)}
          />
        ))}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ grid: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
