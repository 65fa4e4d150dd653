import type { AccessibilityActionEvent, KeyDownEvent, ViewProps } from 'react-native';

interface AdjustableOptions {
  label?: string | undefined;
  /** What is chosen, in words. */
  text: string;
  onStep: (direction: 1 | -1) => void;
}

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];
const KEYS: Readonly<Record<string, 1 | -1>> = { ArrowUp: 1, ArrowRight: 1, ArrowDown: -1, ArrowLeft: -1 };

/** Lets a control that is dragged be turned by a screen reader's gestures and by the arrow keys too. */
export const adjustableProps = ({ label, text, onStep }: AdjustableOptions): ViewProps => ({
  accessible: true,
  accessibilityRole: 'adjustable',
  ...(label && { accessibilityLabel: label }),
  'aria-valuetext': text,
  accessibilityActions: ACTIONS,
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
    onStep(nativeEvent.actionName === 'increment' ? 1 : -1),
  tabIndex: 0,
  onKeyDown: (event: KeyDownEvent) => {
    const direction = KEYS[event.nativeEvent.key];
    if (!direction) return;
    event.preventDefault();
    onStep(direction);
  },
});
