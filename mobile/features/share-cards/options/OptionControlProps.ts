import type { VaviWidgetConfig } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviWidgetOption } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';

/** What every control gets. It changes nothing itself. */
export interface OptionControlProps<Control extends VaviWidgetOption['control']> {
  option: Extract<VaviWidgetOption, { control: Control }>;
  config: VaviWidgetConfig;
  onUpdate: (key: string, value: string | number | boolean) => void;
}
