/*
 * Writes the current line of a voice session, with a mark at the left and up to two lines of text
 * beside it. The mode that liveModeFor picks from the session's state and the undo notice decides
 * the mark, the text and its colour together.
 */
import { StyleSheet, View } from 'react-native';
import { PulseDot } from '#/components/feedback/PulseDot';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { curlyQuotes, statusWord } from '../stage/lines';
import { LiveWords } from '../stage/LiveWords';
import { useVoiceDemo } from '../stage/useVoiceDemo';
import { VOICE_DEMO_COPY, type VoiceDemoReceipt } from '../stage/VoiceDemoState';
import { liveModeFor } from './ledgerRows';

/** The line that is being written: the log's last words. */
export function LiveLine({ notice }: { notice: VoiceDemoReceipt | null }) {
  const { primary, error } = useThemeColors();
  const { state } = useVoiceDemo();
  const { status, caption, hint } = state;
  // The order of precedence lives in liveModeFor. A notice gives way while the user speaks, and
  // shows after that if it is still set.
  const mode = liveModeFor(state, notice !== null);
  // These are all built on each render, whatever the mode. Without a caption the user's text would
  // be the quoted word null, but the mode 'user' needs a caption, so that is never shown.
  const texts = {
    error: caption ?? statusWord('error'),
    user: curlyQuotes(`"${caption}"`),
    undo: notice ? VOICE_DEMO_COPY.undo(notice.text) : '',
    reply: caption,
    notice: caption,
    hint,
    status: statusWord(status),
  };
  const isQuiet = mode === 'hint' || mode === 'status';
  return (
    <View style={styles.line}>
      <View style={styles.mark}>
        {mode === 'reply' ? (
          <Icon name="chatbubble-ellipses-outline" size={16} color="textSecondary" />
        ) : mode === 'undo' ? (
          <Icon name="arrow-undo" size={16} color="textSecondary" />
        ) : (
          <PulseDot color={mode === 'error' ? error : primary} size={9} />
        )}
      </View>
      <LiveWords style={styles.grow}>
        <Text
          variant={mode === 'user' ? 'label' : 'body'}
          numberOfLines={2}
          color={mode === 'error' ? 'error' : isQuiet ? 'textSecondary' : 'text'}
        >
          {texts[mode]}
        </Text>
      </LiveWords>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  mark: { width: 18, alignItems: 'center' },
  grow: { flex: 1 },
});
