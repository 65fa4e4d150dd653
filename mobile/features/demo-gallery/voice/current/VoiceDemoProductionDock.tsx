/*
 * Plays the demo through the real voice dock. A rehearsal conversation is made once, effects copy
 * the stage's state and its count of queued foods into it, and the dock reads it from the context.
 * The dock's place on the stage comes from a component handed in with the rehearsal, so it follows
 * the measured layout.
 */
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type { VoiceSurface } from '@corvanta/shared/src/voice/app-state/LiveSnapshot';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { layerTouches } from '#/components/press/layerTouches';
import { spacing } from '#/components/type/tokens';
import { type Conversation, ConversationContext, createRehearsal } from '#/features/voice/dock/Conversation';
import { CLOSED_DOCK, type DockState } from '#/features/voice/dock/dockState';
import { VoiceDock } from '#/features/voice/dock/VoiceDock';
import { useVoiceDemo } from '../stage/useVoiceDemo';
import { useVoiceDemoLayout } from '../stage/useVoiceDemoLayout';
import type { VoiceDemoState, VoiceScene } from '../stage/VoiceDemoState';

/** The assistant's own bar, with what the stage plays in place of the person's conversation. */
export function VoiceDemoProductionDock() {
  const { state, history, levels, stop, undo } = useVoiceDemo();
  const { scene } = useVoiceDemoLayout();
  // The initializer runs once, so the dock keeps one conversation through every render. It holds
  // the `undo`, `stop` and `levels` of the first render.
  const [rehearsal] = useState(() => {
    const made = createRehearsal({ undo, stop, Place: AboveChrome });
    made.isCall.set(false);
    return { ...made, levels } satisfies Conversation;
  });
  // `void` drops what `set` returns, since an effect may return nothing but a cleanup function.
  useEffect(() => void rehearsal.dock.set(toDock(state, scene)), [rehearsal, scene, state]);
  useEffect(() => {
    rehearsal.waitingFoods.set(history.filter(({ kind }) => kind === 'queued').length);
  }, [history, rehearsal]);
  return (
    <ConversationContext value={rehearsal}>
      <VoiceDock />
    </ConversationContext>
  );
}

/**
 * The `Record` type stops the build when a scene is added without a surface.
 */
const SURFACES: Readonly<Record<VoiceScene, VoiceSurface>> = {
  today: 'today',
  workout: 'workout',
  food: 'add-food',
};

/**
 * Starts from `CLOSED_DOCK`, so whatever the stage doesn't play keeps its resting value. An
 * inactive state gives the closed dock, even if a caption or receipt is still in it.
 */
function toDock(state: VoiceDemoState, scene: VoiceScene): DockState {
  const { active, status, caption, captionKind, hint, receipt, logged } = state;
  if (!active) return CLOSED_DOCK;
  return {
    ...CLOSED_DOCK,
    status,
    surface: SURFACES[scene],
    hint: hint === null ? null : phraseFromData(hint),
    receipt: receipt && { ...receipt, text: phraseFromData(receipt.text) },
    // The bar shows a receipt in place of the words that led to it.
    caption:
      caption !== null || receipt
        ? { text: phraseFromData(caption ?? ''), kind: captionKind, settled: status !== 'hearing' }
        : null,
    tally: { ...CLOSED_DOCK.tally, count: logged },
  };
}

function AboveChrome({ children }: { children: ReactNode }) {
  // `bottom` counts from the stage's lower edge: with a height of 800 and `chromeTop` at 700 it is
  // 100 plus the spacing.
  const { height, chromeTop } = useVoiceDemoLayout();
  return (
    <View style={[styles.place, layerTouches.contentOnly, { bottom: height - chromeTop + spacing.md }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: spacing.lg, right: spacing.lg, alignItems: 'center' },
});
