/*
 * Draws the digits in three rows and a fourth row with zero, delete and, where the field takes
 * them, a decimal point and a dash for ranges. The keys never see the amount: each press hands
 * onChange a function that works out the new amount from the current one and the field.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { EditAmount } from './editAmount';
import { allowsDecimals, type KeyboardRequest } from '../keyboardRequest';
import { clearAmount, eraseKey, pressKey } from '../typing/typedAmount';
import { KeyboardKey } from './KeyboardKey';

const GAP = 6;
const ROWS = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
];

interface NumericKeysProps {
  measurementCode: KeyboardRequest['measurementCode'];
  /** The field also takes a range. */
  hasRange: boolean;
  onChange: EditAmount;
}

/** Memoized, so that typing doesn't draw the keys again. */
export const NumericKeys = memo(function NumericKeys({
  measurementCode,
  hasRange,
  onChange,
}: NumericKeysProps) {
  const { t } = useLocalization();
  // Zero takes two places when neither the point nor the dash is there, which keeps delete in the
  // third column. With one of them the row has three keys, with both it has four.
  const isWide = !allowsDecimals(measurementCode) && !hasRange;
  const renderDigit = (key: string, style?: StyleProp<ViewStyle>) => (
    <KeyboardKey
      key={key}
      label={key}
      onPress={() => onChange((amount, field) => pressKey(amount, key, field))}
      style={style}
    />
  );
  return (
    <View style={styles.keys}>
      {ROWS.map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map((key) => renderDigit(key))}
        </View>
      ))}
      <View style={styles.row}>
        {allowsDecimals(measurementCode) && renderDigit('.')}
        {hasRange && (
          <KeyboardKey
            label={t('To, for a range')}
            onPress={() => onChange((amount, field) => pressKey(amount, '-', field))}
          >
            <Text variant="numberLarge" maxFontSizeMultiplier={1.15}>
              –
            </Text>
          </KeyboardKey>
        )}
        {renderDigit('0', isWide && styles.wide)}
        <KeyboardKey
          label={t('Delete')}
          icon="backspace-outline"
          tone="quiet"
          onPress={() => onChange(eraseKey)}
          onLongPress={() => onChange(clearAmount)}
        />
      </View>
    </View>
  );
});

/**
 * In a row 312 wide, three keys and two gaps of 6 make each key 100. The wide zero starts at 6 and
 * gets two thirds of the remaining 300, so it is 206 and delete stays 100.
 */
const styles = StyleSheet.create({
  keys: { flex: 1, gap: GAP },
  row: { flex: 1, flexDirection: 'row', gap: GAP },
  /** Two keys and the gap between them. */
  wide: { flexGrow: 2, flexBasis: GAP },
});
