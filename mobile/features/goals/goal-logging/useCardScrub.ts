import { useRef, useState } from 'react';
import { scheduleOnRN } from 'react-native-worklets';
import { useSidewaysPan } from '#/hooks/useSidewaysPan';
import { haptics } from '#/lib/haptics/haptics';
import { type ScrubModel, scrubbedValue } from './scrub';

interface CardScrub {
  model: ScrubModel | null;
  value: number;
  width: number;
  /** Called once, when the finger lifts. */
  onCommit: (value: number) => void;
}

/** A finger that sweeps across a card shows what it would log, step by step. */
export function useCardScrub({ model, value, width, onCommit }: CardScrub) {
  const [preview, setPreview] = useState<number | null>(null);
  const sweep = useRef<{ start: number; shown: number } | null>(null);
  const follow = (x: number, dx: number) => {
    if (!model || width === 0) return;
    sweep.current ??= { start: value, shown: value };
    const next = scrubbedValue(model, { start: sweep.current.start, x, dx, width });
    if (next === sweep.current.shown) return;
    sweep.current.shown = next;
    haptics.light();
    setPreview(next);
  };
  const release = (isCanceled: boolean) => {
    const swept = sweep.current;
    sweep.current = null;
    setPreview(null);
    if (swept && !isCanceled && swept.shown !== swept.start) onCommit(swept.shown);
  };
  const gesture = useSidewaysPan({
    enabled: model !== null,
    activeOffsetX: [-14, 14],
    failOffsetY: [-10, 10],
    onUpdate: (event) => {
      'worklet';
      scheduleOnRN(follow, event.x, event.translationX);
    },
    onFinalize: ({ canceled }) => {
      'worklet';
      scheduleOnRN(release, canceled);
    },
  });
  return { preview, gesture };
}
