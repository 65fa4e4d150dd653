import { copyWeek, numberWeeks } from '@corvanta/shared/src/training/programs/editing/changeWeeks';
import type { ProgramWeek } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { useState } from 'react';
import { NamePromptSheet } from '#/components/inputs/NamePromptSheet';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { toast } from '#/components/toast/toast';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { changeWeeks, type OpenProgramStore } from '../openPrograms';

interface WeekMenuProps {
  store: OpenProgramStore;
  week: ProgramWeek;
  canRemove: boolean;
  visible: boolean;
  onClose: () => void;
}

/** What can be done with a whole week. */
export function WeekMenu({ store, week, canRemove, visible, onClose }: WeekMenuProps) {
  const { t } = useLocalization();
  const [isNaming, setIsNaming] = useState(false);
  const { weekNumber = 1 } = week;
  const index = (weekNumber ?? 1) - 1;
  const insert = (at: number, added: ProgramWeek) =>
    changeWeeks(store, (weeks) => numberWeeks(weeks.toSpliced(at, 0, added)));
  const remove = () => {
    changeWeeks(store, (weeks) => numberWeeks(weeks.toSpliced(index, 1)));
    toast.info(t('Week {week} removed', { week: weekNumber ?? 1 }), undefined, {
      label: t('Undo'),
      onPress: () => insert(index, week),
    });
  };
  const rename = (weekTitle: string) =>
    changeWeeks(store, (weeks) => weeks.map((one) => (one === week ? { ...one, weekTitle } : one)));
  return (
    <>
      <SheetMenu
        visible={visible}
        onClose={onClose}
        title={t('Week {week}', { week: weekNumber ?? 1 })}
        items={[
          { title: t('Name this week'), icon: 'create-outline', onPress: () => setIsNaming(true) },
          {
            title: t('Repeat this week'),
            icon: 'copy-outline',
            onPress: () => insert(index + 1, copyWeek(week, createUuidV4)),
          },
          canRemove && {
            title: t('Remove this week'),
            icon: 'trash-outline',
            destructive: true,
            onPress: remove,
          },
        ]}
      />
      <NamePromptSheet
        visible={isNaming}
        title={t('Name this week')}
        placeholder={t('Such as "Deload"')}
        initialValue={week.weekTitle ?? ''}
        onClose={() => setIsNaming(false)}
        onSubmit={rename}
      />
    </>
  );
}
