import type { VaviWidgetOption } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import type { ComponentType } from 'react';
import { ColorControl } from './ColorControl';
import type { OptionControlProps } from './OptionControlProps';
import { SelectControl } from './SelectControl';
import { SliderControl } from './SliderControl';
import { TextInputControl } from './TextInputControl';
import { ToggleControl } from './ToggleControl';

type Controls = { [Control in VaviWidgetOption['control']]: ComponentType<OptionControlProps<Control>> };

/** With what each kind of option is changed. */
export const OPTION_CONTROLS: Controls = {
  select: SelectControl,
  toggle: ToggleControl,
  color: ColorControl,
  slider: SliderControl,
  text: TextInputControl,
};

type AnyControlProps = OptionControlProps<VaviWidgetOption['control']>;

export function OptionControl(props: AnyControlProps) {
  // A control of the option's own kind takes this very option.
  const Control = OPTION_CONTROLS[props.option.control] as ComponentType<AnyControlProps>;
  return <Control {...props} />;
}
