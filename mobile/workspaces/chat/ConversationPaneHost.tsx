import { useIsFocused } from '@react-navigation/native';
import { type ComponentProps, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  FadeIn,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { EmptyState } from '#/components/kit/EmptyState';
import { layerTouches } from '#/components/press/layerTouches';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { ConversationView } from '#/features/chat/conversation/ConversationView';
import { closeConversationPane } from '#/features/chat/store/conversationPane';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useTakesLostFocus } from '#/hooks/useTakesLostFocus';
import { useLocalization } from '#/lib/localization/useLocalization';
import { onBackButton } from '#/platform/back-button/backButton';
import { useInboxThread } from './useInboxThread';

const OPEN_MS = 260;
const CLOSE_MS = 220;
const FADE_MS = 200;

interface ConversationPaneHostProps {
  beside: boolean;
  variant: 'sheet' | 'workspace';
}

/** The picked conversation: beside the list on wide windows, and sliding in over it on others. */
export function ConversationPaneHost({ beside, variant }: ConversationPaneHostProps) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const { params } = useInboxThread(beside);
  const conversationId = params?.conversationId ?? null;
  const isOpen = conversationId !== null;
  const { shown, under, dropUnder, clear } = useLayers(conversationId);
  const [width, setWidth] = useState(0);
  useBackToList(isOpen && !beside);
  const progress = useSharedValue(beside || isOpen ? 1 : 0);

  useEffect(() => {
    if (beside || reducedMotion) {
      cancelAnimation(progress);
      progress.set(beside || isOpen ? 1 : 0);
      if (!isOpen) clear();
      return;
    }
    progress.set(
      withTiming(
        isOpen ? 1 : 0,
        { duration: isOpen ? OPEN_MS : CLOSE_MS, easing: Easing.out(Easing.cubic) },
        (finished) => {
          if (finished && !isOpen) scheduleOnRN(clear);
        },
      ),
    );
  }, [beside, clear, isOpen, progress, reducedMotion]);
  const slide = useAnimatedStyle(
    () => ({ transform: [{ translateX: (1 - progress.value) * width }] }),
    [width],
  );

  const Layer = beside ? Animated.View : LayerOver;
  const layers = [under, shown].filter((id) => id !== null);
  if (layers.length === 0 && !beside) return null;
  return (
    <View
      style={[StyleSheet.absoluteFill, styles.clip, isOpen || beside ? null : layerTouches.none]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: background }, slide]}>
        {layers.length === 0 && (
          <View style={styles.empty}>
            <EmptyState icon="chatbubbles-outline" title={t('Conversations open here')} />
          </View>
        )}
        {layers.map((id) => (
          <Layer
            key={id}
            style={StyleSheet.absoluteFill}
            {...(id === shown &&
              under !== null &&
              !reducedMotion && {
                entering: FadeIn.duration(FADE_MS).withCallback((finished) => {
                  'worklet';
                  if (finished) scheduleOnRN(dropUnder);
                }),
              })}
          >
            <ConversationView
              variant={variant}
              conversationId={id}
              onClose={beside ? undefined : closeConversationPane}
            />
          </Layer>
        ))}
      </Animated.View>
    </View>
  );
}

/** The back button leads from a conversation to the list below it. */
function useBackToList(isOver: boolean) {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isOver || !isFocused) return undefined;
    return onBackButton(() => {
      closeConversationPane();
      return true;
    });
  }, [isFocused, isOver]);
}

/** Over the list that was used last, it takes the keyboard's focus from there. */
const LayerOver = (props: ComponentProps<typeof Animated.View>) => (
  <Animated.View {...props} ref={useTakesLostFocus()} />
);

/** The conversation on top, and the one that it replaces until it has arrived. */
function useLayers(conversationId: string | null) {
  const [layers, setLayers] = useState<{ shown: string | null; under: string | null }>({
    shown: conversationId,
    under: null,
  });
  if (conversationId !== null && conversationId !== layers.shown) {
    setLayers({ shown: conversationId, under: layers.shown });
  }
  const [actions] = useState(() => ({
    dropUnder: () => setLayers(({ shown }) => ({ shown, under: null })),
    clear: () => setLayers({ shown: null, under: null }),
  }));
  return { ...layers, ...actions };
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  empty: { flex: 1, justifyContent: 'center' },
});
