import type { CelebrationInfo } from '@corvanta/shared/src/training/streaks/CelebrationInfo';
import { GoalPicture } from '../goal-icon/GoalPicture';

interface MilestoneIconProps {
  info: CelebrationInfo;
  size: number;
  color: string;
}

/** The icon of what is celebrated. */
export const MilestoneIcon = ({ info, size, color }: MilestoneIconProps) => (
  <GoalPicture kind={info.iconKind} value={info.iconValue} color={color} size={size} />
);
