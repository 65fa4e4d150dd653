import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { Gym, MatEntry } from '../../world/GymWorld';
import { PromoteBeltSheet } from './PromoteBeltSheet';

interface QuickActionsCardProps {
  gym: Gym;
  matEntries: readonly MatEntry[];
  /** The gym whose belts can be promoted. */
  matGym?: Gym | undefined;
}

/** What an owner does between two classes. In the demo it stays on the card. */
export function QuickActionsCard({ gym, matEntries, matGym }: QuickActionsCardProps) {
  const { t } = useLocalization();
  const [isPosted, setPosted] = useState(false);
  const [isPromoting, setPromoting] = useState(false);
  return (
    <Card style={styles.card}>
      <View style={styles.buttons}>
        <Button
          flex={1}
          variant="outline"
          icon={isPosted ? 'checkmark' : 'megaphone-outline'}
          title={isPosted ? t('WOD posted') : t("Post today's WOD")}
          disabled={isPosted}
          onPress={() => setPosted(true)}
          style={styles.button}
        />
        {matGym && (
          <Button
            flex={1}
            variant="outline"
            icon="ribbon-outline"
            title={t('Promote belt')}
            onPress={() => setPromoting(true)}
            style={styles.button}
          />
        )}
      </View>
      {isPosted && (
        <Text variant="bodySmall" color="textSecondary" accessibilityLiveRegion="polite">
          {t('Posted to the {gym} squad and today’s Train card.', { gym: gym.shortName })}
        </Text>
      )}
      {matGym && (
        <PromoteBeltSheet
          visible={isPromoting}
          onClose={() => setPromoting(false)}
          gym={matGym}
          entries={matEntries}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  button: { paddingHorizontal: spacing.sm },
});
