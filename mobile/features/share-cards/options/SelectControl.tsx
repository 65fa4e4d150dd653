import { parseColor } from '@corvanta/shared/src/share-cards/cardColours';
import type { VaviOptionChoice } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import { DOCK } from '../chrome/studioColors';
import { InlineScrollPicker } from './InlineScrollPicker';
import { LineStyleGlyph } from './LineStyleGlyph';
import type { OptionControlProps } from './OptionControlProps';

/** One of several values: as words, in their own letters, as lines, colours or pictures. */
export function SelectControl({ option, config, onUpdate }: OptionControlProps<'select'>) {
  const { t } = useLocalization();
  const { key, defaultValue, choices = [] } = option;
  const chosen = config[key];
  const value = typeof chosen === 'string' ? chosen : defaultValue;
  const choose = (next: string) => onUpdate(key, next);
  if (choices.some(({ image }) => image !== undefined)) {
    return <PictureRail choices={choices} value={value} onChoose={choose} />;
  }
  return (
    <InlineScrollPicker
      value={value}
      onChange={choose}
      items={choices.map((choice) => ({
        value: choice.value,
        label: t(choice.label),
        draw: (isActive) => <ChipFace choice={choice} optionKey={key} isActive={isActive} />,
      }))}
    />
  );
}

interface ChipFaceProps {
  choice: VaviOptionChoice;
  optionKey: string;
  isActive: boolean;
}

function ChipFace({ choice: { value, label }, optionKey, isActive }: ChipFaceProps) {
  const { t } = useLocalization();
  const color = isActive ? DOCK.activeText : DOCK.text;
  if (optionKey === 'lineStyle') return <LineStyleGlyph value={value} color={color} />;
  const ownFace = optionKey === 'fontFamily' && value !== 'original' && { fontFamily: toFontFamily(value) };
  return (
    <>
      {parseColor(value) && <View style={[styles.swatch, { backgroundColor: value }]} />}
      <Text
        variant="labelSmall"
        color={color}
        numberOfLines={1}
        style={[styles.label, ownFace, ownFace && styles.plain]}
      >
        {t(label)}
      </Text>
      {isActive && <Icon name="checkmark" size={15} color={color} />}
    </>
  );
}

interface PictureRailProps {
  choices: readonly VaviOptionChoice[];
  value: string;
  onChoose: (value: string) => void;
}

function PictureRail({ choices, value, onChoose }: PictureRailProps) {
  const { t } = useLocalization();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.rail}>
      {choices.map(({ value: own, label, image }) => (
        <PressableOpacity
          key={own}
          accessibilityRole="button"
          accessibilityLabel={t(label)}
          accessibilityState={{ selected: own === value }}
          haptic="selection"
          onPress={() => onChoose(own)}
          style={[styles.card, own === value && styles.chosen]}
        >
          <Image
            source={typeof image === 'string' ? { uri: image } : (image ?? null)}
            contentFit="cover"
            style={styles.picture}
          />
          <Text variant="tabLabel" color={DOCK.text} numberOfLines={1} style={styles.name}>
            {t(label)}
          </Text>
        </PressableOpacity>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  swatch: { width: 20, height: 20, borderRadius: 10, borderWidth: 1, borderColor: 'rgba(0,0,0,0.18)' },
  label: { fontSize: 13, maxWidth: 96 },
  plain: { fontWeight: '400' },
  rail: { gap: spacing.sm },
  card: {
    width: 76,
    paddingVertical: spacing.sm,
    alignItems: 'center',
    gap: spacing.xs,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: DOCK.chipBorder,
    backgroundColor: DOCK.chipBg,
  },
  chosen: { borderColor: '#FFFFFF', backgroundColor: 'rgba(255,255,255,0.16)' },
  picture: { width: 52, height: 52, borderRadius: 9 },
  name: { fontSize: 10, textAlign: 'center', maxWidth: 68 },
});
