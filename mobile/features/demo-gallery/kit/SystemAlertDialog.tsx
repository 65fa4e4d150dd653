/*
 * Draws a centred card with two answers in a transparent modal, over a dimmed window. It has no
 * open state: it shows for as long as its parent renders it, and both answers only call back, so
 * the parent has to take it away. The theme merely picks one of two fixed palettes, which colours
 * the card, its words and its lines.
 */
import { Modal, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface SystemAlertDialogProps {
  title: string;
  message: string;
  allowLabel: string;
  denyLabel: string;
  onAllow: () => void;
  /** The way back counts as this answer, too. */
  onDeny: () => void;
}

/** Looks like the phone's own question for a permission, and asks for none. */
export function SystemAlertDialog({
  title,
  message,
  allowLabel,
  denyLabel,
  onAllow,
  onDeny,
}: SystemAlertDialogProps) {
  const { isDark } = useMobileTheme();
  const reducedMotion = useReducedMotion();
  const look = isDark ? DARK : LIGHT;
  // The two translucent flags let the dimming reach under Android's system bars. A touch beside
  // the card does nothing, as the dimmed view has no handler.
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={reducedMotion ? 'none' : 'fade'}
      onRequestClose={onDeny}
    >
      <View style={styles.window}>
        <View
          role="alertdialog"
          aria-modal
          accessibilityLabel={title}
          style={[styles.card, { backgroundColor: look.ground }]}
        >
          <View style={styles.words}>
            <Text variant="barTitle" align="center" color={look.ink}>
              {title}
            </Text>
            <Text variant="bodySmall" align="center" color={look.ink}>
              {message}
            </Text>
          </View>
          <View style={[styles.answers, { borderColor: look.line }]}>
            <Answer label={denyLabel} ink={look.answer} onPress={onDeny} />
            <View style={[styles.divider, { backgroundColor: look.line }]} />
            <Answer label={allowLabel} ink={look.answer} onPress={onAllow} />
          </View>
        </View>
      </View>
    </Modal>
  );
}

/**
 * Both answers take `flex: 1`, so they share the card's width equally however long their labels
 * are.
 */
const Answer = ({ label, ink, onPress }: { label: string; ink: string; onPress: () => void }) => (
  <PressableOpacity accessibilityRole="button" onPress={onPress} style={styles.answer}>
    <Text variant="bodyLarge" align="center" color={ink}>
      {label}
    </Text>
  </PressableOpacity>
);

// The phone's colours, which no theme of the app changes.
const LIGHT = { ground: '#f4f4f6', ink: '#111114', line: '#c9c9ce', answer: '#0060d0' };
/**
 * Needs the same keys as LIGHT, because `look` can be either.
 */
const DARK = { ground: '#2a2a2d', ink: '#f7f7f8', line: '#48484c', answer: '#5cabff' };

/**
 * `divider` sets no height: a row stretches its children, so the line is as tall as the answers.
 * The window's last two digits, 66, are 102 of 255, which dims by 40 percent.
 */
const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000066' },
  card: { width: 286, borderRadius: 16, overflow: 'hidden' },
  words: { paddingHorizontal: 18, paddingVertical: 20, gap: 6 },
  answers: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth },
  answer: { flex: 1, minHeight: 46, justifyContent: 'center', paddingHorizontal: 8 },
  divider: { width: StyleSheet.hairlineWidth },
});
