import { type CaptionLook, FILL_COLORS, withNextFill } from '@corvanta/shared/src/share-cards/captionLook';
import { estimateVaviTextLineWidth } from '@corvanta/shared/src/share-cards/letters/estimateVaviTextLineWidth';
import { wrap } from '@corvanta/shared/src/share-cards/letters/fitText';
import { WIDGET_FONT_SETS } from '@corvanta/shared/src/share-cards/widgets/widgetFonts.table';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NativeTextInput } from '#/components/inputs/NativeTextInput';
import { KeyboardAvoidingView } from '#/components/kit/KeyboardAvoidingView';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import { DOCK, VAVI_SWATCH_COLORS } from '../chrome/studioColors';
import { faceName } from '../options/faceName';
import { InlineScrollPicker } from '../options/InlineScrollPicker';
import { VaviTextEditorSwatchRow } from '../options/VaviTextEditorSwatchRow';
import { IOSSelectionHandle } from './IOSSelectionHandle';
import { type TextTool, TextToolButton } from './TextToolButton';

interface VaviTextEditorProps {
  text: string;
  /** Null for a text of the look itself, whose letters are the look's. */
  look: CaptionLook | null;
  onDone: (text: string, look: CaptionLook | null) => void;
  onCancel: () => void;
}

const SIZE = 34;
const LINE = 44;
/** Free at both sides of the letters. */
const EDGES = 32;
const MOST_LETTERS = 240;
const HANDLE = '#FFD60A';
/** Stands for "no marking" among the colours. */
const NO_MARK = 'transparent';
const ALIGNMENTS = ['left', 'center', 'right'] as const;

const widthOf = (line: string) => estimateVaviTextLineWidth(line, SIZE, 0, 1.05);

/** Somebody's own words over the whole screen, with all that makes them theirs. */
export function VaviTextEditor({ text: first, look: firstLook, onDone, onCancel }: VaviTextEditorProps) {
  const { t } = useLocalization();
  const { top, bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const [text, setText] = useState(first);
  const [look, setLook] = useState(firstLook);
  const [panel, setPanel] = useState('color');
  const placeholder = t('Write something');
  const tools: TextTool[] = [
    { key: 'color', label: t('Text color'), icon: 'color-palette-outline' },
    { key: 'highlight', label: t('Highlight'), icon: 'color-fill-outline' },
    { key: 'background', label: t('Background'), icon: 'square-outline' },
    { key: 'font', label: t('Font'), icon: 'text' },
    { key: 'align', label: t('Alignment'), icon: 'reorder-three-outline' },
  ];
  const paragraphs = (text || placeholder).split('\n');
  const boxWidth = clamp(Math.max(...paragraphs.map(widthOf)) + EDGES, 120, Math.min(width - 64, 560));
  const lines = paragraphs.flatMap((paragraph) => wrap(paragraph, boxWidth - EDGES, widthOf));
  const isPainted = look !== null && look.fill !== 'none';
  return (
    <KeyboardAvoidingView style={styles.screen}>
      <View style={[styles.bar, { marginTop: top }]}>
        <Action label={t('Cancel')} onPress={onCancel} />
        <Action label={t('Done')} isMain onPress={() => onDone(text.trim(), look)} />
      </View>
      <View style={styles.stage}>
        <View
          style={[
            styles.box,
            { width: boxWidth },
            isPainted && { backgroundColor: FILL_COLORS[look.fill], borderRadius: 12 },
          ]}
        >
          <NativeTextInput
            autoFocus
            multiline
            accessibilityLabel={t('Your text')}
            placeholder={placeholder}
            placeholderTextColor={DOCK.textFaint}
            maxLength={MOST_LETTERS}
            value={text}
            onChangeText={setText}
            style={[
              styles.input,
              { height: LINE * lines.length + 16 },
              look && {
                color: look.textColor,
                textAlign: look.textAlign,
                ...(look.highlightColor && { backgroundColor: look.highlightColor }),
                ...(look.fontFamily !== 'original' && {
                  fontFamily: toFontFamily(look.fontFamily),
                  fontWeight: '400',
                }),
              },
            ]}
          />
          <IOSSelectionHandle side="start" color={HANDLE} stemWidth={2} knob={10} />
          <IOSSelectionHandle side="end" color={HANDLE} stemWidth={2} knob={10} />
        </View>
      </View>
      {look && (
        <View style={[styles.dock, { paddingBottom: bottom + spacing.md }]}>
          <Panel name={panel} look={look} onChange={setLook} />
          <View accessibilityRole="toolbar" style={styles.tools}>
            {tools.map((tool) => (
              <TextToolButton
                key={tool.key}
                tool={tool}
                isActive={tool.key === 'background' ? look.fill !== 'none' : tool.key === panel}
                textColor={look.textColor}
                highlightColor={look.highlightColor ?? NO_MARK}
                fill={look.fill}
                onPress={() => {
                  if (tool.key === 'background') setLook(withNextFill(look));
                  else setPanel(tool.key);
                }}
              />
            ))}
          </View>
        </View>
      )}
    </KeyboardAvoidingView>
  );
}

interface PanelProps {
  name: string;
  look: CaptionLook;
  onChange: (look: CaptionLook) => void;
}

function Panel({ name, look, onChange }: PanelProps) {
  const { t } = useLocalization();
  switch (name) {
    case 'color':
      return (
        <VaviTextEditorSwatchRow
          swatches={VAVI_SWATCH_COLORS}
          selected={look.textColor}
          onSelect={(textColor) => onChange({ ...look, textColor })}
        />
      );
    case 'highlight':
      return (
        <VaviTextEditorSwatchRow
          swatches={[NO_MARK, ...VAVI_SWATCH_COLORS]}
          selected={look.highlightColor ?? NO_MARK}
          onSelect={(colour) => onChange({ ...look, highlightColor: colour === NO_MARK ? null : colour })}
        />
      );
    case 'font':
      return (
        <InlineScrollPicker
          value={look.fontFamily}
          onChange={(fontFamily) => onChange({ ...look, fontFamily })}
          items={['original', ...WIDGET_FONT_SETS.caption.slice(1)].map((family) => ({
            value: family,
            label: family === 'original' ? t('Original') : faceName(family),
            draw: (isActive) => (
              <Text
                variant="bodyLarge"
                color={isActive ? DOCK.activeText : DOCK.text}
                style={family !== 'original' && { fontFamily: toFontFamily(family) }}
              >
                {t('Aa', 'font')}
              </Text>
            ),
          }))}
        />
      );
    case 'align':
      return (
        <InlineScrollPicker
          value={look.textAlign}
          onChange={(value) =>
            onChange({ ...look, textAlign: ALIGNMENTS.find((one) => one === value) ?? 'center' })
          }
          items={ALIGNMENTS.map((value) => {
            const label = { left: t('Left'), center: t('Center'), right: t('Right') }[value];
            return {
              value,
              label,
              draw: (isActive) => (
                <Text variant="labelSmall" color={isActive ? DOCK.activeText : DOCK.text}>
                  {label}
                </Text>
              ),
            };
          })}
        />
      );
    default:
      return null;
  }
}

const Action = ({
  label,
  isMain = false,
  onPress,
}: {
  label: string;
  isMain?: boolean;
  onPress: () => void;
}) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={[styles.action, isMain && styles.main]}
  >
    <Text variant="label" color={isMain ? DOCK.activeText : DOCK.text}>
      {label}
    </Text>
  </PressableOpacity>
);

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(8,8,12,0.94)' },
  bar: { flexDirection: 'row', justifyContent: 'space-between', padding: spacing.sm },
  action: {
    height: 44,
    paddingHorizontal: spacing.lg,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  main: { backgroundColor: DOCK.activeBg },
  stage: { flex: 1, minHeight: 0, alignItems: 'center', justifyContent: 'center' },
  box: { maxHeight: '100%', paddingHorizontal: spacing.sm },
  input: {
    maxHeight: '100%',
    padding: 8,
    color: DOCK.text,
    fontFamily: toFontFamily('Inter-ExtraBold'),
    fontWeight: '800',
    fontSize: SIZE,
    lineHeight: LINE,
    textAlign: 'center',
    borderRadius: 8,
  },
  dock: { gap: spacing.md, paddingHorizontal: spacing.md },
  tools: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm },
});
