/*
 * Shows the chosen equipment in one line and opens a sheet to change it. The codes belong to the
 * caller: the sheet gets them together with the change handler, and only whether it is open is
 * kept here.
 */
import { getEquipmentFromCodes } from '@corvanta/shared/src/training/equipment/equipment';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { EquipmentSheet } from '#/components/pickers/EquipmentSheet';
import { useLocalization } from '#/lib/localization/useLocalization';

interface EquipmentChoiceProps {
  codes: readonly string[];
  onChange: (codes: readonly string[]) => void;
}

/** Chooses the equipment that an exercise needs. The list is long, so it opens in a sheet. */
export function EquipmentChoice({ codes, onChange }: EquipmentChoiceProps) {
  const { t } = useLocalization();
  const [isOpen, setOpen] = useState(false);
  // The codes are turned into translated names for the title. Without any names the joined text is
  // empty, and the title falls back to "Nothing but you".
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
      <EquipmentSheet visible={isOpen} onClose={() => setOpen(false)} {...{ codes, onChange }} />
    </>
  );
}
