/*
 * Sets a back arrow and an optional piece at the two ends of a 44-point row. A press on the arrow
 * calls `onClose`, and the row keeps no state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';

interface DemoTopBarProps {
  onClose: () => void;
  /**
   * Null or undefined leaves a 40-point blank here, while `false` draws nothing. The arrow stays
   * at the left either way.
   */
  right?: ReactNode;
}

/** Leads out of a page of the gallery. */
export const DemoTopBar = ({ onClose, right }: DemoTopBarProps) => (
  <View style={styles.bar}>
    <IconHitboxButton accessibilityLabel="Close demo" onPress={onClose} style={styles.close}>
      <Icon name="chevron-back" size={24} />
    </IconHitboxButton>
    {right ?? <View style={styles.space} />}
  </View>
);

const styles = StyleSheet.create({
  bar: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  close: { width: 44, height: 44 },
  space: { width: 40, height: 40 },
});
