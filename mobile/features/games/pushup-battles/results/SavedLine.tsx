import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Button } from '#/components/kit/Button';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What has become of a round's push-ups. */
export type Saving = 'saving' | 'saved' | 'failed' | 'guest' | 'nothing' | 'demo';

const LINES: Record<Saving, { icon: IconName; text: Phrase }> = {
  saving: { icon: 'sync-outline', text: phrase('Saving to your workouts …') },
  saved: { icon: 'checkmark-circle', text: phrase('Saved to your workouts') },
  failed: { icon: 'alert-circle-outline', text: phrase('Your push-ups could not be saved.') },
  guest: { icon: 'person-circle-outline', text: phrase('Sign in to keep your sets') },
  nothing: { icon: 'information-circle-outline', text: phrase('No reps this time, so nothing was logged.') },
  demo: { icon: 'information-circle-outline', text: phrase('Rounds against drawn opponents aren’t saved.') },
};

interface SavedLineProps {
  saving: Saving;
  onRetry: () => void;
}

export function SavedLine({ saving, onRetry }: SavedLineProps) {
  const { t } = useLocalization();
  const { icon, text } = LINES[saving];
  return (
    <View style={styles.place}>
      <LiveRegion style={styles.row}>
        <Icon name={icon} size={20} color={saving === 'saved' ? '#3DDC84' : 'rgba(255, 255, 255, 0.8)'} />
        <Text variant="label" color="#FFFFFF" style={styles.text}>
          {t(text)}
        </Text>
      </LiveRegion>
      {saving === 'failed' && (
        <Button size="sm" variant="secondary" title={t('Save again')} onPress={onRetry} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flexShrink: 1 },
});
