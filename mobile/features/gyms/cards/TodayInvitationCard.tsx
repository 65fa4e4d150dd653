import { NICHE_LABEL, nicheFromCode } from '@corvanta/shared/src/gyms/gymNiches';
import type { GymOrg } from '@corvanta/shared/src/gyms/GymOrg';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { gymLook } from '../marks/gymLook';
import { GymMark } from '../marks/GymMark';

interface TodayInvitationCardProps {
  org: GymOrg;
  /** Who asks, and for what. */
  line: Phrase;
  onReview: () => void;
}

/** A gym asks for the person. */
export function TodayInvitationCard({ org, line, onReview }: TodayInvitationCardProps) {
  const { t } = useLocalization();
  const niche = nicheFromCode(org.niche);
  return (
    <Card style={styles.card}>
      <GymMark {...gymLook(org)} size={48} />
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={2}>
          {org.name}
        </Text>
        {niche && (
          <Text variant="caption" color="textTertiary">
            {t(NICHE_LABEL[niche])}
          </Text>
        )}
        <Text variant="bodySmall" color="textSecondary">
          {t(line)}
        </Text>
      </View>
      <Button
        variant="secondary"
        title={t('Review')}
        accessibilityLabel={t('Review the invitation of {gym}', { gym: org.name })}
        onPress={onReview}
        size="sm"
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
