import type { ModelWorldProps } from './ModelWorldProps';
import type { OpenWorld } from './modelWorld';

const LONGEST_FRAME_S = 0.05;

/** Draws a world for each frame, until the returned function closes it. */
export function runWorld(
  world: OpenWorld,
  latest: { current: Pick<ModelWorldProps, 'onReady' | 'onFrame'> },
  afterFrame = () => {},
): () => void {
  let before = performance.now();
  let frame = 0;
  const draw = () => {
    const now = performance.now();
    latest.current.onFrame(world, Math.min(LONGEST_FRAME_S, (now - before) / 1000));
    before = now;
    world.draw();
    afterFrame();
    frame = requestAnimationFrame(draw);
  };
  latest.current.onReady(world);
  draw();
  return () => {
    cancelAnimationFrame(frame);
    world.close();
  };
}
