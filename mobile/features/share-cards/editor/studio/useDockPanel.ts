import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useState } from 'react';
import { useAnimatedStyle, withTiming } from 'react-native-reanimated';

/** The settings of what is chosen, which stand over the foot of the card. */
export interface DockPanel {
  isOpen: boolean;
  toggle: () => void;
  onHeight: (height: number) => void;
}

interface PanelOptions {
  isOpen: boolean;
  toggle: () => void;
  /** The lower end of what is chosen, and of the room above the dock, from the top of the screen. */
  chosenEnd: number;
  roomEnd: number;
}

const FREE = 14;

/** Moves the card up as far as the panel would cover what it changes. */
export function useDockPanel({ isOpen, toggle, chosenEnd, roomEnd }: PanelOptions) {
  const [height, onHeight] = useState(0);
  const lift = isOpen ? clamp(chosenEnd + FREE + height - roomEnd, 0, height) : 0;
  const style = useAnimatedStyle(
    () => ({ transform: [{ translateY: withTiming(-lift, { duration: 200 }) }] }),
    [lift],
  );
  return { panel: { isOpen, toggle, onHeight }, lift, style };
}
