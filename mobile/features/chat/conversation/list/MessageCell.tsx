import { createContext, use } from 'react';
import { StyleSheet } from 'react-native';
import { RowCell, type RowCellProps } from '#/components/lists/RowCell';

/** The places in the list of messages with stickers. */
export const RaisedRowsContext = createContext<ReadonlySet<number>>(new Set());

/** A row of the list. Stickers that hang over its edge lie on its neighbours. */
export const MessageCell = ({ style, ...props }: RowCellProps) => (
  <RowCell {...props} style={[style, use(RaisedRowsContext).has(props.index) && styles.raised]} />
);

const styles = StyleSheet.create({ raised: { zIndex: 1 } });
