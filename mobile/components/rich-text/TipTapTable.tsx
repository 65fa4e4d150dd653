import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { tipTapContentToPlainText } from '@corvanta/shared/src/text/rich-text/tipTapContentToPlainText';
import { type TipTapNode, childrenOf } from '@corvanta/shared/src/text/rich-text/tipTapNode';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { ThemeColors } from '../theme/themeTypes';
import { spacing, typography } from '../type/tokens';
import { BOLD } from './markStyle';

interface TipTapTableProps {
  table: TipTapNode;
  colors: ThemeColors;
  /** The document's width; a table that needs more scrolls sideways. */
  maxWidth: number;
}

const NARROWEST_CELL = 100;

export function TipTapTable({ table, colors, maxWidth }: TipTapTableProps) {
  const rows = childrenOf(table);
  const columns = Math.max(0, ...rows.map((row) => childrenOf(row).length));
  return (
    <ScrollView
      horizontal
      style={[styles.frame, { borderColor: colors.borderLight }]}
      contentContainerStyle={{ minWidth: Math.max(maxWidth - 2, columns * NARROWEST_CELL) }}
    >
      <View role="table" style={styles.table}>
        {rows.map((row, index) => (
          <TableRow
            key={index}
            cells={childrenOf(row)}
            background={rowBackground(row, index, colors)}
            isLast={index === rows.length - 1}
            colors={colors}
          />
        ))}
      </View>
    </ScrollView>
  );
}

function rowBackground(row: TipTapNode, index: number, { surface }: ThemeColors) {
  const isHeader = row.type === 'tableRow' && childrenOf(row).some(({ type }) => type === 'tableHeader');
  if (isHeader) return surface;
  return index % 2 === 0 ? 'transparent' : colorWithOpacity(surface, 0.25);
}

interface TableRowProps {
  cells: readonly TipTapNode[];
  background: string;
  isLast: boolean;
  colors: ThemeColors;
}

const TableRow = ({ cells, background, isLast, colors }: TableRowProps) => (
  <View
    role="row"
    style={[
      styles.row,
      { backgroundColor: background, borderColor: colors.borderLight, borderBottomWidth: isLast ? 0 : 1 },
    ]}
  >
    {cells.map((cell, index) => {
      const isHeader = cell.type === 'tableHeader';
      return (
        <View
          key={index}
          role={isHeader ? 'columnheader' : 'cell'}
          style={[
            styles.cell,
            { borderColor: colors.borderLight, borderRightWidth: index === cells.length - 1 ? 0 : 1 },
          ]}
        >
          <Text
            style={[
              styles.text,
              isHeader ? { ...BOLD, color: colors.text } : { color: colors.textSecondary },
            ]}
          >
            {tipTapContentToPlainText({ type: 'doc', content: childrenOf(cell) }) || ' '}
          </Text>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  frame: { flexGrow: 0, marginBottom: spacing.md, borderWidth: 1, borderRadius: 12 },
  table: { flex: 1 },
  row: { flexDirection: 'row' },
  cell: { flex: 1, minWidth: NARROWEST_CELL, paddingHorizontal: spacing.md, paddingVertical: spacing.md },
  text: typography.bodySmall,
});
