import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import {
  markWorkspaceExplicitlySet,
  setWorkspaceLocallyVisible,
} from '#/shell/visibility/workspaceVisibility';

/** For people who have switched the nutrition workspace off: nothing can be saved or logged without it. */
export function NutritionOffPrompt() {
  const { t } = useLocalization();
  const { authData } = useAuth();
  const turnOn = () => {
    markWorkspaceExplicitlySet(authData?.userInfo.userId, 'nutrition');
    setWorkspaceLocallyVisible('nutrition', true);
  };
  return (
    <Card style={styles.card}>
      <View style={styles.title}>
        <Icon name="restaurant-outline" size={18} color="primary" />
        <Text variant="label">{t('Turn on Nutrition to save this')}</Text>
      </View>
      <Text variant="bodySmall" color="textSecondary">
        {t(
          'Nutrition is where your saved recipes live. Switch it on to keep this one, log it to your day, and write recipes of your own.',
        )}
      </Text>
      <Button
        title={t('Turn on Nutrition')}
        icon="restaurant"
        accessibilityLabel={t('Turn on the Nutrition workspace')}
        onPress={turnOn}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
