import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line, Path } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';
import { buildFixScatter, buildPathGeometry, FILTER_PATH } from './routeGeometry';

const HEIGHT = 150;
const FIELD = { fieldWidth: 100, fieldHeight: 44, margin: 10 };
const FIXES = buildFixScatter();

/** What a phone hears from satellites, and the way that is made of it. */
export function FilterSketch() {
  const { ink } = usePageAccent();
  const { textTertiary, danger } = useThemeColors();
  const [width, setWidth] = useState(300);
  const box = { width, height: HEIGHT, ...FIELD };
  const places = buildPathGeometry(FIXES, box);
  return (
    <Panel>
      <View
        role="img"
        accessibilityLabel="Positions along a way, and three far off it that are left out"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        <Svg width={width} height={HEIGHT}>
          <Path
            d={buildPathGeometry(FILTER_PATH, box).d}
            stroke={ink}
            strokeWidth={3}
            strokeLinejoin="round"
            strokeLinecap="round"
            fill="none"
          />
          {FIXES.map(({ rejected }, index) => (
            <Circle
              key={index}
              cx={places.xs[index] ?? 0}
              cy={places.ys[index] ?? 0}
              r={rejected ? 5 : 3}
              fill={rejected ? 'none' : textTertiary}
              stroke={rejected ? danger : 'none'}
              strokeWidth={2}
            />
          ))}
        </Svg>
      </View>
      <View style={styles.legend}>
        <LegendSwatch color={ink} label="Your way" />
        <LegendSwatch color={textTertiary} label="Positions" dashed />
        <LegendSwatch color={danger} label="Left out" dashed />
      </View>
    </Panel>
  );
}

const LegendSwatch = ({
  color,
  label,
  dashed = false,
}: {
  color: string;
  label: string;
  dashed?: boolean;
}) => (
  <View style={styles.key}>
    <Svg aria-hidden width={22} height={8}>
      <Line
        x1={1}
        x2={21}
        y1={4}
        y2={4}
        stroke={color}
        strokeWidth={3}
        strokeLinecap="round"
        {...(dashed && { strokeDasharray: '5 5' })}
      />
    </Svg>
    <Text variant="caption" color="textSecondary">
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg, rowGap: spacing.xs },
  key: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
