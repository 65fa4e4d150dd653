import type { ComponentType } from 'react';
import type { ColorValue } from 'react-native';

interface Control<Value> {
  value: Value;
  onChange: (value: Value) => void;
}

/** The controls of the phone's own toolkit, as they come. */
export interface MaterialControls {
  Switch: ComponentType<Control<boolean>>;
  /** From 0, without steps. */
  Slider: ComponentType<
    Control<number> & { max: number; height: number; color: ColorValue; trackColor: ColorValue }
  >;
  DatePicker: ComponentType<Control<Date>>;
}
