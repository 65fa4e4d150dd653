import { formatQuantity } from '@corvanta/shared/src/food/food-engine/formatQuantity';
import { stepDown, stepUp } from '@corvanta/shared/src/food/food-engine/stepDown';
import type { Quantity } from '@corvanta/shared/src/food/food-engine/types';
import { Stepper } from '#/components/pickers/Stepper';
import { useLocalization } from '#/lib/localization/useLocalization';

interface AmountStepperProps {
  /** Whose amount it is. */
  name: string;
  qty: Quantity;
  onChange: (qty: Quantity) => void;
}

/** An amount of a food, in steps that suit its unit. */
export function AmountStepper({ name, qty, onChange }: AmountStepperProps) {
  const { t } = useLocalization();
  const { amount, unit } = qty;
  return (
    <Stepper
      size="sm"
      label={name}
      text={t(formatQuantity(qty))}
      onStep={(direction) =>
        onChange({ unit, amount: direction > 0 ? stepUp(unit, amount) : stepDown(unit, amount) })
      }
    />
  );
}
