import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { StyleSheet, View } from 'react-native';
import { EquipmentThumbnail } from '#/components/thumbnails/EquipmentThumbnail';
import { ExerciseListsTab } from '../lists/ExerciseListsTab';
import { GroupBar } from './GroupBar';
import { MuscleGroupBrowser } from './MuscleGroupBrowser';
import { PickerList, type PickerListProps } from './PickerList';
import { EQUIPMENT_SHELVES, isBrowsing, TAG_SHELVES } from './pickerView';
import { hasCode } from './picks';
import { ShelfList } from './ShelfList';

/** The exercises that the picker looks at, or the groups to choose from first. */
export function PickerContent({ view, onChange, ...list }: PickerListProps) {
  if (!isBrowsing(view)) {
    return (
      <View style={styles.fill}>
        {view.group && <GroupBar group={view.group} partCode={view.partCode} onChange={onChange} />}
        <PickerList view={view} onChange={onChange} {...list} />
      </View>
    );
  }
  switch (view.tab) {
    case 'muscle':
      return (
        <MuscleGroupBrowser
          onNavigateToParent={(code, label) =>
            onChange({ group: { code, label: phraseFromData(label, 'muscle') } })
          }
          onSelectMuscleGroup={() => onChange({ partCode: null })}
        />
      );
    case 'equipment':
      return (
        <ShelfList
          shelves={EQUIPMENT_SHELVES}
          leading={({ code }) => <EquipmentThumbnail equipmentGroupCode={code} size={40} />}
          onOpen={(group) => onChange({ group })}
        />
      );
    case 'tags':
      return <ShelfList shelves={TAG_SHELVES} onOpen={(group) => onChange({ group })} />;
    case 'lists':
      return (
        <ExerciseListsTab
          isSelected={(exerciseCode) => hasCode(list.picks, exerciseCode)}
          isInWorkout={(exerciseCode) =>
            (list.request.currentExerciseCodes ?? []).some((code) => normalizeCode(code) === exerciseCode)
          }
          onSelectExercise={list.onToggle}
        />
      );
    case 'all':
      return null;
  }
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
