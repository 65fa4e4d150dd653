import { HIGH_FIVE_DEFAULTS } from '@corvanta/shared/src/utils/bursts/explosion';
import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useExplosion } from '#/components/bursts/EmojiExplosionProvider';
import { useOptionalCorvantaKeyboard } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { useLatest } from '#/hooks/useLatest';
import { partnerStore } from '../partnerSessionState';
import { getEmote } from './emotes';

/** Bursts what partners throw over the screen. */
export function PartnerReactionLayer() {
  const { explode } = useExplosion();
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const keyboard = useLatest(useOptionalCorvantaKeyboard());
  useEffect(
    () =>
      partnerStore.subscribeReaction((emoteId) => {
        const emote = getEmote(emoteId);
        if (!emote) return;
        const { isVisible = false, keyboardHeight = 0 } = keyboard.current ?? {};
        const ground = isVisible && keyboardHeight > 0 ? keyboardHeight + 24 : bottom + 36;
        explode({
          ...HIGH_FIVE_DEFAULTS,
          origin: [width / 2, height - ground],
          emojis: emote.emojis,
          maxCount: 18,
          burstCount: 18,
          emojiSize: 40,
          speed: [22, 38],
          spread: 0.7 * Math.PI,
          gravity: 0.07,
          lifetime: 5200,
          maxScale: 1.5,
          hapticStyle: 'medium',
        });
      }),
    [bottom, explode, height, keyboard, width],
  );
  return null;
}
