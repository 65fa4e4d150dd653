import { StyleSheet, View } from 'react-native';
import { FLEX_1 } from '#/components/kit/constants';
import { Slider } from '#/components/pickers/Slider';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DOCK } from '../chrome/studioColors';
import { holdSlider } from './heldSlider';

interface ValueSliderProps {
  label: string;
  icon?: IconName;
  value: number;
  min?: number;
  max?: number;
  step?: number;
  onChange: (value: number) => void;
}

/** A slider with its value beside it. */
export const ValueSlider = ({ label, icon, value, onChange, ...range }: ValueSliderProps) => (
  <View style={styles.row}>
    {icon && <Icon name={icon} size={20} color={DOCK.textDim} />}
    <View style={FLEX_1}>
      <Slider
        {...range}
        value={value}
        onChange={onChange}
        onHold={holdSlider}
        accent={DOCK.text}
        accessibilityLabel={label}
      />
    </View>
    <Text variant="numberSmall" color={DOCK.text} style={styles.value}>
      {Math.round(value)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44 },
  value: { minWidth: 34, textAlign: 'right' },
});
