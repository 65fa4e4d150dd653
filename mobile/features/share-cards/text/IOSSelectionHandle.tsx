import { View } from 'react-native';

interface IOSSelectionHandleProps {
  side: 'start' | 'end';
  color: string;
  stemWidth: number;
  knob: number;
}

/** One end of a selection, inside the box of its text: a stem with a knob above or below it. */
export function IOSSelectionHandle({ side, color, stemWidth, knob }: IOSSelectionHandleProps) {
  const edge = side === 'start' ? 'left' : 'right';
  const part = { position: 'absolute', backgroundColor: color, pointerEvents: 'none' } as const;
  return (
    <>
      <View
        style={{
          ...part,
          top: 0,
          bottom: 0,
          [edge]: -stemWidth / 2,
          width: stemWidth,
          borderRadius: stemWidth / 2,
        }}
      />
      <View
        style={{
          ...part,
          [side === 'start' ? 'top' : 'bottom']: -0.9 * knob,
          [edge]: -knob / 2,
          width: knob,
          height: knob,
          borderRadius: knob / 2,
        }}
      />
    </>
  );
}
