import { formatUnitQty } from '@corvanta/shared/src/food/nutrition/formatUnitQty';
import { Stepper } from '#/components/pickers/Stepper';
import { AddButton } from '#/components/press/AddButton';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PortionCounterProps {
  /** What is counted. */
  name: string;
  quantity: number;
  accent: string;
  onAdd: () => void;
  onTake: () => void;
  /** No more go in. */
  isFull?: boolean | undefined;
}

/** Adds a first portion of something, and then counts it up and down. */
export function PortionCounter({
  name,
  quantity,
  accent,
  onAdd,
  onTake,
  isFull = false,
}: PortionCounterProps) {
  const { t } = useLocalization();
  return quantity === 0 ? (
    <AddButton accessibilityLabel={t('Add {food}', { food: name })} disabled={isFull} onPress={onAdd} />
  ) : (
    <Stepper
      size="sm"
      label={name}
      text={formatUnitQty(quantity)}
      accent={accent}
      isLast={quantity <= 1}
      isMost={isFull}
      onStep={(direction) => (direction > 0 ? onAdd() : onTake())}
    />
  );
}
