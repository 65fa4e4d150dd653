import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ExerciseRecency } from '#/db/exercises/exerciseRecency';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import type { IconName } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FilterPill } from '../list/FilterPill';
import { PillRow } from '../list/PillRow';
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
      <FilterPill
        label={t(label)}
        icon={icon}
        selected={recency === kind}
        onPress={() => onSelectRecency(kind)}
      />
    );

  const [first, ...others] = PICKER_TABS.map((tab) => (
    <FilterPill
      key={tab}
      label={t(pickerTabLabel(tab))}
      selected={selected === tab && !recency}
      onPress={() => onSelectTab(tab)}
    />
  ));
  return (
    <PillRow>
      {first}
      {renderRecencyPill('new', phrase('New'), 'sparkles-outline')}
      {renderRecencyPill('updated', phrase('Updated'), 'refresh-outline')}
      {(availability?.new || availability?.updated) && (
        <View style={[styles.divider, { backgroundColor: divider }]} />
      )}
      {others}
    </PillRow>
  );
});

const styles = StyleSheet.create({ divider: { width: 1, height: 22 } });
