import { useEffect, useRef } from 'react';
import { WebGLRenderer } from 'three';
import type { ModelSceneProps } from './ModelSceneProps';
import { type ModelStage, openModelStage } from './modelStage';

export function DrawnModel({ file, isTurning, size, onShown }: ModelSceneProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const latest = useRef({ isTurning, onShown });
  useEffect(() => {
    latest.current = { isTurning, onShown };
  });
  useEffect(() => {
    let frame = 0;
    let stage: ModelStage | undefined;
    let isOpen = true;
    const open = async () => {
      if (!canvas.current) return;
      const renderer = new WebGLRenderer({ canvas: canvas.current, alpha: true, antialias: true });
      renderer.setPixelRatio(Math.min(2, devicePixelRatio));
      renderer.setSize(size, size, false);
      stage = await openModelStage(renderer, file);
      if (!isOpen) return stage.close();
      const draw = () => {
        stage?.draw(latest.current.isTurning);
        frame = requestAnimationFrame(draw);
      };
      draw();
      latest.current.onShown();
    };
    void open().catch(() => undefined); // a browser without 3D
    return () => {
      isOpen = false;
      cancelAnimationFrame(frame);
      stage?.close();
    };
  }, [file, size]);
  return <canvas ref={canvas} aria-hidden style={{ width: size, height: size }} />;
}
