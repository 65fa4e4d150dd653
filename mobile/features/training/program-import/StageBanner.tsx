import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface StageBannerProps {
  title: string;
  detail: string;
  icon: IconName;
}

export function StageBanner({ title, detail, icon }: StageBannerProps) {
  const { surface } = useThemeColors();
  return (
    <LiveRegion role="status" style={styles.banner}>
      <View style={[styles.disc, { backgroundColor: surface }]}>
        <Icon name={icon} color="primaryText" />
      </View>
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={2}>
          {title}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {detail}
        </Text>
      </View>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  disc: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
});
