import { useRef } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { EmojiExplosionProvider } from '#/components/bursts/EmojiExplosionProvider';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { MilestoneCelebrationLayer } from '../../claps/MilestoneCelebrationLayer';
import { closeStories, storyShow } from '../openStories';
import { StoryPlayer } from './StoryPlayer';

const PANEL_LEAVES_MS = 300;

/** Stories over the whole screen. */
export function StoryViewerModal() {
  const show = useExternalStore(storyShow);
  const isStill = useReducedMotion();
  /** Until then a panel answers the Escape key and the back button: the one that closes it must not close the story, too. */
  const panelUntil = useRef(0);
  if (!show) return null;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={isStill ? 'none' : 'fade'}
      onRequestClose={() => {
        if (Date.now() > panelUntil.current) closeStories();
      }}
    >
      <GestureHandlerRootView style={styles.window}>
        <EmojiExplosionProvider>
          <MilestoneCelebrationLayer>
            <StoryPlayer
              show={show}
              onClose={closeStories}
              onPanel={(isOpen) => {
                panelUntil.current = isOpen ? Infinity : Date.now() + PANEL_LEAVES_MS;
              }}
            />
          </MilestoneCelebrationLayer>
        </EmojiExplosionProvider>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
