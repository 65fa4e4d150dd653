import { StyleSheet } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface CoachAssignsCardProps {
  kind: 'programs' | 'workouts';
  onOpenCoach: () => void;
}

/** Tells people with a coach where their training comes from. */
export function CoachAssignsCard({ kind, onOpenCoach }: CoachAssignsCardProps) {
  const { t } = useLocalization();
  return (
    <Card style={styles.card}>
      <Icon name="people" size={28} color="primary" />
      <Text variant="h4">
        {kind === 'programs' ? t('Your coach programs your training') : t('Your coach assigns your workouts')}
      </Text>
      <Text color="textSecondary">
        {t('Anything they assign lands here automatically. Open My coach to see what’s next.')}
      </Text>
      <Button variant="secondary" title={t('Open My coach')} onPress={onOpenCoach} />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.sm } });
