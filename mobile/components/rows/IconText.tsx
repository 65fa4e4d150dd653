import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { utilityStyle } from '../type/utilityStyle';

interface IconTextProps {
  icon: IconName;
  text: string;
  color?: string | undefined;
  iconSize?: number | undefined;
  /** A text-size class. */
  textClass?: string | undefined;
  textStyle?: StyleProp<TextStyle>;
  /** A gap class. */
  gap?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

export const IconText = ({
  icon,
  text,
  color = 'textSecondary',
  iconSize = 14,
  textClass = 'text-[12px]',
  textStyle,
  gap = 'gap-1',
  style,
}: IconTextProps) => (
  <View style={[styles.row, utilityStyle(gap), style]}>
    <Icon name={icon} size={iconSize} color={color} />
    <Text variant="caption" color={color} className={textClass} style={[styles.text, textStyle]}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
});
