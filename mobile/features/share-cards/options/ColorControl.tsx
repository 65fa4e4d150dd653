import { VAVI_SWATCH_COLORS } from '../chrome/studioColors';
import type { OptionControlProps } from './OptionControlProps';
import { VaviTextEditorSwatchRow } from './VaviTextEditorSwatchRow';

/** A colour of the studio, or the sticker's own, which comes first. */
export function ColorControl({ option, config, onUpdate }: OptionControlProps<'color'>) {
  const { key, defaultValue } = option;
  const value = config[key];
  return (
    <VaviTextEditorSwatchRow
      swatches={[...new Set([defaultValue, ...VAVI_SWATCH_COLORS])]}
      selected={typeof value === 'string' ? value : defaultValue}
      onSelect={(colour) => onUpdate(key, colour)}
    />
  );
}
