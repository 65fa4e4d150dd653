import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Path, Svg } from '#/platform/svg/svg';
import { useShownWidth } from '#/hooks/useShownWidth';
import { barShape, type TrendSlot } from './trendSlots';

const HEIGHT = 110;
const LEAST_BAR = 4;
const QUIET = 0.38;
const DOT = 8;

export interface TrendChartProps {
  slots: readonly TrendSlot[];
  selected: string;
  onSelect: (date: string) => void;
  /** The value at the chart's top. */
  top: number;
  color: string;
  /** Says what a date has. */
  describe: (slot: TrendSlot) => string;
}

/** A bar for each date. One with a low end floats. */
export const TrendBars = (props: TrendChartProps) => (
  <Slots {...props}>
    {(slot, isSelected) => {
      const { height, bottom } = barShape(slot, props.top);
      return (
        <View
          style={[
            styles.bar,
            {
              height: Math.max(height * HEIGHT, LEAST_BAR),
              marginBottom: bottom * HEIGHT,
              backgroundColor: isSelected ? props.color : colorWithOpacity(props.color, QUIET),
            },
          ]}
        />
      );
    }}
  </Slots>
);

/** A line through the dates that have a value. `bottom` is the value at the chart's foot. */
export function TrendLine({ bottom, ...props }: TrendChartProps & { bottom: number }) {
  const { slots, top, color } = props;
  const { card } = useThemeColors();
  const [width, onLayout] = useShownWidth();
  const heightOf = (value: number) =>
    ((value - bottom) / Math.max(top - bottom, 1)) * (HEIGHT - DOT) + DOT / 2;
  const points = slots.flatMap(({ value }, index) =>
    value === null ? [] : [`${((index + 0.5) / slots.length) * width} ${HEIGHT - heightOf(value)}`],
  );
  return (
    <View onLayout={onLayout}>
      {width > 0 && points.length > 1 && (
        <View style={StyleSheet.absoluteFill} aria-hidden>
          <Svg width={width} height={HEIGHT}>
            <Path
              d={`M${points.join('L')}`}
              fill="none"
              stroke={colorWithOpacity(color, 0.6)}
              strokeWidth={2}
              strokeLinejoin="round"
              strokeLinecap="round"
            />
          </Svg>
        </View>
      )}
      <Slots {...props}>
        {({ value }, isSelected) => (
          <View
            style={[
              styles.dot,
              {
                marginBottom: heightOf(value ?? 0) - DOT / 2,
                backgroundColor: isSelected ? color : card,
                borderColor: color,
              },
            ]}
          />
        )}
      </Slots>
    </View>
  );
}

interface SlotsProps extends TrendChartProps {
  children: (slot: TrendSlot, isSelected: boolean) => React.ReactNode;
}

const Slots = ({ slots, selected, onSelect, describe, children }: SlotsProps) => (
  <View style={styles.slots}>
    {slots.map((slot) => {
      const isSelected = slot.date === selected;
      return slot.value === null ? (
        <View key={slot.date} style={styles.slot} />
      ) : (
        <PressableOpacity
          key={slot.date}
          role="button"
          accessibilityLabel={describe(slot)}
          accessibilityState={{ selected: isSelected }}
          haptic="selection"
          activeOpacity={0.7}
          hitSlop={{ left: 4, right: 4 }}
          onPress={() => onSelect(slot.date)}
          style={styles.slot}
        >
          {children(slot, isSelected)}
        </PressableOpacity>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  slots: { height: HEIGHT, flexDirection: 'row', alignItems: 'stretch' },
  slot: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  bar: { width: '62%', maxWidth: 22, borderRadius: 4 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, borderWidth: 2 },
});
