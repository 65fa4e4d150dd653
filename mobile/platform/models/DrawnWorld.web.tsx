import { useEffect, useRef } from 'react';
import { WebGLRenderer } from 'three';
import type { ModelWorldProps } from './ModelWorldProps';
import { openModelWorld, type OpenWorld } from './modelWorld';
import { runWorld } from './runWorld';

export function DrawnWorld({ files, width, height, onReady, onFail, onFrame }: ModelWorldProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const latest = useRef({ onReady, onFail, onFrame });
  useEffect(() => {
    latest.current = { onReady, onFail, onFrame };
  });
  useEffect(() => {
    let isOpen = true;
    let stop = () => {};
    const open = async () => {
      if (!canvas.current) return;
      const renderer = new WebGLRenderer({ canvas: canvas.current, alpha: true, antialias: true });
      renderer.setPixelRatio(Math.min(2, devicePixelRatio));
      renderer.setSize(width, height, false);
      const world: OpenWorld = await openModelWorld(renderer, files, width / height);
      if (isOpen) stop = runWorld(world, latest);
      else world.close();
    };
    open().catch(() => isOpen && latest.current.onFail());
    return () => {
      isOpen = false;
      stop();
    };
  }, [files, height, width]);
  return <canvas ref={canvas} aria-hidden style={{ width, height }} />;
}
