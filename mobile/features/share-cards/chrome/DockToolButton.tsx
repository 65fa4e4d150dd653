import type { ReactNode } from 'react';
import { StudioToolButton } from './StudioToolButton';

/** What can be done to the chosen sticker or photo. */
export interface DockTool {
  label: string;
  active?: boolean;
  disabled?: boolean;
  marked?: boolean;
  variant?: 'danger';
  accessibilityLabel?: string;
  onPress: () => void;
  renderIcon: (color: string) => ReactNode;
}

export const DockToolButton = ({ variant, ...tool }: DockTool) => (
  <StudioToolButton {...tool} danger={variant === 'danger'} />
);
