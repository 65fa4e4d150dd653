import { type ExpoWebGLRenderingContext, GLView } from 'expo-gl';
import { useEffect, useRef } from 'react';
import { WebGLRenderer } from 'three';
import type { ModelWorldProps } from './ModelWorldProps';
import { openModelWorld } from './modelWorld';
import { runWorld } from './runWorld';
import { toCanvas } from './toCanvas';

export function DrawnWorld({ files, width, height, onReady, onFail, onFrame }: ModelWorldProps) {
  const latest = useRef({ onReady, onFail, onFrame });
  const running = useRef({ isOpen: true, stop: () => {} });
  useEffect(() => {
    latest.current = { onReady, onFail, onFrame };
  });
  useEffect(() => {
    const session = running.current;
    session.isOpen = true;
    return () => {
      session.isOpen = false;
      session.stop();
    };
  }, []);

  const open = async (context: ExpoWebGLRenderingContext) => {
    const renderer = new WebGLRenderer({ canvas: toCanvas(context), context, alpha: true, antialias: true });
    renderer.setSize(context.drawingBufferWidth, context.drawingBufferHeight, false);
    const world = await openModelWorld(renderer, files, width / height);
    running.current.stop(); // a view that comes back has another context
    if (running.current.isOpen) running.current.stop = runWorld(world, latest, () => context.endFrameEXP());
    else world.close();
  };
  return (
    <GLView
      aria-hidden
      onContextCreate={(context) =>
        void open(context).catch(() => running.current.isOpen && latest.current.onFail())
      }
      style={{ width, height }}
    />
  );
}
