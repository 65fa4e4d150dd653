import type { DiaryEntry } from '@corvanta/shared/src/nutrition/diary/DiaryEntry';
import { formatUnitQty } from '@corvanta/shared/src/nutrition/formatUnitQty';
import { entryQuantity } from '@corvanta/shared/src/nutrition/diary/resizeEntry';
import { useState } from 'react';
import { Card } from '#/components/kit/Card';
import { Stepper } from '#/components/pickers/Stepper';
import { readAmount } from '#/features/food/custom-food/readAmount';
import { stepQuantity } from '#/features/food/food-detail/stepQuantity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEntryChanges } from '../meals/useEntryChanges';

/** Corrects how much was eaten. */
export function EntryAmount({ entry }: { entry: DiaryEntry }) {
  const { t } = useLocalization();
  const [typed, setTyped] = useState<string | null>(null);
  const { resize } = useEntryChanges();
  const eaten = entryQuantity(entry);
  if (!eaten) return null;
  const { quantity, unit } = eaten;
  const settle = (next: number | null) => {
    setTyped(null);
    if (next && next !== quantity) resize(entry, next);
  };
  const current = typed === null ? quantity : (readAmount(typed) ?? quantity);
  return (
    <Card>
      <Stepper
        size="lg"
        label={t('Amount')}
        unit={unit}
        text={typed ?? formatUnitQty(quantity)}
        onChangeText={setTyped}
        onEndEditing={() => typed !== null && settle(readAmount(typed))}
        onStep={(direction) => settle(stepQuantity(current, unit, direction))}
      />
    </Card>
  );
}
