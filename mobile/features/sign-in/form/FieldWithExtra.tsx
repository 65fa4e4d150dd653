import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

const FIELD_HEIGHT = 48;
const LABEL_HEIGHT = 26;

/** Lays something small over the end of a labelled field. */
export const FieldWithExtra = ({ children, extra }: { children: ReactNode; extra: ReactNode }) => (
  <View>
    {children}
    <View style={styles.extra}>{extra}</View>
  </View>
);

const styles = StyleSheet.create({
  extra: {
    position: 'absolute',
    right: 12,
    top: LABEL_HEIGHT,
    height: FIELD_HEIGHT,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
