import { OPTIM_SPLITS } from '@corvanta/shared/src/training/optim/defaultInputs';
import type { OptimSplit } from '@corvanta/shared/src/training/optim/types';
import {
  toViradFocusDiagramMuscles,
  VIRAD_SPLIT_MUSCLES,
} from '@corvanta/shared/src/training/optim/viradMuscles';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { MuscleDiagram } from '#/components/body-map/MuscleDiagram';
import { TileGrid } from '#/components/lists/TileGrid';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface SplitChoiceProps {
  split: OptimSplit;
  onChange: (split: OptimSplit) => void;
}

/** What to train, with the muscles that it means. */
export function SplitChoice({ split, onChange }: SplitChoiceProps) {
  const { t } = useLocalization();
  const muscles = useMemo(() => toViradFocusDiagramMuscles(VIRAD_SPLIT_MUSCLES[split]), [split]);
  return (
    <View style={styles.block}>
      <Text variant="label" color="textSecondary">
        {t('What to train')}
      </Text>
      <View style={styles.body}>
        <MuscleDiagram muscles={muscles} height={BODY_HEIGHT} />
      </View>
      <View accessibilityRole="radiogroup" accessibilityLabel={t('What to train')}>
        <TileGrid leastWidth={100}>
          {OPTIM_SPLITS.map(({ value, label }) => (
            <SplitChip
              key={value}
              label={t(label)}
              hasSparkles={value === 'fresh'}
              isChosen={value === split}
              onPress={() => onChange(value)}
            />
          ))}
        </TileGrid>
      </View>
    </View>
  );
}

interface SplitChipProps {
  label: string;
  hasSparkles: boolean;
  isChosen: boolean;
  onPress: () => void;
}

function SplitChip({ label, hasSparkles, isChosen, onPress }: SplitChipProps) {
  const { colors, themeShape } = useMobileTheme();
  const ink = isChosen ? colors.onPrimaryButton : colors.textSecondary;
  return (
    <PressableOpacity
      accessibilityRole="radio"
      accessibilityLabel={label}
      accessibilityState={{ checked: isChosen }}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.chip,
        {
          borderRadius: themeShape.radii.md,
          borderColor: isChosen ? colors.primaryButton : colors.border,
          backgroundColor: isChosen ? colors.primaryButton : colors.card,
        },
      ]}
    >
      {hasSparkles && <Icon name="sparkles" size={15} color={ink} />}
      <Text variant="label" align="center" color={ink} style={styles.label}>
        {label}
      </Text>
    </PressableOpacity>
  );
}

const BODY_HEIGHT = 168;

const styles = StyleSheet.create({
  block: { gap: spacing.md },
  label: { flexShrink: 1 },
  body: { alignItems: 'center' },
  chip: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
  },
});
