import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ProgramMenuProps {
  progress: ProgramProgress | undefined;
  color?: string;
  /** Absent for programs that others can't open. */
  onShare: (() => unknown) | undefined;
  /** Absent for programs of others. */
  onEdit: (() => unknown) | undefined;
  /** Absent for programs of others, too. */
  onDelete: (() => unknown) | undefined;
  onSkipDay: () => unknown;
  onLeave: () => unknown;
}

export function ProgramMenu({
  progress,
  color = 'text',
  onShare,
  onEdit,
  onDelete,
  onSkipDay,
  onLeave,
}: ProgramMenuProps) {
  const { t } = useLocalization();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <IconHitboxButton
        accessibilityLabel={t('Program options')}
        onPress={() => setIsOpen(true)}
        style={styles.button}
      >
        <Icon name="ellipsis-horizontal" color={color} />
      </IconHitboxButton>
      <SheetMenu
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        items={[
          onEdit && { title: t('Edit program'), icon: 'create-outline', onPress: onEdit },
          onShare && { title: t('Share'), icon: 'share-outline', onPress: onShare },
          progress && {
            title: t('Skip the next day'),
            icon: 'play-skip-forward-outline',
            onPress: onSkipDay,
          },
          progress && {
            title: t('Leave program'),
            icon: 'exit-outline',
            destructive: true,
            onPress: onLeave,
            confirm: {
              title: t('Leave this program?'),
              message: t('Your workouts stay. Starting it again begins on day 1.'),
              confirmLabel: t('Leave'),
            },
          },
          onDelete && {
            title: t('Delete program'),
            icon: 'trash-outline',
            destructive: true,
            onPress: onDelete,
            confirm: {
              title: t('Delete this program?'),
              message: t('Workouts that you did stay. Whoever follows a copy keeps theirs.'),
              confirmLabel: t('Delete'),
            },
          },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({ button: { width: 44, height: 44 } });
