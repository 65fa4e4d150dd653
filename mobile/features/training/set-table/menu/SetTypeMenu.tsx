import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { SetType } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { SPECIAL_SET_NAMES } from '@corvanta/shared/src/training/workout/sets/specialSetNames';
import { SheetMenu } from '#/components/menu/SheetMenu';
import type { IconName } from '#/components/type/Icon';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useSetName, useSetRowFacts } from '../setRowFacts';
import { useRemoveSet } from '../useRemoveSet';

const KINDS: readonly { setType: SetType; title: Phrase; icon: IconName }[] = [
  { setType: 'normal', title: phrase('Working set'), icon: 'barbell-outline' },
  { setType: 'warmup', title: SPECIAL_SET_NAMES.warmup, icon: 'flame-outline' },
  { setType: 'dropset', title: SPECIAL_SET_NAMES.dropset, icon: 'trending-down-outline' },
  { setType: 'myorep', title: SPECIAL_SET_NAMES.myorep, icon: 'repeat-outline' },
  { setType: 'failure', title: SPECIAL_SET_NAMES.failure, icon: 'flash-outline' },
];

interface SetTypeMenuProps {
  entryKey: string;
  /** The set whose badge was tapped. */
  setNumber: number;
  visible: boolean;
  onClose: () => void;
}

export function SetTypeMenu({ entryKey, setNumber, visible, onClose }: SetTypeMenuProps) {
  const { t } = useLocalization();
  const editor = useExerciseEditor();
  const remove = useRemoveSet(entryKey, setNumber);
  const { setType, isDropSub, hasMultipleSets } = useSetRowFacts(entryKey, setNumber);
  const kind = KINDS.find((one) => one.setType === (setType ?? 'normal'));
  return (
    <SheetMenu
      visible={visible}
      onClose={onClose}
      title={useSetName(entryKey, setNumber)}
      items={[
        ...KINDS.map((one) => ({
          key: one.setType,
          title: t(one.title),
          icon: one.icon,
          selected: one === kind,
          onPress: () => editor?.handleUpdateSetType(entryKey, setNumber, one.setType),
        })),
        isDropSub && {
          title: t('Begin a new chain here'),
          icon: 'git-branch-outline',
          onPress: () => editor?.handleSetDropsetStart(entryKey, setNumber, true),
        },
        hasMultipleSets && {
          title: t('Delete set'),
          icon: 'trash',
          destructive: true,
          onPress: remove,
        },
      ]}
    />
  );
}
