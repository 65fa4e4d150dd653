import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line, Path } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { drawingOf } from '#/platform/accessibility/drawingOf';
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
        {...drawingOf('Positions along a way, and three far off it that are left out')}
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
            <PositionMark
              key={index}
              x={places.xs[index] ?? 0}
              y={places.ys[index] ?? 0}
              color={rejected ? danger : textTertiary}
              isRing={rejected}
            />
          ))}
        </Svg>
      </View>
      <View style={styles.legend}>
        <LegendSwatch color={ink} label="Your way" mark="line" />
        <LegendSwatch color={textTertiary} label="Positions" mark="dot" />
        <LegendSwatch color={danger} label="Left out" mark="ring" />
      </View>
    </Panel>
  );
}

interface LegendSwatchProps {
  color: string;
  label: string;
  mark: 'line' | 'dot' | 'ring';
}

const LegendSwatch = ({ color, label, mark }: LegendSwatchProps) => (
  <View style={styles.key}>
    <Svg aria-hidden width={22} height={12}>
      {mark === 'line' ? (
        <Line x1={2} x2={20} y1={6} y2={6} stroke={color} strokeWidth={3} strokeLinecap="round" />
      ) : (
        <PositionMark x={11} y={6} color={color} isRing={mark === 'ring'} />
      )}
    </Svg>
    <Text variant="caption" color="textSecondary">
      {label}
    </Text>
  </View>
);

interface PositionMarkProps {
  x: number;
  y: number;
  color: string;
  /** The way is drawn without it. */
  isRing: boolean;
}

const PositionMark = ({ x, y, color, isRing }: PositionMarkProps) => (
  <Circle
    cx={x}
    cy={y}
    r={isRing ? 5 : 3}
    fill={isRing ? 'none' : color}
    stroke={isRing ? color : 'none'}
    strokeWidth={2}
  />
);

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg, rowGap: spacing.xs },
  key: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
