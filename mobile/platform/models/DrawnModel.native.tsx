import { type ExpoWebGLRenderingContext, GLView } from 'expo-gl';
import { useEffect, useRef } from 'react';
import { WebGLRenderer } from 'three';
import type { ModelSceneProps } from './ModelSceneProps';
import { type ModelStage, openModelStage } from './modelStage';
import { toCanvas } from './toCanvas';

export function DrawnModel({ file, isTurning, size, onShown }: ModelSceneProps) {
  const latest = useRef({ isTurning, onShown });
  const running = useRef<{ frame: number; stage: ModelStage | null }>({ frame: 0, stage: null });
  useEffect(() => {
    latest.current = { isTurning, onShown };
  });
  useEffect(() => {
    const session = running.current;
    return () => {
      cancelAnimationFrame(session.frame);
      session.stage?.close();
      session.stage = null;
    };
  }, []);

  const open = async (context: ExpoWebGLRenderingContext) => {
    const session = running.current;
    const renderer = new WebGLRenderer({ canvas: toCanvas(context), context, alpha: true, antialias: true });
    renderer.setSize(context.drawingBufferWidth, context.drawingBufferHeight, false);
    const stage = await openModelStage(renderer, file);
    session.stage = stage;
    const draw = () => {
      if (session.stage !== stage) return;
      stage.draw(latest.current.isTurning);
      context.endFrameEXP();
      session.frame = requestAnimationFrame(draw);
    };
    draw();
    latest.current.onShown();
  };
  return (
    <GLView
      aria-hidden
      onContextCreate={(context) => void open(context).catch(() => undefined)}
      style={{ width: size, height: size }}
    />
  );
}
