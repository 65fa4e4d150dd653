import { DateTimePicker, Host, Slider, Switch } from '@expo/ui/jetpack-compose';
import type { MaterialControls } from './MaterialControls';

export const materialControls: MaterialControls | null = {
  Switch: ({ value, onChange }) => (
    <Host matchContents>
      <Switch value={value} onCheckedChange={onChange} />
    </Host>
  ),
  Slider: ({ value, onChange, max, height, color, trackColor }) => (
    <Host style={{ height, width: '100%' }}>
      <Slider
        value={value}
        min={0}
        max={max}
        onValueChange={onChange}
        colors={{ thumbColor: color, activeTrackColor: color, inactiveTrackColor: trackColor }}
      />
    </Host>
  ),
  DatePicker: ({ value, onChange }) => (
    <Host matchContents={{ vertical: true }} style={{ width: '100%' }}>
      <DateTimePicker
        initialDate={value.toISOString()}
        variant="picker"
        displayedComponents="date"
        onDateSelected={(date) => date && onChange(date)}
      />
    </Host>
  ),
};
