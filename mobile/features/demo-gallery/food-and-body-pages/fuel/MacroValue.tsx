/*
 * Shows one figure with its unit above a dotted label, and gives the whole to readAs as one
 * phrase, such as "Protein: 44 g".
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { readAs } from '#/platform/accessibility/readAs';

interface MacroValueProps {
  /**
   * Already rounded and turned into text by the caller; nothing is formatted here.
   */
  value: string;
  label: string;
  /** Of a dot beside the label. */
  color: string;
  /**
   * Left out, it draws no unit, and the phrase ends after the value.
   */
  suffix?: string;
  /** The one that people look for first. */
  big?: boolean;
}

/** One figure of what is in a dish. */
export const MacroValue = ({ value, label, color, suffix, big = false }: MacroValueProps) => (
  <View {...readAs(`${label}: ${value} ${suffix ?? ''}`)} style={big ? styles.big : styles.value}>
    <View style={styles.figure}>
      <Text variant={big ? 'numberLarge' : 'number'}>{value}</Text>
      {suffix && (
        <Text variant="labelSmall" color="textSecondary">
          {suffix}
        </Text>
      )}
    </View>
    <View style={styles.label}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text variant="caption" color="textTertiary">
        {label}
      </Text>
    </View>
  </View>
);

/**
 * In a row with three others the big one gets 1.2 of 4.2 parts, about 29%. Aligning to the end
 * keeps the labels level under figures of different height.
 */
const styles = StyleSheet.create({
  value: { flex: 1, justifyContent: 'flex-end' },
  big: { flex: 1.2, justifyContent: 'flex-end' },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: 2 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
