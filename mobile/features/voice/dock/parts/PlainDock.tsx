import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useCall } from '../call/useCall';
import { useConversation } from '../Conversation';
import { DockCapsule } from './DockCapsule';
import { DockGlyph } from './DockGlyph';
import { ReceiptLine } from './ReceiptLine';

/** The conversation as a bar: how loud it is, and the last words. */
export function PlainDock() {
  const { t } = useLocalization();
  const { isCall, undo, stop } = useConversation();
  const { status, caption, receipt, hint, surface, tally, compact } = useCall();
  const text = caption?.text ?? hint;
  return (
    <DockCapsule status={status}>
      <IconHitboxButton
        accessibilityLabel={t('Show it as a call')}
        onPress={() => isCall.set(true)}
        style={styles.icon}
      >
        <Icon name="call-outline" size={22} />
      </IconHitboxButton>
      <View style={styles.middle}>
        <DockGlyph status={status} surface={surface} logged={tally.count} />
        {compact.kind === 'receipt' && receipt ? (
          <ReceiptLine receipt={receipt} />
        ) : (
          text && (
            <Text variant="caption" align="center" numberOfLines={5}>
              {t(text)}
            </Text>
          )
        )}
      </View>
      {receipt?.undoable && (
        <IconHitboxButton accessibilityLabel={t('Undo')} onPress={undo} style={styles.icon}>
          <Icon name="arrow-undo" size={22} />
        </IconHitboxButton>
      )}
      <IconHitboxButton accessibilityLabel={t('Stop listening')} onPress={stop} style={styles.icon}>
        <Icon name="close" size={24} />
      </IconHitboxButton>
    </DockCapsule>
  );
}

const styles = StyleSheet.create({
  icon: { width: 44, height: 44 },
  middle: { flex: 1, alignItems: 'center', gap: spacing.xs },
});
