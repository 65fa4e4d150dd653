import { phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type { VaviWidgetConfig } from '@corvanta/shared/src/share-cards/VaviDocument';
import type {
  VaviWidgetOption,
  VaviWidgetTemplate,
} from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import { getCuratedWidgetFontFamilies } from '@corvanta/shared/src/share-cards/widgets/widgetFonts';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DockTabs } from './DockTabs';
import { faceName } from './faceName';
import { OptionControl } from './optionControls';
import type { OptionControlProps } from './OptionControlProps';

interface WidgetSettingsProps {
  template: VaviWidgetTemplate;
  config: VaviWidgetConfig;
  onUpdate: OptionControlProps<'select'>['onUpdate'];
}

/** All that can be changed about a sticker, one thing at a time, so that the card stays in view. */
export function WidgetSettings({ template, config, onUpdate }: WidgetSettingsProps) {
  const { t } = useLocalization();
  const [open, setOpen] = useState<string>();
  const options = template.configOptions.map((option) => withFaces(option, template));
  const shown = options.find(({ key }) => key === open) ?? options[0];
  if (!shown) return null;
  return (
    <View style={styles.panel}>
      <DockTabs
        tabs={options.map(({ key, label }) => ({ id: key, label: t(label) }))}
        value={shown.key}
        onChange={setOpen}
      />
      <OptionControl key={shown.key} option={shown} config={config} onUpdate={onUpdate} />
    </View>
  );
}

function withFaces(option: VaviWidgetOption, template: VaviWidgetTemplate): VaviWidgetOption {
  if (option.control !== 'select' || option.choices) return option;
  const faces = getCuratedWidgetFontFamilies(template);
  return {
    ...option,
    choices: [
      { value: 'original', label: phrase('Original') },
      ...faces.map((family) => ({ value: family, label: phraseFromData(faceName(family)) })),
    ],
  };
}

const styles = StyleSheet.create({ panel: { padding: spacing.md, gap: spacing.md } });
