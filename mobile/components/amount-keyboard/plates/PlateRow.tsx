/*
 * Draws the plates at one end of a bar as coloured blocks, with the heaviest next to the grip. The
 * weights are counted by plate type and then drawn in the order of PLATES, each as a block sized
 * by its plate's thickness and height. A tap on a block reports its weight and side to the parent,
 * which owns the list.
 */
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { plateBorder, plateText } from './plateColors';
import { type Plate, PLATES } from './plates';

const FULL_SCALE = 0.55;
const REDUCED_SCALE = 0.42;
/**
 * The height of the largest plates in PLATES. The row is 88 high at full scale and 67.2 when
 * reduced, and shorter plates are centred in it.
 */
const TALLEST = 160;

interface PlateRowProps {
  /** By weight, heaviest first. */
  plates: readonly number[];
  system: MeasurementSystem;
  side: 'left' | 'right';
  width: number;
  isReduced?: boolean | undefined;
  /**
   * Without it the plates are drawn but can't be pressed.
   */
  onRemovePlate?: ((weight: number, side: 'left' | 'right') => void) | undefined;
}

/** The plates at one end of the bar, growing outwards. */
export function PlateRow({ plates, system, side, width, isReduced = false, onRemovePlate }: PlateRowProps) {
  const scale = isReduced ? REDUCED_SCALE : FULL_SCALE;
  // In metric, 25, 15 and 25 become two of 25 and one of 15. A weight that isn't in the system's
  // PLATES isn't drawn.
  const groups = PLATES[system]
    .map((plate) => ({ plate, count: plates.filter((weight) => weight === plate.weight).length }))
    .filter(({ count }) => count > 0);
  return (
    <View style={[styles.row, side === 'left' && styles.leftwards, { width, height: TALLEST * scale }]}>
      {groups.map(({ plate, count }) =>
        Array.from({ length: count }, (_none, index) => (
          <PlateShape
            key={`${side}-${plate.weight}-${index}`}
            {...{ plate, scale }}
            onPress={onRemovePlate && (() => onRemovePlate(plate.weight, side))}
          />
        )),
      )}
    </View>
  );
}

interface PlateShapeProps {
  plate: Plate;
  scale: number;
  onPress: (() => void) | undefined;
}

function PlateShape({ plate, scale, onPress }: PlateShapeProps) {
  const { t } = useLocalization();
  // The scale changes the height but not the width: a thickness of 4 is 22 wide at either scale.
  const { weight, hexColor, thickness, height } = plate;
  return (
    <PressableOpacity
      accessibilityLabel={t('Take off {weight}', { weight })}
      haptic="light"
      disabled={!onPress}
      onPress={onPress}
      style={[
        styles.plate,
        {
          width: 6 + 4 * thickness,
          height: height * scale,
          backgroundColor: hexColor,
          borderColor: plateBorder(plate),
        },
      ]}
    >
      <Text numberOfLines={1} allowFontScaling={false} color={plateText(plate)} style={styles.weight}>
        {weight}
      </Text>
    </PressableOpacity>
  );
}

/**
 * The reversed direction puts the first, heaviest plate of the left end at the right, beside the
 * grip.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 1 },
  leftwards: { flexDirection: 'row-reverse' },
  plate: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2,
    borderWidth: 1,
    boxShadow: '0 1px 1px #0000001a',
    elevation: 1,
  },
  weight: {
    fontSize: 7,
    lineHeight: 9,
    fontFamily: 'Inter-Bold',
    fontWeight: '700',
    writingDirection: 'ltr',
  },
});
