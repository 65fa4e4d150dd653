/*
 * Draws seven days along a line, with dots for one's own training days and dashed curves where a
 * friend joins. Every position comes from the day's index through xOf, so dots, curves and letters
 * stay aligned.
 */
import { StyleSheet } from 'react-native';
import Svg, { Circle, Line, Path, Text as SvgText } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import { TOGETHER_ACCENT } from './study.table';

/**
 * Letters repeat, so the index serves as the key and not the letter.
 */
const DAYS = ['M', 'T', 'W', 'T', 'F', 'S', 'S'];
const LINE_Y = 82;
const GAP = 48;
/**
 * Day 0 lies at 24 and day 6 at 312, which leaves 24 free at both ends of the 336 wide viewBox.
 */
const xOf = (day: number) => 24 + GAP * day;
/** Monday, Wednesday and Saturday. The friend comes along on the last two. */
const OWN = [0, 2, 5];
/**
 * Days must also be in OWN, or a curve would touch the line where there is no dot.
 */
const SHARED = [2, 5];

/** A week as a line. With a friend, a second one joins it on some days. */
export function TrainingWeek({ together }: { together: boolean }) {
  const { border, textSecondary, text } = useThemeColors();
  const friendsWay = SHARED.map((day) => {
    const x = xOf(day);
    // For day 2, x is 120: the curve starts at 72 and height 30, comes down to the line at 120,
    // and is back up at 168. S mirrors the control point before it, which makes the curve pass
    // through the dot without a corner.
    return `M${x - GAP} 30C${x - 20} 30 ${x - 24} ${LINE_Y} ${x} ${LINE_Y}S${x + 20} 30 ${x + GAP} 30`;
  });
  return (
    <Svg aria-hidden viewBox="0 0 336 120" style={[styles.week]}>
      <Line x1={8} x2={328} y1={LINE_Y} y2={LINE_Y} stroke={border} strokeWidth={2} />
      {together &&
        friendsWay.map((way) => (
          <Path
            key={way}
            d={way}
            fill="none"
            stroke={text}
            strokeWidth={2}
            strokeDasharray="2 6"
            strokeLinecap="round"
          />
        ))}
      {OWN.map((day) => (
        <Circle key={day} cx={xOf(day)} cy={LINE_Y} r={7} fill={TOGETHER_ACCENT} />
      ))}
      {DAYS.map((day, index) => (
        <SvgText
          key={index}
          x={xOf(index)}
          y={112}
          textAnchor="middle"
          fontSize={12}
          fontFamily={toFontFamily('Inter-SemiBold')}
          fill={textSecondary}
        >
          {day}
        </SvgText>
      ))}
    </Svg>
  );
}

/**
 * The ratio is that of the viewBox, 336 / 120 = 2.8.
 */
const styles = StyleSheet.create({ week: { width: '100%', aspectRatio: 2.8 } });
