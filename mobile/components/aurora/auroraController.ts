import { useMemo } from 'react';
import {
  type SharedValue,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { type LightPose, coreFor, planFor, themePoseFor } from './auroraPlans';

export type LightValues = Record<keyof LightPose, SharedValue<number>>;

/** The field of lights, as values that live where it is drawn. */
export interface AuroraController {
  lights: readonly LightValues[];
  theme: LightValues;
  core: SharedValue<number>;
  /** How far the theme's light is carried away from its place in the light bar. */
  carryT: SharedValue<number>;
  /** 1 puts the lights out. */
  master: SharedValue<number>;
  rippleX: SharedValue<number>;
  rippleY: SharedValue<number>;
  rippleT: SharedValue<number>;
  typingGlow: SharedValue<number>;
}

const SPRING = { damping: 26, stiffness: 46, mass: 1.15 };
const FADE = { duration: 760 };
const SHRINK = { duration: 260 };
const SMALL = 0.35;

/** Small and dark at first, so that the first plan lets the light bloom. */
export function useLightValues(pose: LightPose): LightValues {
  const x = useSharedValue(pose.x);
  const y = useSharedValue(pose.y);
  const r = useSharedValue(pose.r * SMALL);
  const o = useSharedValue(0);
  return useMemo(() => ({ x, y, r, o }), [o, r, x, y]);
}

const REST: LightPose = { x: 0.5, y: 0.5, r: 0.6, o: 0 };
const [first = REST, second = REST, third = REST, fourth = REST] = planFor('', null);

export function useAuroraController(): AuroraController {
  const light1 = useLightValues(first);
  const light2 = useLightValues(second);
  const light3 = useLightValues(third);
  const light4 = useLightValues(fourth);
  const theme = useLightValues(themePoseFor(''));
  const core = useSharedValue(0);
  const carryT = useSharedValue(0);
  const master = useSharedValue(0);
  const rippleX = useSharedValue(0);
  const rippleY = useSharedValue(0);
  const rippleT = useSharedValue(0);
  const typingGlow = useSharedValue(0);
  return useMemo(
    () => ({
      lights: [light1, light2, light3, light4],
      theme,
      core,
      carryT,
      master,
      rippleX,
      rippleY,
      rippleT,
      typingGlow,
    }),
    [carryT, core, light1, light2, light3, light4, master, rippleT, rippleX, rippleY, theme, typingGlow],
  );
}

/** Lets the lights glide to the page's plan. The theme's light stays where a finger carries it. */
export function applyAuroraPlan(
  controller: AuroraController,
  kind: string,
  focus: number | null,
  isImmediate: boolean,
) {
  const move = isImmediate ? place : glide;
  movePageLights(controller, planFor(kind, focus), move);
  if (controller.carryT.get() < 0.02) move(controller.theme, themePoseFor(kind));
  controller.core.set(isImmediate ? coreFor(kind) : withTiming(coreFor(kind), { duration: 1100 }));
}

/** Every light goes out and blooms anew in its place. */
export function auroraRebloom(controller: AuroraController, kind: string, isImmediate: boolean) {
  if (isImmediate) return applyAuroraPlan(controller, kind, null, true);
  movePageLights(controller, planFor(kind, null), bloom);
  bloom(controller.theme, themePoseFor(kind));
  controller.core.set(withTiming(coreFor(kind), { duration: 600 }));
}

/** The lights draw together, as before a breath out. */
export function auroraInhale({ lights, theme }: AuroraController, duration: number) {
  for (const light of [...lights, theme]) {
    light.r.set(withTiming(light.r.get() * 0.52, { duration }));
    light.o.set(withTiming(light.o.get() * 0.45, { duration }));
  }
}

type Move = (light: LightValues, pose: LightPose) => void;

function movePageLights({ lights }: AuroraController, plan: readonly LightPose[], move: Move) {
  for (const [index, pose] of plan.entries()) {
    const light = lights[index];
    if (light) move(light, pose);
  }
}

const place: Move = (light, pose) => {
  light.x.set(pose.x);
  light.y.set(pose.y);
  light.r.set(pose.r);
  light.o.set(pose.o);
};

const glide: Move = (light, pose) => {
  light.x.set(withSpring(pose.x, SPRING));
  light.y.set(withSpring(pose.y, SPRING));
  light.r.set(withSpring(pose.r, SPRING));
  light.o.set(withTiming(pose.o, FADE));
};

const bloom: Move = (light, pose) => {
  light.x.set(withSpring(pose.x, SPRING));
  light.y.set(withSpring(pose.y, SPRING));
  light.r.set(withSequence(withTiming(pose.r * SMALL, SHRINK), withSpring(pose.r, SPRING)));
  light.o.set(withSequence(withTiming(0, SHRINK), withTiming(pose.o, FADE)));
};
