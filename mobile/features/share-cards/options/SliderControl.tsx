import { useLocalization } from '#/lib/localization/useLocalization';
import type { OptionControlProps } from './OptionControlProps';
import { ValueSlider } from './ValueSlider';

/** A number within a range. */
export function SliderControl({ option, config, onUpdate }: OptionControlProps<'slider'>) {
  const { t } = useLocalization();
  const { key, label, defaultValue, min, max, step } = option;
  const value = config[key];
  return (
    <ValueSlider
      label={t(label)}
      value={typeof value === 'number' ? value : defaultValue}
      min={min}
      max={max}
      step={step}
      onChange={(next) => onUpdate(key, next)}
    />
  );
}
