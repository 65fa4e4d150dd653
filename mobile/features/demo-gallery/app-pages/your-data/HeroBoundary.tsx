/*
 * Draws four lines that run from a phone towards a cloud, across a dashed boundary. Three reach
 * the far side and end in a dot; the third from the top stops short at a small bar. Positions are
 * shares of the hero's size, so the drawing scales with it.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line } from 'react-native-svg';
import { Icon } from '#/components/type/Icon';
import { useHeroSize } from '../../page-kit/heroSize';
import { usePageAccent } from '../../page-kit/pageAccent';

const WHITE = '#ffffff';
/**
 * Index into the four heights below, so it means the line at 0.74. The dots leave out that height
 * and the bar repeats it, so the three places have to change together.
 */
const STAYS = 2;
const ICON = 40;

/** Lines of data that leave the device, and one that doesn't. */
export function HeroBoundary() {
  const { width, height } = useHeroSize();
  const { accent } = usePageAccent();
  const boundary = 0.7 * width;
  // At a width of 400 the boundary is at 280, this line stops at 268, and the others end at 368.
  const stop = boundary - 12;
  const end = 0.92 * width;
  return (
    <View aria-hidden style={styles.drawing}>
      <Svg width={width} height={height}>
        <Line
          x1={boundary}
          x2={boundary}
          y1={0}
          y2={height}
          stroke={colorWithOpacity(WHITE, 0.16)}
          strokeDasharray="5 7"
        />
        {[0.5, 0.62, 0.74, 0.86].map((share, index) => {
          const y = share * height;
          const line = { x1: 0.1 * width, y1: y, y2: y, strokeWidth: 1.25 };
          return index === STAYS ? (
            <Line key={share} {...line} x2={stop} stroke={colorWithOpacity(WHITE, 0.2)} />
          ) : (
            <Line key={share} {...line} x2={end} stroke={colorWithOpacity(accent, 0.4)} />
          );
        })}
        {[0.5, 0.62, 0.86].map((share) => (
          <Circle key={share} cx={end} cy={share * height} r={3} fill={colorWithOpacity(accent, 0.85)} />
        ))}
        <Line
          x1={stop}
          x2={stop}
          y1={0.74 * height - 7}
          y2={0.74 * height + 7}
          stroke={colorWithOpacity(WHITE, 0.35)}
          strokeWidth={2}
          strokeLinecap="round"
        />
      </Svg>
      <View style={[styles.end, { left: 0.1 * width, top: 0.24 * height }]}>
        <Icon name="phone-portrait-outline" size={ICON} color={WHITE} />
      </View>
      <View style={[styles.end, { left: end - ICON, top: 0.24 * height }]}>
        <Icon name="cloud-outline" size={ICON} color={WHITE} />
      </View>
    </View>
  );
}

/**
 * The drawing fills its parent and lets touches through to what lies beneath.
 */
const styles = StyleSheet.create({
  drawing: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  end: { position: 'absolute' },
});
