/*
 * Draws a card that sets several controls for one job one below the other, so that they can be
 * compared by eye. Compare gives the card its heading, its usage text and its ground, and a
 * Variant inside it labels one control and holds it as its children. OnPhones takes the control's
 * place in a row where the device lacks it. None of them keeps state: the sections that use them
 * own the values and the open dialogs.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface CompareProps {
  title: string;
  /** Where the app uses each look, and how widely. */
  usage: string;
  /**
   * Variant rows, and also the dialogs or sheets that a section keeps mounted beside them.
   */
  children: ReactNode;
}

/** Ours and the phone's controls for one job. */
export function Compare({ title, usage, children }: CompareProps) {
  const { card } = useThemeColors();
  return (
    <View style={[styles.card, { backgroundColor: card }]}>
      <Text variant="h3" role="heading" style={styles.title}>
        {title}
      </Text>
      <Text variant="bodySmall" color="textSecondary">
        {usage}
      </Text>
      {children}
    </View>
  );
}

interface VariantProps {
  name: string;
  kind: 'ours' | 'native';
  note?: string;
  /** Beside its name, or below it. */
  inline?: boolean;
  children: ReactNode;
}

/**
 * With inline, the default, texts and control share a row and stand at its two ends, and the texts
 * may shrink so that a long note wraps instead of pushing the control out. With inline={false} the
 * control comes below the texts and has the card's whole width, as sliders and wheels need.
 */
export function Variant({ name, kind, note, inline = true, children }: VariantProps) {
  const { borderLight, surface } = useThemeColors();
  return (
    <View style={[styles.variant, inline && styles.inline, { borderTopColor: borderLight }]}>
      <View style={[styles.texts, inline && styles.shrink]}>
        <View style={styles.name}>
          <Text variant="label" style={styles.shrink}>
            {name}
          </Text>
          <Text variant="tabLabel" color="textSecondary" style={[styles.kind, { backgroundColor: surface }]}>
            {kind}
          </Text>
        </View>
        {note && (
          <Text variant="caption" color="textSecondary">
            {note}
          </Text>
        )}
      </View>
      {children}
    </View>
  );
}

/** Stands for a control that this device doesn't have. */
export const OnPhones = () => (
  <Text variant="caption" color="textTertiary">
    Found on phones
  </Text>
);

/**
 * The kind label keeps its width while a long name beside it shrinks. Its overflow is hidden
 * because a Text on iOS doesn't clip its background to the rounded corners otherwise.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 20, padding: spacing.lg, marginBottom: 16 },
  title: { fontWeight: '800', letterSpacing: -0.3 },
  variant: { borderTopWidth: 1, marginTop: spacing.md, paddingTop: spacing.md, gap: spacing.sm },
  inline: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { gap: 2 },
  shrink: { flexShrink: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  kind: { flexShrink: 0, borderRadius: 8, overflow: 'hidden', paddingHorizontal: 6, paddingVertical: 1 },
});
