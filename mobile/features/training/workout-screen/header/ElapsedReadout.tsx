import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { StyleSheet } from 'react-native';
import { Text } from '#/components/type/Text';
import type { ExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

interface ElapsedReadoutProps {
  store: ExternalStore<number>;
  color: string;
}

/** The workout's running time, in a component of its own because it is drawn again each second. */
export const ElapsedReadout = ({ store, color }: ElapsedReadoutProps) => (
  <Text
    variant="numberSmall"
    role="timer"
    color={color}
    numberOfLines={1}
    adjustsFontSizeToFit
    maxFontSizeMultiplier={1.3}
    style={styles.time}
  >
    {formatTimerDisplay(useExternalStore(store))}
  </Text>
);

const styles = StyleSheet.create({ time: { flexShrink: 0 } });
