import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { sayLine, useCall } from '../call/useCall';
import { useConversation } from '../Conversation';
import { CallAvatar } from './CallAvatar';
import { DockCapsule } from './DockCapsule';
import { EndCallButton } from './EndCallButton';
import { LevelBars } from './LevelBars';
import { ReceiptLine } from './ReceiptLine';

/** The call while people go on with something else. */
export function CompactCall() {
  const { t } = useLocalization();
  const { isCallOpen, undo, stop } = useConversation();
  const call = useCall();
  const { compact, receipt, status } = call;
  const line = compact.kind === 'ziv' ? sayLine(compact.line) : null;
  const isUndoable = compact.kind === 'receipt' && receipt?.undoable;
  return (
    <DockCapsule status={status}>
      <PressableOpacity
        accessibilityRole="button"
        accessibilityLabel={t('Open the call')}
        onPress={() => isCallOpen.set(true)}
        style={styles.talk}
      >
        <CallAvatar call={call} size={48} />
        <View style={styles.lines}>
          {compact.kind === 'receipt' && receipt && <ReceiptLine receipt={receipt} />}
          {compact.kind === 'heard' && (
            <Text variant="label" numberOfLines={2}>
              {compact.text ?? t('I am listening')}
            </Text>
          )}
          {compact.kind === 'idle' && <LevelBars still={false} />}
          {line !== null && (
            <Text variant="label" numberOfLines={5}>
              {typeof line === 'string' ? line : t(line)}
            </Text>
          )}
        </View>
      </PressableOpacity>
      {isUndoable && (
        <IconHitboxButton accessibilityLabel={t('Undo')} onPress={undo} style={styles.undo}>
          <Icon name="arrow-undo" size={22} />
        </IconHitboxButton>
      )}
      {status !== 'closed' && <EndCallButton onPress={stop} />}
    </DockCapsule>
  );
}

const styles = StyleSheet.create({
  talk: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  lines: { flex: 1 },
  undo: { width: 44, height: 44 },
});
