import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { MEDIA_WIDTH } from '../bubble/bubbleProps';

interface LinkCardShellProps {
  icon?: IconName;
  /** Stands at the start in the icon's place. */
  leading?: ReactNode;
  /** Above all, such as a picture. */
  header?: ReactNode;
  title: string;
  titleLines?: number;
  subtitle: string;
  /** Stands below the rest. */
  note?: ReactNode;
  accent: string;
  onPress: () => void;
}

/** The frame of every linked page. */
export function LinkCardShell({
  icon = 'link-outline',
  leading,
  header,
  title,
  titleLines = 1,
  subtitle,
  note,
  accent,
  onPress,
}: LinkCardShellProps) {
  const { card, borderLight } = useThemeColors();
  return (
    <PressableScale
      accessibilityRole="link"
      haptic="none"
      onPress={onPress}
      style={[styles.card, { backgroundColor: card, borderColor: borderLight }]}
    >
      {header}
      <View style={styles.body}>
        {leading ?? <Icon name={icon} size={24} color={accent} />}
        <View style={styles.text}>
          <Text variant="label" numberOfLines={titleLines}>
            {title}
          </Text>
          <Text variant="caption" color="textSecondary" numberOfLines={1}>
            {subtitle}
          </Text>
          {note}
        </View>
        <Icon name="chevron-forward" size={16} color="textTertiary" />
      </View>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  card: { width: MEDIA_WIDTH, maxWidth: '100%', borderRadius: 16, borderWidth: 1, overflow: 'hidden' },
  body: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  text: { flex: 1, minWidth: 0 },
});
