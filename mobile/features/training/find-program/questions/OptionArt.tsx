import type { SetupOption } from '@corvanta/shared/src/training/find-program/findProgramOptions.table';
import { MuscleGroupThumbnail } from '#/components/thumbnails/MuscleGroupThumbnail';
import { Icon, type IconName } from '#/components/type/Icon';

interface OptionArtProps {
  option: Pick<SetupOption, 'icon' | 'muscleGroupCode'>;
  size: number;
  isSelected: boolean;
}

/** What an answer looks like: the part of the body, or an icon. */
export const OptionArt = ({ option, size, isSelected }: OptionArtProps) =>
  option.muscleGroupCode ? (
    <MuscleGroupThumbnail
      muscleGroupCode={option.muscleGroupCode}
      size={size}
      backgroundColor="transparent"
    />
  ) : (
    <Icon
      name={(option.icon as IconName | undefined) ?? 'body-outline'}
      size={size * 0.7}
      color={isSelected ? 'primary' : 'textTertiary'}
    />
  );
