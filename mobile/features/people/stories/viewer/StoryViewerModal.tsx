import { useRef, useState } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { EmojiExplosionProvider } from '#/components/bursts/EmojiExplosionProvider';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { MilestoneCelebrationLayer } from '#/features/reactions/claps/MilestoneCelebrationLayer';
import { closeStories, storyShow } from '../openStories';
import { StoryPlayer } from './StoryPlayer';

const PANEL_LEAVES_MS = 300;

/** Stories over the whole screen. */
export function StoryViewerModal() {
  const show = useExternalStore(storyShow);
  const isStill = useReducedMotion();
  /** Until then a panel answers the Escape key and the back button: the one that closes it must not close the story, too. */
  const panelUntil = useRef(0);
  const [hasPanel, setHasPanel] = useState(false);
  if (!show) return null;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={isStill ? 'none' : 'fade'}
      // In a browser a window below another one is still there for screen readers, but no longer a dialog.
      aria-hidden={hasPanel}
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
                setHasPanel(isOpen);
              }}
            />
          </MilestoneCelebrationLayer>
        </EmojiExplosionProvider>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
