import { elapsedMs, type SessionDraft } from '@corvanta/shared/src/activity/recording/SessionDraft';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { changeSessionDraft } from '../../recording/sessionDrafts';

/** Marks what is worth finding again. Names come later, when there are hands for them. */
export function DanceMoments({ draft: { activityId, phase, moments = [] } }: { draft: SessionDraft }) {
  const { t } = useLocalization();
  const mark = () => {
    const now = Date.now();
    changeSessionDraft(activityId, (draft) => ({
      ...draft,
      moments: [...(draft.moments ?? []), { offsetSeconds: Math.floor(elapsedMs(draft, now) / 1000) }],
    }));
  };
  return (
    <View style={styles.part}>
      <Button
        size="lg"
        variant="secondary"
        icon="flag-outline"
        title={t('Mark this moment')}
        haptic="medium"
        disabled={phase !== 'recording'}
        onPress={mark}
      />
      {moments.length > 0 && (
        <Text variant="label" align="center" color="textSecondary">
          {t(moments.length === 1 ? '1 moment marked' : '{count} moments marked', { count: moments.length })}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ part: { alignSelf: 'stretch', gap: spacing.sm } });
