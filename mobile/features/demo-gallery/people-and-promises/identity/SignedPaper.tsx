import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HandwrittenText } from '#/components/journal/HandwrittenText';
import { JOURNAL } from '#/components/journal/journal';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { DrawnRule } from './DrawnRule';
import { InkButton } from './InkButton';
import { formatSignedOn } from './pact';
import { PactPaper } from './PactPaper';
import type { Signature } from './SignatureInk';
import { SignaturePad } from './SignaturePad';

const PAD_HEIGHT = 130;

interface SignedPaperProps {
  today: Date;
  signature: Signature;
  onSign: (signature: Signature) => void;
  onHold: (isHeld: boolean) => void;
  onChangeTerms: () => void;
  /** What is promised. */
  children: ReactNode;
}

export function SignedPaper({ today, signature, onSign, onHold, onChangeTerms, children }: SignedPaperProps) {
  const reducedMotion = useReducedMotion();
  const [width, setWidth] = useState(0);
  const isEmpty = signature.strokes.length === 0;
  return (
    <PactPaper onWidth={setWidth}>
      {children}
      {width > 0 && (
        <SignaturePad
          width={width}
          height={PAD_HEIGHT}
          signature={signature}
          onSign={onSign}
          onHold={onHold}
        />
      )}
      <DrawnRule width={width} color={JOURNAL.ink} animate={!reducedMotion} delay={200} />
      <View style={styles.row}>
        <HandwrittenText size={18} color={JOURNAL.inkSoft} style={styles.grow}>
          {isEmpty ? 'Your name' : `Signed on ${formatSignedOn(today)}`}
        </HandwrittenText>
        <InkButton
          icon="arrow-undo"
          label="One back"
          disabled={isEmpty}
          onPress={() => onSign({ ...signature, strokes: signature.strokes.slice(0, -1) })}
        />
        <InkButton icon="create-outline" label="Other words" disabled={false} onPress={onChangeTerms} />
      </View>
    </PactPaper>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, marginTop: spacing.sm },
  grow: { flex: 1 },
});
