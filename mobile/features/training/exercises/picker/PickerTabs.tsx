import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import type { ExerciseRecency } from '#/db/exercises/exerciseRecency';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import type { IconName } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRecencyAvailability } from '../list/useRecencyAvailability';
import { PICKER_TABS, type PickerTab, pickerTabLabel } from './pickerView';

interface PickerTabsProps {
  selected: PickerTab;
  recency: ExerciseRecency | null;
  onSelectTab: (tab: PickerTab) => void;
  onSelectRecency: (recency: ExerciseRecency) => void;
}

/** Ways to look at the catalogue. What is new or changed has its own pills, while there is any. */
export const PickerTabs = memo(function PickerTabs({
  selected,
  recency,
  onSelectTab,
  onSelectRecency,
}: PickerTabsProps) {
  const { t } = useLocalization();
  const { divider } = useThemeColors();
  const availability = useRecencyAvailability();

  const renderRecencyPill = (kind: ExerciseRecency, label: Phrase, icon: IconName) =>
    availability?.[kind] && (
      <Chip label={t(label)} icon={icon} active={recency === kind} onPress={() => onSelectRecency(kind)} />
    );

  const [first, ...others] = PICKER_TABS.map((tab) => (
    <Chip
      key={tab}
      label={t(pickerTabLabel(tab))}
      active={selected === tab && !recency}
      onPress={() => onSelectTab(tab)}
    />
  ));
  return (
    <ChipScroll>
      {first}
      {renderRecencyPill('new', phrase('New'), 'sparkles-outline')}
      {renderRecencyPill('updated', phrase('Updated'), 'refresh-outline')}
      {(availability?.new || availability?.updated) && (
        <View style={[styles.divider, { backgroundColor: divider }]} />
      )}
      {others}
    </ChipScroll>
  );
});

const styles = StyleSheet.create({ divider: { width: 1, height: 22 } });
