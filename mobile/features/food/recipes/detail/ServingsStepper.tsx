import { formatUnitQty } from '@corvanta/shared/src/food/nutrition/formatUnitQty';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ServingsStepperProps {
  servings: number;
  onChange: (servings: number) => void;
  step: number;
}

const MOST_SERVINGS = 50;

/** More or fewer servings. */
export function ServingsStepper({ servings, onChange, step }: ServingsStepperProps) {
  const { t } = useLocalization();
  return (
    <NumberStepper
      accessibilityLabel={t('Servings')}
      value={servings}
      min={step}
      max={MOST_SERVINGS}
      step={step}
      format={formatUnitQty}
      unit={servings === 1 ? t('serving') : t('servings')}
      onChange={onChange}
    />
  );
}
