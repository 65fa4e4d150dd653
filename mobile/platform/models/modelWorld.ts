import {
  type AnimationAction,
  AnimationMixer,
  DirectionalLight,
  HemisphereLight,
  Mesh,
  type Object3D,
  PCFShadowMap,
  PerspectiveCamera,
  PlaneGeometry,
  Scene,
  ShadowMaterial,
  type WebGLRenderer,
  type Material,
  type MeshStandardMaterial,
} from 'three';
import { GLTFLoader } from 'three/examples/jsm/loaders/GLTFLoader.js';

/** A model, or a piece of one. What is changed here shows in the next frame. */
export type ModelPart = Pick<
  Object3D,
  'position' | 'quaternion' | 'rotation' | 'scale' | 'visible' | 'getWorldPosition' | 'getWorldQuaternion'
>;

export interface ModelWorld {
  /** A model by its place in the list of files, or the part of it with a name. */
  find: (model: number, name?: string) => ModelPart | null;
  clipNames: (model: number) => string[];
  /** Puts a model into a moment of a clip, from 0 to 1, which replaces another one as far as `share` says. */
  pose: (model: number, clip: ModelMoment, before: ModelMoment, share: number) => void;
  /** Colours what has this material. A faded one lets the ground through. */
  paint: (model: number, material: string, color: string, opacity?: number) => void;
  lookFrom: (from: readonly [number, number, number], to: readonly [number, number, number]) => void;
}

export interface ModelMoment {
  clip: number;
  phase: number;
}

const VIEW_ANGLE = 36;

export interface OpenWorld extends ModelWorld {
  draw: () => void;
  close: () => void;
}

/** Several models in one light, on a floor that shows their shadows. */
export async function openModelWorld(
  renderer: WebGLRenderer,
  files: readonly Uint8Array<ArrayBuffer>[],
  aspect: number,
): Promise<OpenWorld> {
  const loader = new GLTFLoader();
  const scene = new Scene();
  const models = await Promise.all(
    files.map(async (file) => {
      const { scene: root, animations } = await loader.parseAsync(file.slice().buffer, '');
      root.traverse((part) => {
        part.castShadow = true;
        part.receiveShadow = true;
      });
      scene.add(root);
      const mixer = new AnimationMixer(root);
      const actions = animations.map((clip): AnimationAction => mixer.clipAction(clip));
      return { root, animations, mixer, actions, playing: new Set<AnimationAction>() };
    }),
  );
  const sun = new DirectionalLight('#ffffff', 2.4);
  sun.position.set(-2.5, 6, 3.5);
  sun.castShadow = true;
  sun.shadow.mapSize.set(1024, 1024);
  // Without this, surfaces cast stripes of shadow on themselves.
  sun.shadow.bias = -0.0005;
  sun.shadow.normalBias = 0.02;
  Object.assign(sun.shadow.camera, { left: -4, right: 4, top: 4, bottom: -4 });
  const floor = new Mesh(new PlaneGeometry(60, 60), new ShadowMaterial({ opacity: 0.22 }));
  floor.rotation.x = -Math.PI / 2;
  floor.receiveShadow = true;
  scene.add(new HemisphereLight('#ffffff', '#9a8fa6', 2.2), sun, floor);
  renderer.shadowMap.enabled = true;
  renderer.shadowMap.type = PCFShadowMap;
  const camera = new PerspectiveCamera(VIEW_ANGLE, aspect, 0.1, 60);

  return {
    find: (model, name) => {
      const root = models[model]?.root;
      return (name === undefined ? root : root?.getObjectByName(name)) ?? null;
    },
    clipNames: (model) => models[model]?.animations.map(({ name }) => name) ?? [],
    pose: (model, now, before, share) => {
      const wanted = models[model];
      if (!wanted) return;
      const { actions, mixer, playing } = wanted;
      for (const action of playing) action.stop();
      playing.clear();
      const set = ({ clip, phase }: ModelMoment, weight: number) => {
        const action = actions[clip];
        if (!action || weight <= 0) return;
        action.play();
        action.time = Math.min(0.999, phase); // a clip lasts a second, and begins anew at its end
        action.setEffectiveWeight(weight);
        playing.add(action);
      };
      if (before.clip !== now.clip) set(before, 1 - share);
      set(now, before.clip === now.clip ? 1 : share);
      mixer.update(0);
    },
    paint: (model, name, color, opacity = 1) => {
      models[model]?.root.traverse((part) => {
        const material = (part as Partial<Mesh>).material as Material | undefined;
        if (material?.name !== name) return;
        (material as MeshStandardMaterial).color.set(color);
        material.transparent = opacity < 1;
        material.opacity = opacity;
        part.castShadow = opacity === 1;
      });
    },
    lookFrom: (from, to) => {
      camera.position.set(...from);
      camera.lookAt(...to);
    },
    draw: () => renderer.render(scene, camera),
    close: () => renderer.dispose(),
  };
}
