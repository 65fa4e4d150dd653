import { StyleSheet, View } from 'react-native';
import { Slider } from '#/components/pickers/Slider';
import { spacing } from '#/components/type/tokens';
import { StatLine } from './StatLine';

interface MetricSliderProps {
  label: string;
  value: number;
  min: number;
  max: number;
  step?: number;
  suffix?: string;
  onChange: (value: number) => void;
}

export const MetricSlider = ({ label, value, step = 1, suffix = '', ...props }: MetricSliderProps) => (
  <View style={styles.slider}>
    <StatLine label={label} value={`${value}${suffix}`} />
    <Slider {...props} value={value} step={step} accessibilityLabel={label} />
  </View>
);

const styles = StyleSheet.create({ slider: { gap: spacing.xs } });
