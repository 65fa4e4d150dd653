import { View, type ViewProps } from 'react-native';
import { useVoicePart } from './useVoiceDemo';

/** Around the lines of a design. Screen readers read them, but don't repeat people's own words while these come in. */
export function LiveWords(view: ViewProps) {
  const isOwn = useVoicePart(({ state }) => state.caption !== null && state.captionKind === 'user');
  return <View {...view} aria-live={isOwn ? 'off' : 'polite'} />;
}
