import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useGymTag } from '../keytags/keytagStore';
import { TagCode } from '../keytags/TagCode';

/** The code for the gym's door. Gyms without one of their own leave it to the tags that people have scanned. */
export function GymTagRow({ orgId }: { orgId: string }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const tag = useGymTag(orgId);
  const open = () => (tag ? navigation.navigate('Keytag', { tagId: orgId }) : navigation.navigate('Keytags'));
  return (
    <Card accessibilityLabel={tag ? t('Show your tag') : t('Your tags')} onPress={open} style={styles.card}>
      {tag ? (
        <View aria-hidden style={styles.code}>
          <TagCode tag={tag} width={64} height={44} />
        </View>
      ) : (
        <Icon name="barcode-outline" color="textSecondary" />
      )}
      <View style={styles.texts}>
        <Text variant="label">{tag ? t('Show your tag') : t('Your tags')}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {tag ? t('Check in with it, also without signal') : t('Scan the one on your key ring')}
        </Text>
      </View>
      <Icon name="chevron-forward" size={18} color="textTertiary" />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  code: { backgroundColor: '#ffffff', borderRadius: 8, overflow: 'hidden' },
  texts: { flex: 1, gap: 2 },
});
