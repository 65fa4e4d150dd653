import { detectImportSource } from '@corvanta/shared/src/program-import/importSources';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NativeTextInput } from '#/components/inputs/NativeTextInput';
import { ComposerAttachmentStrip } from '#/components/media-tiles/ComposerAttachmentStrip';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { spacing, typography } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { hasContent, type ImportInput, MOST_ATTACHMENTS } from './ImportInput';
import { useAttachmentPickers } from './useAttachmentPickers';

interface ImportComposerProps {
  input: ImportInput;
  onChange: (change: Partial<ImportInput>) => void;
  onClear: () => void;
}

/** Takes what somebody has: a text, a link, photos or documents. */
export function ImportComposer({ input, onChange, onClear }: ImportComposerProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const [isAttaching, setAttaching] = useState(false);
  const { text, attachments } = input;
  const room = MOST_ATTACHMENTS - attachments.length;
  const { fromCamera, fromLibrary, fromFiles } = useAttachmentPickers(room, (added) =>
    onChange({ attachments: [...attachments, ...added] }),
  );
  const isFilled = hasContent(input);
  const isText = detectImportSource(text, attachments.length > 0) === 'text';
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
        />
      )}
      <View style={styles.row}>
        <View style={styles.icon}>
          <Icon
            name={isText ? 'document-text' : 'link'}
            size={20}
            color={isFilled ? 'text' : 'textTertiary'}
          />
        </View>
        <NativeTextInput
          multiline
          value={text}
          onChangeText={(changed) => onChange({ text: changed })}
          placeholder={t('Paste here')}
          accessibilityLabel={t('Paste here')}
          placeholderTextColor={colors.textTertiary}
          selectionColor={colors.primary}
          autoCapitalize="none"
          autoCorrect={false}
          style={[typography.bodyLarge, styles.input, { color: colors.text }]}
        />
        {isFilled && (
          <IconHitboxButton
            accessibilityLabel={t('Clear import content')}
            onPress={onClear}
            style={styles.button}
          >
            <Icon name="close-circle" size={20} color="textTertiary" />
          </IconHitboxButton>
        )}
        {room > 0 && (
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
