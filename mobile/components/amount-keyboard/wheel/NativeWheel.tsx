import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { adjustableProps } from '#/components/pickers/adjustableProps';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useShownWidth } from '#/hooks/useShownWidth';
import { UIThreadWheel } from './UIThreadWheel';
import {
  type DrawnWheelRow,
  LARGEST_LETTERS,
  marksThatFit,
  visibleMarks,
  WHEEL_ROW_HEIGHT as ROW,
  WHEEL_TYPE,
  type WheelSize,
} from './wheelTypes';

interface NativeWheelProps {
  rows: readonly DrawnWheelRow[];
  selectedKey: string;
  /** Nothing has been picked yet, and the wheel only shows where picking would begin. */
  isUnpicked?: boolean | undefined;
  onSelect: (index: number) => void;
  size: WheelSize;
  height: number;
  colors: ThemeColors;
  unit?: string | undefined;
  accessibilityLabel: string;
  accessibilityUnit?: string | undefined;
}

/** Android gives apps no wheel, so the app's own stands in: a band in the middle, and the rows that turn behind it. */
export function NativeWheel({
  rows,
  selectedKey,
  isUnpicked = false,
  onSelect,
  size,
  height,
  colors,
  unit,
  accessibilityLabel,
  accessibilityUnit = unit,
}: NativeWheelProps) {
  const { radii } = useThemeShape();
  const type = WHEEL_TYPE[size];
  const selectedIndex = Math.max(
    0,
    rows.findIndex((row) => row.key === selectedKey),
  );
  const [width, onLayout] = useShownWidth();
  const unitColumn = unit ? type.unit * 1.8 : 0;
  const marks = marksThatFit(rows, { width, unitWidth: unitColumn, size });
  const markColumn = marks ? WHEEL_TYPE[marks].markColumn : 0;

  const renderRow = useCallback(
    (row: DrawnWheelRow, isMiddle: boolean) => (
      <View style={styles.row}>
        <Text
          color={isMiddle && !isUnpicked ? colors.text : colors.textSecondary}
          numberOfLines={1}
          maxFontSizeMultiplier={LARGEST_LETTERS}
          style={[
            styles.number,
            unitColumn > 0 && styles.beforeUnit,
            { fontSize: type.number, lineHeight: ROW },
            isMiddle && !isUnpicked && styles.picked,
          ]}
        >
          {row.label}
        </Text>
        <View style={{ width: unitColumn }} />
        {marks && <View style={[styles.marks, { width: markColumn }]}>{visibleMarks(row, marks)}</View>}
      </View>
    ),
    [colors, isUnpicked, markColumn, marks, type, unitColumn],
  );

  return (
    <View
      {...adjustableProps({
        label: accessibilityLabel,
        text: [rows[selectedIndex]?.label, accessibilityUnit].filter(Boolean).join(' '),
        onStep: (direction) => {
          if (rows[selectedIndex + direction]) onSelect(selectedIndex + direction);
        },
      })}
      onLayout={onLayout}
      style={{ height }}
    >
      <View
        style={[
          styles.band,
          { top: (height - ROW) / 2, borderRadius: radii.md, backgroundColor: colors.surface },
        ]}
      >
        {unit && (
          <Text
            color={colors.textSecondary}
            maxFontSizeMultiplier={LARGEST_LETTERS}
            style={{ width: unitColumn, marginRight: markColumn, fontSize: type.unit, lineHeight: ROW }}
          >
            {unit}
          </Text>
        )}
      </View>
      <UIThreadWheel {...{ rows, selectedIndex, height, onSelect, renderRow }} />
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: ROW,
    flexDirection: 'row',
    justifyContent: 'flex-end',
  },
  row: { flexDirection: 'row', alignItems: 'center', height: ROW },
  number: { flex: 1, textAlign: 'center', fontVariant: ['tabular-nums'] },
  beforeUnit: { textAlign: 'right', paddingRight: 6 },
  picked: { fontFamily: 'Inter-SemiBold', fontWeight: '600' },
  marks: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
