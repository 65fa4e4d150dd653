import type { KeyDownEvent, PressableProps } from 'react-native';

/** React Native's touchables for browsers wait 50 ms before they look pressed. */
const AT_ONCE: object = { delayPressIn: 0 };
/** They answer the space bar only as buttons, though it turns switches and chooses options too. */
const WITH_SPACE: PressableProps = { ...AT_ONCE, onKeyDown: pressWithSpace };

export function pressProps(role: string | undefined, selected?: boolean): PressableProps {
  // Browsers call a chosen tab selected, but a chosen button pressed.
  const pressed: object = role === 'button' && selected !== undefined ? { 'aria-pressed': selected } : {};
  const isButton = role === undefined || role === 'button' || role === 'menuitem';
  return { ...(isButton ? AT_ONCE : WITH_SPACE), ...pressed };
}

function pressWithSpace(event: KeyDownEvent) {
  const { currentTarget, target } = event;
  if (event.nativeEvent.key !== ' ' || target !== currentTarget) return;
  if (!(currentTarget instanceof HTMLElement)) return;
  event.preventDefault();
  currentTarget.click();
}
