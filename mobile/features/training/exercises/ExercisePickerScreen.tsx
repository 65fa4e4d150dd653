import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardStickyFooter } from '#/components/docked/KeyboardStickyFooter';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { SearchInput } from '#/components/inputs/SearchInput';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useOpenExercise } from './list/useOpenExercise';
import { PhotoResults } from './photo/PhotoResults';
import { PhotoSearchButton } from './photo/PhotoSearchButton';
import { PickerContent } from './picker/PickerContent';
import { PickerTabs } from './picker/PickerTabs';
import { FIRST_VIEW } from './picker/pickerView';
import { isReplacement, pickerTexts } from './picker/pickerTexts';
import { togglePick } from './picker/picks';
import { PicksBar } from './picker/PicksBar';
import { usePickerView } from './picker/usePickerView';
import { useReturnPicks } from './picker/useReturnPicks';

/**
 * Lets the person find and pick exercises for another screen. The controls are at the bottom, within reach of a
 * thumb.
 */
export function ExercisePickerScreen() {
  const { t } = useLocalization();
  const { background, borderLight } = useThemeColors();
  const navigation = useRootStackNavigation();
  const request = useRootRouteParams<'ExercisePicker'>();
  const returnPicks = useReturnPicks();
  const { view, photo, change, selectTab, selectRecency } = usePickerView();
  const [picks, setPicks] = useState<readonly ExerciseListItem[]>([]);
  const isReplacing = isReplacement(request);
  const texts = pickerTexts(request, picks.length);

  const toggle = useCallback(
    (exercise: ExerciseListItem) => {
      // One exercise takes one place: there is nothing more to pick.
      if (isReplacing) returnPicks(request, [exercise]);
      else setPicks((now) => togglePick(now, exercise));
    },
    [isReplacing, request, returnPicks],
  );
  const look = useOpenExercise();
  const latestView = useLatest(view);
  const create = useCallback(() => {
    const { search } = latestView.current;
    // The new exercise is to be found on the way back, whatever group is open now.
    change({ ...FIRST_VIEW, search });
    navigation.navigate('CreateExercise', { exerciseName: search.trim() });
  }, [change, latestView, navigation]);
  const picking = { picks, request, onToggle: toggle, onLook: look };
  // A key press draws the search box and the list, and nothing else of the screen.
  const header = useMemo(
    () => (
      <ScreenHeader
        title={t(texts.title)}
        right={<ScreenHeaderButton icon="add" accessibilityLabel={t('Create exercise')} onPress={create} />}
      />
    ),
    [create, t, texts.title],
  );

  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      {header}
      <View style={styles.content}>
        {photo.status === 'idle' ? (
          <PickerContent {...picking} view={view} onChange={change} onCreate={create} />
        ) : (
          <PhotoResults {...picking} photo={photo} />
        )}
      </View>
      <KeyboardStickyFooter
        style={[styles.footer, { backgroundColor: background, borderColor: borderLight }]}
      >
        {picks.length > 0 && (
          <PicksBar
            picks={picks}
            doneLabel={t(texts.done)}
            onRemove={toggle}
            onDone={() => returnPicks(request, picks)}
          />
        )}
        <PickerTabs
          selected={view.tab}
          recency={view.recency}
          onSelectTab={selectTab}
          onSelectRecency={selectRecency}
        />
        <View style={styles.search}>
          <View style={styles.content}>
            <SearchInput
              value={view.search}
              onChangeText={(search) => change({ search })}
              placeholder={t('Search exercises')}
              heightClassName="h-[52px]"
              maxLength={100}
            />
          </View>
          <PhotoSearchButton onPhoto={photo.search} />
        </View>
      </KeyboardStickyFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flex: 1 },
  footer: { borderTopWidth: StyleSheet.hairlineWidth },
  search: {
    flexDirection: 'row',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.xs,
    paddingBottom: spacing.md,
  },
});
