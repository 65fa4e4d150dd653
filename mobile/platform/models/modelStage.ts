import {
  DirectionalLight,
  HemisphereLight,
  PerspectiveCamera,
  Scene,
  type WebGLRenderer,
  type Object3D,
} from 'three';
import { GLTFLoader } from 'three/examples/jsm/loaders/GLTFLoader.js';

/** Radians a second. */
const TURN_SPEED = 0.7;
/** From a little above, so that flat things show their face. */
const TILT = 0.38;
/** A model fills a ball of radius 1, which this camera just holds. */
const CAMERA = { angle: 30, distance: 4.1 };

export interface ModelStage {
  /** Draws the model as it has turned since the last call. */
  draw: (isTurning: boolean) => void;
  close: () => void;
}

/** Sets a model of a .glb file in light, before a renderer that the platform has made. */
export async function openModelStage(
  renderer: WebGLRenderer,
  file: Uint8Array<ArrayBuffer>,
): Promise<ModelStage> {
  const { scene: model } = await new GLTFLoader().parseAsync(file.buffer, '');
  const scene = new Scene();
  const sun = new DirectionalLight('#ffffff', 2.6);
  sun.position.set(2, 3, 4);
  scene.add(new HemisphereLight('#ffffff', '#8a7f96', 2.4), sun, tilted(model));
  const camera = new PerspectiveCamera(CAMERA.angle, 1, 0.1, 20);
  camera.position.z = CAMERA.distance;
  let drawnAt = performance.now();
  return {
    draw: (isTurning) => {
      const now = performance.now();
      if (isTurning) model.rotation.y += (TURN_SPEED * Math.min(100, now - drawnAt)) / 1000;
      drawnAt = now;
      renderer.render(scene, camera);
    },
    close: () => renderer.dispose(),
  };
}

/** Turns around its own upright axis, which leans towards the viewer. */
function tilted(model: Object3D): Object3D {
  const stand = new Scene();
  stand.rotation.x = TILT;
  model.rotation.y = TILT;
  stand.add(model);
  return stand;
}
