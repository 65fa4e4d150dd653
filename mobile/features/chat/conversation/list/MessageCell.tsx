import { type ComponentType, createContext, use } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { ListCell } from '#/platform/accessibility/ListCell';

/** The places in the list of messages with stickers. */
export const RaisedRowsContext = createContext<ReadonlySet<number>>(new Set());

const Cell = (ListCell ?? View) as ComponentType<ViewProps & { index: number }>;

/** A row of the list. Stickers that hang over its edge lie on its neighbours. */
export const MessageCell = ({ style, ...props }: ViewProps & { index: number }) => (
  <Cell {...props} style={[style, use(RaisedRowsContext).has(props.index) && styles.raised]} />
);

const styles = StyleSheet.create({ raised: { zIndex: 1 } });
