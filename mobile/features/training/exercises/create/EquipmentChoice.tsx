import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { getEquipmentFromCodes } from '@corvanta/shared/src/equipment/equipment';
import { EQUIPMENT } from '@corvanta/shared/src/equipment/equipment.table';
import { EQUIPMENT_GROUPS } from '@corvanta/shared/src/equipment/equipmentGroups.table';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ChoiceTile } from '#/components/inputs/ChoiceTile';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { TileGrid } from '#/components/lists/TileGrid';
import { SectionLabel } from '#/components/rows/SectionLabel';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { EquipmentThumbnail } from '#/components/thumbnails/EquipmentThumbnail';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { toggleCode } from './exerciseForm';

interface EquipmentChoiceProps {
  codes: readonly string[];
  onChange: (codes: readonly string[]) => void;
}

/** Chooses the equipment that an exercise needs. The list is long, so it opens in a sheet. */
export function EquipmentChoice({ codes, onChange }: EquipmentChoiceProps) {
  const { t } = useLocalization();
  const [isOpen, setOpen] = useState(false);
  const names = getEquipmentFromCodes(codes).map(({ equipmentName }) => t(phraseFromData(equipmentName)));
  return (
    <>
      <Card padding="py-1">
        <ListItem
          icon="barbell-outline"
          title={names.join(', ') || t('Nothing but you')}
          showChevron
          accessibilityHint={t('Choose equipment')}
          onPress={() => setOpen(true)}
        />
      </Card>
      <BottomSheet visible={isOpen} onClose={() => setOpen(false)} title={t('Equipment')} deferContent>
        <ScrollView contentContainerStyle={styles.groups}>
          {EQUIPMENT_GROUPS.map((group) => (
            <View key={group.equipmentGroupCode} style={styles.group}>
              <SectionLabel role="heading">{t(phraseFromData(group.equipmentGroupName))}</SectionLabel>
              <TileGrid leastWidth={76}>
                {EQUIPMENT.filter((item) => item.equipmentGroupCode === group.equipmentGroupCode).map(
                  ({ equipmentCode, equipmentName }) => (
                    <ChoiceTile
                      key={equipmentCode}
                      role="checkbox"
                      picture={<EquipmentThumbnail equipmentCode={equipmentCode} size={52} />}
                      label={t(phraseFromData(equipmentName))}
                      selected={codes.includes(equipmentCode)}
                      onPress={() => onChange(toggleCode(codes, equipmentCode))}
                    />
                  ),
                )}
              </TileGrid>
            </View>
          ))}
        </ScrollView>
        <View style={styles.done}>
          <Button title={t('Done')} onPress={() => setOpen(false)} />
        </View>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  groups: { gap: spacing.xl, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  group: { gap: spacing.md },
  done: { padding: spacing.lg },
});
