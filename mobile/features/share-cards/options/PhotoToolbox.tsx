import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { VaviPhotoStyle } from '@corvanta/shared/src/share-cards/VaviDocument';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { IconName } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DockTabs } from './DockTabs';
import { ValueSlider } from './ValueSlider';

interface EffectTab {
  id: 'blur' | 'motion';
  label: Phrase;
  icon: IconName;
  sliders: readonly { key: keyof VaviPhotoStyle; icon: IconName; label: Phrase }[];
}

const TABS: readonly [EffectTab, ...EffectTab[]] = [
  {
    id: 'blur',
    label: phrase('Blur'),
    icon: 'water-outline',
    sliders: [{ key: 'blur', icon: 'water-outline', label: phrase('Blur amount') }],
  },
  {
    id: 'motion',
    label: phrase('Motion'),
    icon: 'speedometer-outline',
    sliders: [
      { key: 'motionBlurX', icon: 'swap-horizontal-outline', label: phrase('Horizontal motion blur') },
      { key: 'motionBlurY', icon: 'swap-vertical-outline', label: phrase('Vertical motion blur') },
    ],
  },
];

interface PhotoToolboxProps {
  value: VaviPhotoStyle;
  /** One effect at a time, so that each slider is a step of its own to undo. */
  onChange: (key: keyof VaviPhotoStyle, value: number) => void;
}

/** How a photo looks: sharp, soft, or as if it rushed by. */
export function PhotoToolbox({ value, onChange }: PhotoToolboxProps) {
  const { t } = useLocalization();
  const [open, setOpen] = useState<EffectTab['id']>('blur');
  const { sliders } = TABS.find(({ id }) => id === open) ?? TABS[0];
  return (
    <View style={styles.panel}>
      <DockTabs
        tabs={TABS.map(({ id, label, icon }) => ({ id, label: t(label), icon }))}
        value={open}
        onChange={setOpen}
      />
      {sliders.map(({ key, icon, label }) => (
        <ValueSlider
          key={key}
          icon={icon}
          label={t(label)}
          value={value[key]}
          onChange={(next) => onChange(key, next)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ panel: { padding: spacing.md, gap: spacing.xs } });
