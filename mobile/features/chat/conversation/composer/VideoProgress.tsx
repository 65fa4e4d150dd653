import { StyleSheet } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { filmUploads } from '../../store/filmUploads';
import type { VideoSending } from './useVideoSending';

interface VideoProgressProps extends VideoSending {
  conversationId: string | null;
}

/** How far a film is on its way to becoming a message, and to the others. */
export function VideoProgress({ progress, conversationId }: VideoProgressProps) {
  const { t } = useLocalization();
  const uploads = Object.values(useExternalStore(filmUploads)).filter(
    (upload) => upload.conversationId === conversationId,
  );
  const sent = uploads.length > 0 ? Math.min(...uploads.map(({ share }) => share)) : null;
  if (progress === null && sent === null) return null;
  const percent = Math.round((progress ?? sent ?? 0) * 100);
  return (
    <Text variant="caption" color="textSecondary" accessibilityLiveRegion="polite" style={styles.line}>
      {progress === null
        ? t('Sending video · {percent}%', { percent })
        : t('Preparing video · {percent}%', { percent })}
    </Text>
  );
}

const styles = StyleSheet.create({ line: { paddingHorizontal: spacing.lg, paddingTop: spacing.xs } });
