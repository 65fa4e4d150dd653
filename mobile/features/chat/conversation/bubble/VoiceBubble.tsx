import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { StyleSheet, View } from 'react-native';
import { RoundButton } from '#/components/press/RoundButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import { BubbleTime } from './BubbleTime';
import type { BubbleContentProps } from './bubbleProps';
import { heardMessage, toggleVoiceMessage } from './chatAudio';

/** A recording, and how far it has been heard. */
export function VoiceBubble(props: BubbleContentProps) {
  const { message, look } = props;
  const { t } = useLocalization();
  const { card } = useThemeColors();
  const heard = useStorePart(heardMessage, (one) => (one?.messageId === message.id ? one.status : null));
  const uri = message.mediaUri ?? message.media?.fileUrl;
  const length = message.mediaDurationSeconds || heard?.length || 0;
  const position = heard?.position ?? 0;
  const share = length > 0 ? Math.min(1, position / length) : 0;
  return (
    <View style={styles.voice}>
      <RoundButton
        icon={heard?.isPlaying ? 'pause' : 'play'}
        label={heard?.isPlaying ? t('Pause the voice message') : t('Play the voice message')}
        size={40}
        fill={look.ink}
        ink={card}
        onPress={() => {
          if (uri) toggleVoiceMessage(message.id, uri);
        }}
      />
      <View style={styles.body}>
        <View style={[styles.line, { backgroundColor: colorWithOpacity(look.ink, 0.25) }]}>
          <View style={[styles.heard, { width: `${share * 100}%`, backgroundColor: look.ink }]} />
        </View>
        <View style={styles.below}>
          <Text variant="tabLabel" color="textSecondary" style={styles.length}>
            {formatTimerDisplay(heard ? position : length)}
          </Text>
          <BubbleTime {...props} accent={look.ink} color="textSecondary" />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  voice: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.sm, width: 236 },
  body: { flex: 1, gap: 6, paddingTop: spacing.sm },
  line: { height: 4, borderRadius: 2, overflow: 'hidden' },
  heard: { height: 4, borderRadius: 2 },
  below: { flexDirection: 'row', justifyContent: 'space-between' },
  length: { fontVariant: ['tabular-nums'] },
});
