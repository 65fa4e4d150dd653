import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Card } from '#/components/kit/Card';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface InvitedRowProps {
  name: string;
  photoUrl?: string | null | undefined;
  line: string;
  onMore: () => void;
}

/** Somebody who was asked and hasn't answered yet. */
export function InvitedRow({ name, photoUrl, line, onMore }: InvitedRowProps) {
  const { t } = useLocalization();
  return (
    <Card variant="outline" padding="p-3" style={styles.card}>
      <Avatar uri={photoUrl} name={name} isNamed size={40} />
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={1}>
          {name}
        </Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
          {line}
        </Text>
      </View>
      <IconHitboxButton accessibilityLabel={t('More about {name}', { name })} onPress={onMore}>
        <Icon name="ellipsis-horizontal" size={20} color="textSecondary" />
      </IconHitboxButton>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
});
