/*
 * Holds two probes that measure by being mounted: each notes the time in its first render, draws
 * many copies of one kind of component, and passes the elapsed milliseconds to onDone. They differ
 * in where they stop. MarkdownProbe waits for the layout event of its container, MountProbe for
 * its layout effect, which runs earlier. For another sample, a probe has to be mounted anew.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { PressableScale } from '#/components/press/PressableScale';
import { Markdown } from '#/components/text-renderers/Markdown';
import { RichText } from '#/components/text-renderers/RichText';
import { Text } from '#/components/type/Text';
import { SAMPLE_DOCUMENT } from './sampleDocument.table';

export const COPIES = 30;
export const TOUCHABLES = 300;

/**
 * One list serves both as values to loop over and, through TextKind, as the type of what a probe
 * accepts.
 */
export const TEXT_KINDS = ['RichText', 'Markdown'] as const;
export type TextKind = (typeof TEXT_KINDS)[number];

export const TOUCH_KINDS = ['TouchableOpacity', 'PressableOpacity', 'PressableScale'] as const;
export type TouchKind = (typeof TOUCH_KINDS)[number];

interface ProbeProps<Kind> {
  kind: Kind;
  onDone: (elapsedMs: number) => void;
}

const copies = Array.from({ length: COPIES }, (_none, index) => index);

/** From the first render of some documents until they are laid out, out of sight. */
export function MarkdownProbe({ kind, onDone }: ProbeProps<TextKind>) {
  // The initializer runs in the first render only, so later renders don't move the start.
  const [startedAt] = useState(() => performance.now());
  // onLayout fires again whenever the container's layout changes. Only the first event counts.
  const isDone = useRef(false);
  const report = () => {
    if (isDone.current) return;
    isDone.current = true;
    onDone(performance.now() - startedAt);
  };
  return (
    <View aria-hidden onLayout={report} style={styles.documents}>
      {copies.map((copy) =>
        kind === 'Markdown' ? (
          <Markdown key={copy}>{SAMPLE_DOCUMENT}</Markdown>
        ) : (
          <RichText key={copy} emphasisStyle="markdown">
            {SAMPLE_DOCUMENT}
          </RichText>
        ),
      )}
    </View>
  );
}

const nothing = () => {};
const touchables = Array.from({ length: TOUCHABLES }, (_none, index) => index);
/**
 * The keys must match TOUCH_KINDS, since MountProbe looks its component up by kind.
 */
const TOUCHABLE_OF = { TouchableOpacity, PressableOpacity, PressableScale };

/** From the first render of many buttons until they are mounted, before anything is drawn. */
export function MountProbe({ kind, onDone }: ProbeProps<TouchKind>) {
  const [startedAt] = useState(() => performance.now());
  // Keeps the onDone of the first render, so the effect below need not depend on it and a new
  // callback does not report twice.
  const report = useRef(onDone);
  useLayoutEffect(() => report.current(performance.now() - startedAt), [startedAt]);
  const Touchable = TOUCHABLE_OF[kind];
  return (
    <View aria-hidden style={styles.buttons}>
      {touchables.map((index) => (
        <Touchable key={index} onPress={nothing} style={styles.button}>
          <Text>{index}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  documents: { position: 'absolute', left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
  buttons: { height: 0, overflow: 'hidden' },
  button: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 8 },
});
