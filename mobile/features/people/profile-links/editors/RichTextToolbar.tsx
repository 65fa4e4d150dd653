import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { ActivityIndicator, ScrollView, StyleSheet, type TextStyle } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { RichTextCommand } from '#/platform/rich-text-editor/richTextEditorProps';

const TOOLS: { command: RichTextCommand; mark: string; label: Phrase; look?: TextStyle }[] = [
  { command: 'heading', mark: 'H', label: phrase('Heading') },
  { command: 'bold', mark: 'B', label: phrase('Bold') },
  { command: 'italic', mark: 'I', label: phrase('Italic'), look: { fontStyle: 'italic' } },
  { command: 'bulletList', mark: '•', label: phrase('List') },
  { command: 'orderedList', mark: '1.', label: phrase('Numbered list') },
  { command: 'blockquote', mark: '”', label: phrase('Quote') },
];

interface RichTextToolbarProps {
  /** The looks of the chosen text. */
  active: readonly RichTextCommand[];
  isSendingPicture: boolean;
  onToggle: (command: RichTextCommand) => void;
  onPicture: () => void;
}

export function RichTextToolbar({ active, isSendingPicture, onToggle, onPicture }: RichTextToolbarProps) {
  const { t } = useLocalization();
  const { borderLight, primaryText, surface } = useThemeColors();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      style={[styles.bar, { borderBottomColor: borderLight }]}
      contentContainerStyle={styles.tools}
    >
      {TOOLS.map(({ command, mark, label, look }) => {
        const isOn = active.includes(command);
        return (
          <PressableOpacity
            key={command}
            accessibilityLabel={t(label)}
            accessibilityState={{ selected: isOn }}
            onPress={() => onToggle(command)}
            style={[styles.tool, isOn && { backgroundColor: surface }]}
          >
            <Text variant="label" color={isOn ? primaryText : 'textSecondary'} style={[styles.mark, look]}>
              {mark}
            </Text>
          </PressableOpacity>
        );
      })}
      <PressableOpacity
        accessibilityLabel={t('Add a picture')}
        disabled={isSendingPicture}
        onPress={onPicture}
        style={styles.tool}
      >
        {isSendingPicture ? (
          <ActivityIndicator color={primaryText} />
        ) : (
          <Icon name="image-outline" size={20} color="textSecondary" />
        )}
      </PressableOpacity>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, borderBottomWidth: 1 },
  tools: { padding: spacing.xs, gap: 2 },
  tool: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  mark: { fontSize: 17 },
});
