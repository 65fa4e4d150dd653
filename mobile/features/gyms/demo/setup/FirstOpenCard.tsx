import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { COMPACT_BUTTON } from '../../marks/compactButton';
import type { LaunchedGym } from '../../world/GymWorld';
import { useGymsStore } from '../../world/gymsStore';

/** Greets the owner of a trial gym that has just opened. */
export function FirstOpenCard({ trial }: { trial: LaunchedGym }) {
  const { t } = useLocalization();
  const { setFirstOpen } = useGymsStore();
  return (
    <Card style={styles.card}>
      <Icon name="sparkles" size={28} color="primary" />
      <View style={styles.texts}>
        <Text variant="h4">{t('{gym} is open', { gym: trial.gym.shortName })}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {trial.importedMembers > 0
            ? t('{count} members came along. Try a door, or check somebody in.', {
                count: trial.importedMembers,
              })
            : t('Your first members are in. Try a door, or check somebody in.')}
        </Text>
      </View>
      <Button
        variant="secondary"
        title={t('OK')}
        onPress={() => setFirstOpen(false)}
        style={COMPACT_BUTTON}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
