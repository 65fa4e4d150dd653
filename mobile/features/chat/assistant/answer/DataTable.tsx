import { showValue } from '@corvanta/shared/src/chat/answerCard';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { recordsOf, textOf } from '../cards/cardFields';
import { useAnswerCard } from './AnswerCardContext';
import type { AnswerPartProps } from './AnswerPartProps';

/** A small table. Its first column names what the others tell about. */
export function DataTable({ props }: AnswerPartProps) {
  const { system, showDay } = useAnswerCard();
  const { borderLight } = useThemeColors();
  const columns = recordsOf(props.columns).map(({ label, unit }) => ({
    label: textOf(label),
    unit: textOf(unit) || null,
  }));
  const rows = Array.isArray(props.rows)
    ? props.rows.filter((row): row is unknown[] => Array.isArray(row))
    : [];
  const say = (value: unknown, unit: string | null) => {
    const shown = showValue(typeof value === 'number' ? value : textOf(value), unit, system);
    return [showDay(shown.value), shown.unit].filter(Boolean).join(' ');
  };
  return (
    <View role="table">
      <View role="row" style={styles.row}>
        {columns.map(({ label }, place) => (
          <Text
            // oxlint-disable-next-line react/no-array-index-key -- columns keep their places
            key={place}
            role="columnheader"
            color="textTertiary"
            numberOfLines={1}
            style={[styles.label, place === 0 ? styles.first : styles.other]}
          >
            {label}
          </Text>
        ))}
      </View>
      {rows.map((cells, line) => (
        // oxlint-disable-next-line react/no-array-index-key -- and so do rows
        <View key={line} role="row" style={[styles.row, styles.line, { borderTopColor: borderLight }]}>
          {columns.map(({ unit }, place) => (
            <Text
              // oxlint-disable-next-line react/no-array-index-key
              key={place}
              role="cell"
              variant={place === 0 ? 'bodySmall' : 'labelSmall'}
              numberOfLines={2}
              style={place === 0 ? styles.first : styles.other}
            >
              {say(cells[place], unit)}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 6 },
  line: { borderTopWidth: StyleSheet.hairlineWidth },
  label: { fontSize: 11.5 },
  first: { flex: 1.6, minWidth: 0 },
  other: { flex: 1, minWidth: 0, textAlign: 'right', fontVariant: ['tabular-nums'] },
});
