import type { KeyDownEvent, PressableProps } from 'react-native';

/** React Native's touchables for browsers wait 50 ms before they look pressed. */
const AT_ONCE: object = { delayPressIn: 0 };
/** They answer the space bar only as buttons, though it turns switches and chooses options too. */
const WITH_SPACE: PressableProps = { ...AT_ONCE, onKeyDown: pressWithSpace };

export const pressProps = (role: string | undefined): PressableProps =>
  role === undefined || role === 'button' || role === 'menuitem' ? AT_ONCE : WITH_SPACE;

function pressWithSpace(event: KeyDownEvent) {
  const { currentTarget, target } = event;
  if (event.nativeEvent.key !== ' ' || target !== currentTarget) return;
  if (!(currentTarget instanceof HTMLElement)) return;
  event.preventDefault();
  currentTarget.click();
}
