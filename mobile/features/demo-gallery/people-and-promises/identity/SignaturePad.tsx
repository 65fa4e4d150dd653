import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { JOURNAL } from '#/components/journal/journal';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { type Signature, SignatureInk } from './SignatureInk';
import { buildSignaturePath, type Point } from './signaturePath';

interface SignaturePadProps {
  width: number;
  height: number;
  signature: Signature;
  onSign: (signature: Signature) => void;
  /** A finger has come down, or left: meanwhile the page must not scroll. */
  onHold: (isHeld: boolean) => void;
}

/** Paper to sign on, with a finger, a pen or a mouse. */
export function SignaturePad({ width, height, signature, onSign, onHold }: SignaturePadProps) {
  const points = useRef<Point[]>([]);
  const [live, setLive] = useState('');
  const { strokes } = signature;
  // Whoever has turned the phone since the first stroke goes on in the same signature, drawn smaller.
  const { padWidth, padHeight } = strokes.length > 0 ? signature : { padWidth: width, padHeight: height };
  const scale = Math.min(width / padWidth, height / padHeight);
  const top = (height - padHeight * scale) / 2;
  const add = (x: number, y: number) => {
    points.current.push({ x: x / scale, y: (y - top) / scale });
    setLive(buildSignaturePath(points.current));
  };
  const begin = (x: number, y: number) => {
    points.current = [];
    onHold(true);
    add(x, y);
  };
  const end = () => {
    const path = buildSignaturePath(points.current);
    points.current = [];
    setLive('');
    onHold(false);
    if (path) onSign({ strokes: [...strokes, path], padWidth, padHeight });
  };
  // In browsers the page would take the finger for itself. The gesture needs this setting itself, because its detector
  // loses it with every draw.
  const settings = {
    touchAction: 'none',
    minDistance: 0,
    maxPointers: 1,
    onBegin: ({ x, y }: Point) => {
      'worklet';
      scheduleOnRN(begin, x, y);
    },
    onUpdate: ({ x, y }: Point) => {
      'worklet';
      scheduleOnRN(add, x, y);
    },
    onFinalize: () => {
      'worklet';
      scheduleOnRN(end);
    },
  };
  const gesture = usePanGesture(settings);
  return (
    <GestureDetector gesture={gesture}>
      <View {...drawingOf('Sign here')} style={[styles.pad, { width, height }]}>
        <SignatureInk
          strokes={live ? [...strokes, live] : strokes}
          padWidth={padWidth}
          padHeight={padHeight}
          width={width}
          height={height}
          color={JOURNAL.ink}
        />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ pad: { userSelect: 'none', cursor: 'pointer' } });
