import { View } from 'react-native';
import Svg, { Circle, Line, Path, Text as SvgText } from 'react-native-svg';
import { useLocalization } from '#/lib/localization/useLocalization';
import { EmptyState } from '../kit/EmptyState';
import { useThemeColors } from '../theme/useMobileTheme';
import { typography } from '../type/tokens';
import { getRadarAngles, placeRadarLabel, toRadarPath } from './radar';

interface MuscleUsageRadarProps {
  /** One axis for each. Null where nothing is known. */
  counts: Readonly<Record<string, number | null>>;
  /** What the axes are called, where their keys don't say it. */
  labels?: Readonly<Record<string, string>> | undefined;
  width: number;
  /** Makes the whole drawing smaller or larger, with its letters, where these have no size of their own. */
  shownWidth?: number | undefined;
  /** What fills an axis; by default, the largest count. */
  most?: number | undefined;
  displayMode?: 'count' | 'percent' | undefined;
  showDots?: boolean | undefined;
  bold?: boolean | undefined;
  showEmptyState?: boolean | undefined;
  accentColor?: string | undefined;
  gridColor?: string | undefined;
  labelColor?: string | undefined;
  valueColor?: string | undefined;
  /** Sets the letters off from a picture behind them. */
  haloColor?: string | undefined;
}

const RINGS = [0.25, 0.5, 0.75, 1];
/** Wide enough for a label on either side. */
const MARGIN = { across: 78, down: 34 };
const LABEL_GAP = 14;
const SIZES = { label: 11, value: 12, halo: 3 };
const { fontFamily: PLAIN = '' } = typography.labelSmall;
const { fontFamily: BOLD = '' } = typography.numberSmall;

/** What gets how much, as a shape: the rounder, the more even. */
export function MuscleUsageRadar({
  counts,
  labels = {},
  width,
  shownWidth = width,
  most,
  displayMode = 'count',
  showDots = true,
  bold = false,
  showEmptyState = true,
  ...look
}: MuscleUsageRadarProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const accent = look.accentColor ?? colors.primary;
  const grid = look.gridColor ?? colors.border;
  const keys = Object.keys(counts);
  const known = keys.map((key) => counts[key] ?? 0);
  const sum = known.reduce((total, count) => total + count, 0);
  if (sum <= 0) {
    return showEmptyState ? (
      <EmptyState compact icon="analytics-outline" title={t('Nothing to show yet')} />
    ) : null;
  }
  const full = most ?? Math.max(...known);
  const radius = Math.max(20, width / 2 - MARGIN.across);
  const height = 2 * (radius + MARGIN.down);
  const values = known.map((count) => Math.min(1, count / full));
  const center = radius;
  const angles = getRadarAngles(keys.length);
  const textOf = (count: number | null | undefined) => {
    if (count === null || count === undefined) return '–';
    return displayMode === 'percent' ? `${Math.round((count / sum) * 100)}%` : String(Math.round(count));
  };
  const at = (angle: number, reach: number) => ({
    x: center + Math.cos(angle) * reach,
    y: center + Math.sin(angle) * reach,
  });
  return (
    <View aria-hidden>
      <Svg
        width={shownWidth}
        height={(height * shownWidth) / width}
        viewBox={`${-MARGIN.across} ${-MARGIN.down} ${width} ${height}`}
      >
        {RINGS.map((ring) => (
          <Path
            key={ring}
            d={toRadarPath(
              keys.map(() => ring),
              center,
              radius,
            )}
            fill="none"
            stroke={grid}
            strokeWidth={1}
          />
        ))}
        {angles.map((angle) => {
          const { x, y } = at(angle, radius);
          return <Line key={angle} x1={center} y1={center} x2={x} y2={y} stroke={grid} strokeWidth={1} />;
        })}
        <Path
          d={toRadarPath(values, center, radius)}
          fill={accent}
          fillOpacity={0.24}
          stroke={accent}
          strokeWidth={2.5}
          strokeLinejoin="round"
        />
        {showDots &&
          angles.map((angle, index) => {
            const { x, y } = at(angle, (values[index] ?? 0) * radius);
            return <Circle key={angle} cx={x} cy={y} r={3.5} fill={accent} />;
          })}
        {keys.map((key, index) => {
          const { x, y, anchor } = placeRadarLabel(angles[index] ?? 0, center, radius + LABEL_GAP);
          const place = { x, textAnchor: anchor };
          return [
            {
              id: 'label',
              text: labels[key] ?? key,
              props: {
                ...place,
                y,
                fontSize: SIZES.label,
                fontWeight: bold ? '800' : '500',
                fontFamily: PLAIN,
              },
              color: look.labelColor ?? colors.textSecondary,
            },
            {
              id: 'value',
              text: textOf(counts[key]),
              props: {
                ...place,
                y: y + SIZES.value,
                fontSize: SIZES.value,
                fontWeight: bold ? '900' : '700',
                fontFamily: BOLD,
              },
              color: look.valueColor ?? colors.text,
            },
          ].flatMap(({ id, text, props, color }) => [
            look.haloColor && (
              <SvgText
                key={`halo-${id}-${key}`}
                {...props}
                fill={look.haloColor}
                stroke={look.haloColor}
                strokeWidth={SIZES.halo}
                strokeLinejoin="round"
              >
                {text}
              </SvgText>
            ),
            <SvgText key={`${id}-${key}`} {...props} fill={color}>
              {text}
            </SvgText>,
          ]);
        })}
      </Svg>
    </View>
  );
}
