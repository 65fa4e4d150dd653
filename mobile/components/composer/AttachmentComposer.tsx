import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { NativeTextInput } from '../inputs/NativeTextInput';
import { ComposerAttachmentStrip } from '../media-tiles/ComposerAttachmentStrip';
import { SheetMenu } from '../menu/SheetMenu';
import { IconHitboxButton } from '../press/IconHitboxButton';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon, type IconName } from '../type/Icon';
import { spacing, typography } from '../type/tokens';
import { type Attachment, MOST_ATTACHMENTS } from './Attachment';
import { useAttachmentPickers } from './useAttachmentPickers';

export interface Composed {
  text: string;
  attachments: readonly Attachment[];
}

interface AttachmentComposerProps extends Composed {
  onChange: (change: Partial<Composed>) => void;
  onClear: () => void;
  icon: IconName;
  placeholder: string;
  clearLabel: string;
  /** For links, which no keyboard should correct. */
  isLiteral?: boolean | undefined;
  disabled?: boolean | undefined;
}

/** Takes a text, with photos and documents. */
export function AttachmentComposer({
  text,
  attachments,
  onChange,
  onClear,
  icon,
  placeholder,
  clearLabel,
  isLiteral = false,
  disabled = false,
}: AttachmentComposerProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const [isAttaching, setAttaching] = useState(false);
  const room = MOST_ATTACHMENTS - attachments.length;
  const { fromCamera, fromLibrary, fromFiles } = useAttachmentPickers(room, (added) =>
    onChange({ attachments: [...attachments, ...added] }),
  );
  const isFilled = text.trim() !== '' || attachments.length > 0;
  return (
    <View
      style={[
        styles.composer,
        { backgroundColor: colors.card, borderColor: colors.border, borderRadius: themeShape.radii.lg },
      ]}
    >
      {attachments.length > 0 && (
        <ComposerAttachmentStrip
          items={attachments.map(({ uri, name, isDocument }) => ({ id: uri, uri, isDocument, label: name }))}
          onRemove={(id) => onChange({ attachments: attachments.filter(({ uri }) => uri !== id) })}
          disabled={disabled}
        />
      )}
      <View style={styles.row}>
        <View style={styles.icon}>
          <Icon name={icon} size={20} color={isFilled ? 'text' : 'textTertiary'} />
        </View>
        <NativeTextInput
          multiline
          editable={!disabled}
          value={text}
          onChangeText={(changed) => onChange({ text: changed })}
          placeholder={placeholder}
          accessibilityLabel={placeholder}
          placeholderTextColor={colors.textTertiary}
          selectionColor={colors.primary}
          autoCapitalize={isLiteral ? 'none' : 'sentences'}
          autoCorrect={!isLiteral}
          style={[typography.bodyLarge, styles.input, { color: colors.text }]}
        />
        {isFilled && !disabled && (
          <IconHitboxButton accessibilityLabel={clearLabel} onPress={onClear} style={styles.button}>
            <Icon name="close-circle" size={20} color="textTertiary" />
          </IconHitboxButton>
        )}
        {room > 0 && !disabled && (
          <IconHitboxButton
            accessibilityLabel={t('Attach a photo or PDF of a workout')}
            onPress={() => setAttaching(true)}
            style={[styles.button, { backgroundColor: colors.surface, borderRadius: themeShape.radii.md }]}
          >
            <Icon name="attach" size={22} />
          </IconHitboxButton>
        )}
      </View>
      <SheetMenu
        visible={isAttaching}
        onClose={() => setAttaching(false)}
        items={[
          { title: t('Take photo'), icon: 'camera-outline', onPress: fromCamera },
          { title: t('Choose from gallery'), icon: 'images-outline', onPress: fromLibrary },
          { title: t('Browse files'), icon: 'folder-open-outline', onPress: fromFiles },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  composer: { borderWidth: 1, padding: spacing.sm, gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.xs },
  icon: { width: 32, height: 44, alignItems: 'center', justifyContent: 'center' },
  input: { flex: 1, minHeight: 50, maxHeight: 180, paddingVertical: 11 },
  button: { width: 44, height: 44 },
});
