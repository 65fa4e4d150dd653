/*
 * Shows a local chat thread with a row of script titles, and plays the chosen script as a call in
 * the voice dock. The thread lives in this screen's state: typed messages get a fixed reply, and a
 * finished call appends what messagesAfterCall makes of its result. useLabCall holds the call, and
 * its conversation reaches VoiceDock through the context. Choosing another title changes the
 * preview and the next call, not the one in progress.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { ChipRow } from '#/components/inputs/ChipRow';
import { layerTouches } from '#/components/press/layerTouches';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing, TITLE_ROW_HEIGHT } from '#/components/type/tokens';
import { LocalThread } from '#/features/chat/conversation/LocalThread';
import { ConversationContext } from '#/features/voice/dock/Conversation';
import { VoiceDock } from '#/features/voice/dock/VoiceDock';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { CALL_SCRIPTS } from './callScripts.table';
import { fromPerson, fromZiv, messagesAfterCall } from './labThread';
import { ScriptPreview } from './ScriptPreview';
import { useLabCall } from './useLabCall';

const HELLO =
  'Morning! Tell me what you ate or lifted and I’ll log it. Quicker still: tap the phone up top and say it out loud.';
const ONLY_CALLS = 'In this lab I only pick up calls. Tap the phone up top and say it to me.';
const ANSWERS_AFTER_MS = 900;
/** With the row of scripts. */
const HEADER_HEIGHT = TITLE_ROW_HEIGHT + 44;
/**
 * Titles double as the chips' values, so they must be unique: the lookup below takes the first
 * script that matches.
 */
const TITLES = CALL_SCRIPTS.map(({ title }) => title);

/** Rehearses a call with Ziv: nobody listens, and nothing is logged. */
export function ZivCallLabScreen() {
  const { background, primaryText } = useThemeColors();
  // The initializer is a function, so the greeting is written once; calling fromZiv on each render
  // would use up message ids.
  const [messages, setMessages] = useState(() => [fromZiv(HELLO)]);
  const [title, setTitle] = useState(TITLES[0]);
  const [isReading, setReading] = useState(false);
  const script = CALL_SCRIPTS.find((one) => one.title === title);
  // Appends to the thread as it stands when the call ends, so messages typed during the call are
  // kept.
  const call = useLabCall(
    (result) => setMessages((written) => [...written, ...messagesAfterCall(result)]),
    BelowHeader,
  );
  // Stays true through the goodbye, so the call button comes back when the recap lands, not when
  // the dock closes.
  const isOn = useExternalStore(call.isOn);

  const answer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops a reply that is still waiting when the screen goes.
  useEffect(() => () => clearTimeout(answer.current), []);
  const send = (text: string) => {
    if (!text) return;
    setMessages((written) => [...written, fromPerson(text)]);
    // Quick messages share one reply: two sent 500 ms apart get a single answer, 900 ms after the
    // second.
    clearTimeout(answer.current);
    answer.current = setTimeout(
      () => setMessages((written) => [...written, fromZiv(ONLY_CALLS)]),
      ANSWERS_AFTER_MS,
    );
  };
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader
        title="Ziv"
        right={
          <>
            <ScreenHeaderButton
              icon="document-text-outline"
              accessibilityLabel="Read the script"
              onPress={() => setReading(true)}
            />
            <ScreenHeaderButton
              icon="call"
              accessibilityLabel="Call Ziv"
              disabled={isOn}
              onPress={() => script && call.start(script)}
            />
          </>
        }
      />
      <ChipRow
        chips={TITLES}
        accent={primaryText}
        selected={title}
        onSelect={setTitle}
        style={styles.chips}
      />
      <LocalThread messages={messages} onSend={send} />
      <ConversationContext value={call.conversation}>
        <VoiceDock />
      </ConversationContext>
      <BottomSheet visible={isReading} onClose={() => setReading(false)} title={title}>
        <View style={styles.script}>{script && <ScriptPreview script={script} />}</View>
      </BottomSheet>
    </View>
  );
}

/** Over what was written long ago: the newest messages and the composer stay in sight. */
function BelowHeader({ children }: { children: ReactNode }) {
  // The layer is placed against the whole screen, so the inset has to be added: with a top inset
  // of 50 it starts at 50 + HEADER_HEIGHT.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.place, layerTouches.contentOnly, { top: top + HEADER_HEIGHT }]}>{children}</View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  place: { position: 'absolute', left: spacing.lg, right: spacing.lg, alignItems: 'center' },
  chips: { paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
  script: { paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
});
