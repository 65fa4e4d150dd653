import { useLocalization } from '#/lib/localization/useLocalization';
import { PressableScale } from '../press/PressableScale';
import { MicFace } from './MicFace';
import { micParts } from './micParts';
import { micPress } from './micPress';

/** Begins a conversation with the assistant, and ends it. */
export function MicButton({ size }: { size: number }) {
  const { t } = useLocalization();
  const { isListening = false, wasJustDropped } = micParts.use();
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={isListening ? t('Stop listening') : t('Talk to Ziv')}
      onPress={() => wasJustDropped?.() || micPress.ask(true)}
      style={{ borderRadius: size / 2 }}
    >
      <MicFace size={size} isActive={isListening} />
    </PressableScale>
  );
}
