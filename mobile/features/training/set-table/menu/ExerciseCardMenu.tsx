/*
 * Builds the options menu of an exercise from the state of its entry. Each item is either included
 * or left out by a condition, and a tap goes to the editor, to the summary, or back to the parent
 * when another sheet has to open. Progression items depend on the purpose of the workout and on
 * whether progression applies at all. The component writes nothing itself.
 */
import { canExerciseHaveIntervalTargets } from '@corvanta/shared/src/training/intervals/intervalGroups';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { progressionAdditionalData } from '@corvanta/shared/src/training/progression/progressionEntry';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getExerciseListAdditionalData } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { type MenuItem, SheetMenu } from '#/components/menu/SheetMenu';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { useEntry } from '#/features/training/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { hasExerciseSummary, useExerciseSummary } from './useExerciseSummary';

export interface CardMenuOptions {
  /**
   * The first exercise gets no Move Up and the last no Move Down, so a lone exercise that is both
   * gets neither.
   */
  isFirst: boolean;
  isLast: boolean;
  /** Whether progression skips the exercise. Undefined if progression doesn't apply. */
  isExcludedFromProgression?: boolean | undefined;
}

interface ExerciseCardMenuProps extends CardMenuOptions {
  entryKey: string;
  visible: boolean;
  onClose: () => void;
  onChooseFromList: () => void;
  onOpenIntervalTargets: () => void;
}

export function ExerciseCardMenu({
  entryKey,
  visible,
  onClose,
  onChooseFromList,
  onOpenIntervalTargets,
  ...options
}: ExerciseCardMenuProps) {
  const { t } = useLocalization();
  const entry = useEntry(entryKey);
  const editor = useExerciseEditor();
  const { alertProps, showAlert } = useAlertDialog();
  // Receives showAlert so that it can report through the dialog drawn beside the menu. As a
  // sibling, the dialog doesn't depend on the menu being visible.
  const openSummary = useExerciseSummary(showAlert);
  const { purpose, hasTrainingMaxes } = useEntriesHolder();
  // Covers an entry that is gone, such as after its removal, and a card without an editor. The
  // handlers below can then use both without checks.
  if (!entry || !editor) return null;

  const { isFirst, isLast, isExcludedFromProgression } = options;
  const rule = progressionAdditionalData(entry).prescription?.rule;
  // Makes the two rules exclusive and lets each be switched off. If the rule is 'linear', a tap on
  // linear progression sends null and clears it, while a tap on the percentages sends
  // 'percentTrainingMax' in its place.
  const toggleRule = (chosen: 'linear' | 'percentTrainingMax') => ({
    selected: rule === chosen,
    onPress: () => editor.handleSetRule(entryKey, rule === chosen ? null : chosen),
  });
  // Conditions leave false or undefined in the list, which the type allows, so the order here is
  // the order of the menu. The replace item is there in both cases: it offers the entry's own list
  // if that has at least one option, and a swap if the list is missing or empty.
  const items: readonly (MenuItem | false | undefined)[] = [
    hasExerciseSummary(entry) && {
      title: t('Exercise Summary'),
      icon: 'information-circle-outline',
      onPress: () => openSummary(entry),
    },
    replaceItem(t, entry, onChooseFromList, () => editor.handleReplaceExercise(entryKey)),
    entry.exerciseGroupId != null && {
      title: t('Ungroup'),
      icon: 'layers-outline',
      onPress: () => editor.handleUngroupExercise(entryKey),
    },
    canExerciseHaveIntervalTargets(entry) && {
      title: t('Interval Targets'),
      icon: 'heart-outline',
      onPress: onOpenIntervalTargets,
    },
    !isFirst && {
      title: t('Move Up'),
      icon: 'arrow-up',
      onPress: () => editor.handleMoveExercise(entryKey, 'up'),
    },
    !isLast && {
      title: t('Move Down'),
      icon: 'arrow-down',
      onPress: () => editor.handleMoveExercise(entryKey, 'down'),
    },
    purpose === 'plan' &&
      isExcludedFromProgression !== undefined && {
        title: t('Linear progression'),
        icon: 'trending-up-outline',
        ...toggleRule('linear'),
      },
    hasTrainingMaxes &&
      isExcludedFromProgression !== undefined && {
        title: t('Percentages of the training max'),
        icon: 'speedometer-outline',
        ...toggleRule('percentTrainingMax'),
      },
    isExcludedFromProgression !== undefined && {
      title: t(isExcludedFromProgression ? 'Count for progression' : "Don't count for progression"),
      icon: isExcludedFromProgression ? 'play-outline' : 'pause-outline',
      // Sends the new state, not the current one: an excluded exercise sends false and counts
      // again. The handler is optional, and an editor without it ignores the tap.
      onPress: () => editor.handleSetExcludeFromProgression?.(entryKey, !isExcludedFromProgression),
    },
    {
      title: t('Remove Exercise'),
      icon: 'trash',
      destructive: true,
      onPress: () => editor.handleRemoveExercise(entryKey),
    },
  ];
  return (
    <>
      <SheetMenu visible={visible} onClose={onClose} items={items} />
      <AlertDialog {...alertProps} />
    </>
  );
}

/** A choice list offers its own exercises again. Other exercises are replaced from the catalogue. */
const replaceItem = (
  t: Translate,
  entry: WorkoutDataEntry,
  onChooseFromList: () => void,
  onSwap: () => void,
): MenuItem =>
  getExerciseListAdditionalData(entry)?.exerciseListOptions.length
    ? { title: t('Choose from List'), icon: 'list', onPress: onChooseFromList }
    : { title: t('Swap Exercise'), icon: 'swap-horizontal', onPress: onSwap };
