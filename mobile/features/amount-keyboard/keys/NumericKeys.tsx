import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { EditAmount } from './editAmount';
import { allowsDecimals, type KeyboardRequest } from '../keyboardRequest';
import { clearAmount, eraseKey, pressKey } from '../typing/typedAmount';
import { KeyboardKey } from './KeyboardKey';

const ROWS = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
];

interface NumericKeysProps {
  measurementCode: KeyboardRequest['measurementCode'];
  onChange: EditAmount;
}

/** Typing draws none of these keys again. */
export const NumericKeys = memo(function NumericKeys({ measurementCode, onChange }: NumericKeysProps) {
  const { t } = useLocalization();
  const renderDigit = (key: string) => (
    <KeyboardKey
      key={key}
      label={key}
      onPress={() => onChange((amount, field) => pressKey(amount, key, field))}
    />
  );
  return (
    <View style={styles.keys}>
      {ROWS.map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map(renderDigit)}
        </View>
      ))}
      <View style={styles.row}>
        {allowsDecimals(measurementCode) ? renderDigit('.') : <View style={styles.gap} />}
        {renderDigit('0')}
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

const styles = StyleSheet.create({
  keys: { flex: 1, gap: 6 },
  row: { flex: 1, flexDirection: 'row', gap: 6 },
  gap: { flex: 1 },
});
