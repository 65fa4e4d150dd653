import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { ThemedPill } from './ThemedPill';

interface PillBadgeProps {
  label: string;
  size?: 'sm' | 'md' | undefined;
  icon?: IconName | undefined;
  iconColor?: string | undefined;
  textColor?: string | undefined;
  borderColor?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

/** A small outlined pill that names a state or an achievement. */
export function PillBadge({
  label,
  size = 'md',
  icon,
  iconColor = 'textSecondary',
  textColor = 'textSecondary',
  borderColor,
  style,
}: PillBadgeProps) {
  const { border } = useThemeColors();
  const isSmall = size === 'sm';
  return (
    <ThemedPill
      className={isSmall ? 'px-2 py-0.5 border self-start' : 'px-3 py-1 border self-start'}
      contentClassName="gap-1"
      style={[{ borderColor: borderColor ?? border }, style]}
    >
      {icon && <Icon name={icon} size={isSmall ? 12 : 14} color={iconColor} />}
      <Text
        variant={isSmall ? 'tabLabel' : 'caption'}
        color={textColor}
        numberOfLines={1}
        style={styles.label}
      >
        {label}
      </Text>
    </ThemedPill>
  );
}

const styles = StyleSheet.create({ label: { flexShrink: 1 } });
