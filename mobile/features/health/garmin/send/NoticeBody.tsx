import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LinkText } from '#/platform/links/LinkText';
import { GARMIN_TRANSFER_NOTICE_FALLBACK } from '../garminNotices';
import { splitNoticeLink } from './splitNoticeLink';
import { TextAction } from './TextAction';

/** What the person agrees to before anything is copied. */
export function NoticeBody({ onAnswer }: { onAnswer: (hasAgreed: boolean) => void }) {
  const { t } = useLocalization();
  const { primaryText } = useThemeColors();
  const { before, url, after } = splitNoticeLink(t(GARMIN_TRANSFER_NOTICE_FALLBACK));
  return (
    <>
      <Text variant="bodyLarge">
        {before}
        {url && (
          <LinkText inApp href={url} style={{ color: primaryText }}>
            {url}
          </LinkText>
        )}
        {after}
      </Text>
      <View style={styles.actions}>
        <Button size="lg" title={t('Agree and send')} style={styles.wide} onPress={() => onAnswer(true)} />
        <TextAction label={t('Not now')} color="textSecondary" onPress={() => onAnswer(false)} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  actions: { alignItems: 'center', gap: spacing.lg },
  wide: { alignSelf: 'stretch' },
});
