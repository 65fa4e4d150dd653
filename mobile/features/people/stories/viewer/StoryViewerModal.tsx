import { Modal, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { EmojiExplosionProvider } from '#/components/bursts/EmojiExplosionProvider';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { MilestoneCelebrationLayer } from '../../claps/MilestoneCelebrationLayer';
import { closeStories, storyShow } from '../openStories';
import { StoryPlayer } from './StoryPlayer';

/** Stories over the whole screen. */
export function StoryViewerModal() {
  const show = useExternalStore(storyShow);
  const isStill = useReducedMotion();
  if (!show) return null;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={isStill ? 'none' : 'fade'}
      onRequestClose={closeStories}
    >
      <GestureHandlerRootView style={styles.window}>
        <EmojiExplosionProvider>
          <MilestoneCelebrationLayer>
            <StoryPlayer show={show} onClose={closeStories} />
          </MilestoneCelebrationLayer>
        </EmojiExplosionProvider>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
