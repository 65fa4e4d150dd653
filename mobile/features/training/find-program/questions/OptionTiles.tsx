import type { SetupOption } from '@corvanta/shared/src/training/find-program/findProgramOptions.table';
import { View } from 'react-native';
import { ChoiceTile } from '#/components/inputs/ChoiceTile';
import { TileGrid } from '#/components/lists/TileGrid';
import { useLocalization } from '#/lib/localization/useLocalization';
import { OptionArt } from './OptionArt';

interface OptionTilesProps {
  label: string;
  options: readonly SetupOption[];
  selected: readonly string[];
  onPress: (value: string) => void;
}

const ART_SIZE = 52;

/** Any number of answers, by their pictures. */
export function OptionTiles({ label, options, selected, onPress }: OptionTilesProps) {
  const { t } = useLocalization();
  return (
    <View role="group" accessibilityLabel={label}>
      <TileGrid leastWidth={100}>
        {options.map((option) => {
          const isSelected = selected.includes(option.value);
          return (
            <ChoiceTile
              key={option.value}
              role="checkbox"
              picture={<OptionArt option={option} size={ART_SIZE} isSelected={isSelected} />}
              label={t(option.label)}
              selected={isSelected}
              onPress={() => onPress(option.value)}
            />
          );
        })}
      </TileGrid>
    </View>
  );
}
