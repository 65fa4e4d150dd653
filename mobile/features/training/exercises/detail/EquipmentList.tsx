/*
 * Lists an exercise's equipment as small labelled tiles. A shared helper splits it into what is
 * required and what is optional. The optional pieces follow under their own heading, and an
 * exercise that needs nothing gets a sentence instead.
 */
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { getEquipmentFromExerciseEquipment } from '@corvanta/shared/src/training/equipment/equipment';
import type { Equipment } from '@corvanta/shared/src/training/equipment/equipment.table';
import type { ExerciseEquipment } from '@corvanta/shared/src/training/exercises/Exercise';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { EquipmentThumbnail } from '#/components/thumbnails/EquipmentThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What an exercise needs, and what it can also be done with. */
export function EquipmentList({ equipment }: { equipment: ExerciseEquipment | null | undefined }) {
  const { t } = useLocalization();
  const { required, optional } = getEquipmentFromExerciseEquipment(equipment);
  // Both lists have to be empty for the sentence. An exercise with only optional equipment still
  // shows its tiles.
  if (required.length + optional.length === 0) {
    return <Text color="textSecondary">{t('Nothing but you.')}</Text>;
  }
  return (
    <View style={styles.list}>
      <EquipmentRow items={required} />
      {optional.length > 0 && (
        <>
          <Text variant="bodySmall" color="textSecondary">
            {t('Also useful')}
          </Text>
          <EquipmentRow items={optional} />
        </>
      )}
    </View>
  );
}

/**
 * Draws one group of tiles, the same for required and optional pieces. The code is the key, so it
 * should occur only once within a group.
 */
function EquipmentRow({ items }: { items: readonly Equipment[] }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <View style={styles.row}>
      {items.map(({ equipmentCode, equipmentName }) => (
        <View
          key={equipmentCode}
          style={[styles.item, { backgroundColor: colors.surface, borderRadius: themeShape.radii.md }]}
        >
          <EquipmentThumbnail equipmentCode={equipmentCode} size={32} />
          <Text variant="label">{t(phraseFromData(equipmentName))}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * Tiles that don't fit wrap onto the next line. With a height of at least 44, a thumbnail of 32
 * has 6 above and below it. The wider padding on the right balances the thumbnail on the left.
 */
const styles = StyleSheet.create({
  list: { gap: spacing.md },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingLeft: spacing.sm,
    paddingRight: spacing.lg,
    minHeight: 44,
  },
});
