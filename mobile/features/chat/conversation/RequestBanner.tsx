import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface RequestBannerProps {
  /** Null for a group. */
  name: string | null;
  onAccept: () => void;
  onDecline: () => void;
  onBlock?: (() => void) | undefined;
}

/** Takes the composer's place until the person has answered a stranger or a group. */
export function RequestBanner({ name, onAccept, onDecline, onBlock }: RequestBannerProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.banner}>
      <Text variant="label" align="center">
        {name === null ? t('You were added to this group') : t('{name} would like to write to you', { name })}
      </Text>
      <Text variant="bodySmall" color="textSecondary" align="center">
        {name === null
          ? t('Nobody here sees whether you have read this.')
          : t("They don't see whether you have read this.")}
      </Text>
      <View style={styles.buttons}>
        {onBlock && <Button flex={1} variant="secondary" title={t('Block')} onPress={onBlock} />}
        <Button flex={1} variant="secondary" title={t('Decline')} onPress={onDecline} />
        <Button flex={1} title={t('Accept')} onPress={onAccept} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { padding: spacing.lg, gap: spacing.xs },
  buttons: { flexDirection: 'row', gap: spacing.sm, paddingTop: spacing.sm },
});
