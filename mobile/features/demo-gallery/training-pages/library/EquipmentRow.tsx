/*
 * Shows a titled group of equipment, each piece as a picture with its label beneath.
 * EquipmentShelf stacks several of these.
 */
import { StyleSheet, View } from 'react-native';
import { EquipmentThumbnail } from '#/components/thumbnails/EquipmentThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface EquipmentRowProps {
  title: string;
  /**
   * The code picks the picture and is the React key, so it must be unique within a row; the label
   * is what people read.
   */
  items: readonly { code: string; label: string }[];
}

/** Pieces of equipment that are found in one place. */
export const EquipmentRow = ({ title, items }: EquipmentRowProps) => (
  <View style={styles.block}>
    <Text variant="labelSmall" color="textTertiary">
      {title}
    </Text>
    <View style={styles.items}>
      {items.map(({ code, label }) => (
        <View key={code} style={styles.item}>
          <EquipmentThumbnail equipmentCode={code} size={56} />
          <Text variant="caption" align="center" color="textSecondary" numberOfLines={2}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  </View>
);

/**
 * Items have a fixed width of 72, so pictures line up whatever the length of their labels, and
 * those that don't fit wrap to the next line.
 */
const styles = StyleSheet.create({
  block: { gap: spacing.sm },
  items: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  item: { width: 72, alignItems: 'center', gap: spacing.xs },
});
