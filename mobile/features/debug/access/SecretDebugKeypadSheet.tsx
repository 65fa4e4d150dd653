import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useShake } from '#/components/feedback/useShake';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { DEBUG_MENU_CODE } from '#/lib/flags/debugMenuCode';
import { KeypadButton } from './KeypadButton';

interface SecretDebugKeypadSheetProps {
  visible: boolean;
  onClose: () => void;
  /** The code was right. */
  onOpen: () => void;
}

const ROWS = ['123', '456', '789'];

/** Takes the code where there are no real keys. */
export function SecretDebugKeypadSheet({ visible, onClose, onOpen }: SecretDebugKeypadSheetProps) {
  const { text, border } = useThemeColors();
  const [entry, setEntry] = useState('');
  const { animatedStyle, shake } = useShake();
  const close = () => {
    setEntry('');
    onClose();
  };
  const type = (digit: string) => {
    const typed = entry + digit;
    if (typed.length < DEBUG_MENU_CODE.length) return setEntry(typed);
    setEntry('');
    if (typed !== DEBUG_MENU_CODE) return shake();
    onClose();
    return onOpen();
  };
  return (
    <BottomSheet visible={visible} onClose={close} title="Enter the code">
      <View style={styles.sheet}>
        <Animated.View
          accessible
          accessibilityLabel={`${entry.length} of ${DEBUG_MENU_CODE.length} digits`}
          style={[styles.entry, animatedStyle]}
        >
          {Array.from(DEBUG_MENU_CODE, (_digit, place) => (
            <View
              key={place}
              style={[styles.dot, { borderColor: border }, place < entry.length && { backgroundColor: text }]}
            />
          ))}
        </Animated.View>
        {ROWS.map((row) => (
          <View key={row} style={styles.row}>
            {Array.from(row, (digit) => (
              <KeypadButton key={digit} label={digit} onPress={() => type(digit)} />
            ))}
          </View>
        ))}
        <View style={styles.row}>
          <KeypadButton compact label="Clear" onPress={() => setEntry('')} />
          <KeypadButton label="0" onPress={() => type('0')} />
          <KeypadButton icon="backspace-outline" onPress={() => setEntry(entry.slice(0, -1))} />
        </View>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
  entry: { flexDirection: 'row', justifyContent: 'center', gap: spacing.lg, paddingVertical: spacing.lg },
  dot: { width: 14, height: 14, borderRadius: 7, borderWidth: 1.5 },
  row: { flexDirection: 'row', gap: spacing.md },
});
