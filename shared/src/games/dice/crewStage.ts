import { type DiceSim, type DiceTable, DicePhase } from './DiceSim.ts';
import { createDiceSim, stepDiceSim, throwDice } from './rollDice.ts';

/**
 * The crew around its tray. Lengths are metres, x goes to the right, z to the viewer, and a yaw of 0 looks at the viewer.
 */

export const CREW_SIZE = 3;
/** Who stands in front, by the number of the pack. */
const LEADS = [0, 1, 2, 1];

/** The dice roll around the middle of the tray. */
export const CREW_TABLE: DiceTable = { left: -1.08, right: 1.08, top: -0.68, bottom: 0.68, size: 0.36 };

export const CrewStep = { Waiting: 0, Rolling: 1, Working: 2, Cheering: 3 } as const;

export interface CrewMember {
  x: number;
  z: number;
  yaw: number;
  fromX: number;
  fromZ: number;
  fromYaw: number;
  toX: number;
  toZ: number;
  toYaw: number;
  /** Seconds into a hop to another place; −1 while it stands. */
  hopT: number;
  hopDelay: number;
  /** What it does, and how far it is from the movement's start to its hardest point. */
  clip: number;
  phase: number;
  /** What it did before, from which it changes over. */
  fromClip: number;
  fromPhase: number;
  fadeT: number;
  fadeDur: number;
  fade: number;
}

/** Where the camera is, and what it looks at. */
export interface CrewCamera {
  x: number;
  y: number;
  z: number;
  lookY: number;
  lookZ: number;
}

/** What the crew does after a roll. */
export interface CrewPlan {
  clip: number;
  /** Seconds for one repetition. */
  pace: number;
  /** 0 for a timed block. */
  reps: number;
}

interface CrewClips {
  idle: number;
  cheer: number;
  phone: number;
}

export interface CrewStage {
  sim: DiceSim;
  stage: number;
  /** Seconds in the current step, and since the stage was opened. */
  t: number;
  clock: number;
  lead: number;
  plan: CrewPlan;
  counted: number;
  landClock: number;
  burstClock: number;
  crew: CrewMember[];
  cam: CrewCamera;
  camFrom: CrewCamera;
  camTo: CrewCamera;
  camT: number;
  clips: CrewClips;
  /** What the last step has to tell. */
  events: { rollStarted: number; knock: number; landed: number; count: number };
}

const CAMERAS: readonly CrewCamera[] = [
  { x: 0, y: 2.6, z: 5.3, lookY: 0.66, lookZ: -0.35 },
  { x: 0, y: 3.7, z: 2.9, lookY: 0.1, lookZ: 0.25 },
  { x: 0, y: 2.3, z: 4.3, lookY: 0.5, lookZ: -0.9 },
  { x: 0, y: 2.2, z: 4.6, lookY: 0.75, lookZ: -0.7 },
];
const CAMERA_S = 0.7;
const HOP_S = 0.42;
const FADE_S = 0.3;
const CHEER_FADE_S = 0.16;
const CHEER_S = 2.2;
const CHEER_PACE_S = 0.62;
const BREATH_S = 3.4;
const LONG_AGO = -100;
const DEFAULT_PACE_S = 2;

const ease = (share: number) => share * share * (3 - 2 * share);
/** There and back again in so many seconds. */
const swing = (seconds: number, pace: number) => (1 - Math.cos((2 * Math.PI * seconds) / pace)) / 2;

export function createCrewStage(seed: number, pack: number, clips: CrewClips, amountFace = 0): CrewStage {
  const [camera] = CAMERAS;
  if (!camera) throw new Error('The stage needs a camera.');
  const stage: CrewStage = {
    sim: createDiceSim(CREW_TABLE, seed, amountFace),
    stage: CrewStep.Waiting,
    t: 0,
    clock: 0,
    lead: LEADS[pack % LEADS.length] ?? 0,
    plan: { clip: clips.idle, pace: DEFAULT_PACE_S, reps: 0 },
    counted: 0,
    landClock: LONG_AGO,
    burstClock: LONG_AGO,
    crew: Array.from({ length: CREW_SIZE }, () => createMember(clips.idle)),
    cam: { ...camera },
    camFrom: camera,
    camTo: camera,
    camT: 1,
    clips,
    events: { rollStarted: 0, knock: 0, landed: 0, count: -1 },
  };
  send(stage, true);
  return stage;
}

/** The lead stands in front, and the others behind it. Who trains is seen from the side, as exercises are shown. */
function placeOf({ lead, stage }: CrewStage, index: number): readonly [x: number, z: number, yaw: number] {
  const isWorking = stage === CrewStep.Working;
  if (index === lead) return isWorking ? [0, -0.95, 1.05] : [0, -1.2, 0];
  const side = (index - lead + CREW_SIZE) % CREW_SIZE === 1 ? 1 : -1;
  return isWorking ? [side * 1.12, -2.35, 1.05] : [side * 1.2, -1.45, side * -0.35];
}

/** Has everybody go to their places, one after another, or puts them there. */
export function send(stage: CrewStage, isInstant: boolean) {
  for (const [index, member] of stage.crew.entries()) {
    const [x, z, yaw] = placeOf(stage, index);
    if (isInstant) {
      Object.assign(member, { x, z, yaw, hopT: -1 });
      continue;
    }
    const distance = Math.abs(member.x - x) + Math.abs(member.z - z) + Math.abs(member.yaw - yaw);
    if (distance < 0.01 && member.hopT < 0) continue;
    Object.assign(member, { fromX: member.x, fromZ: member.z, fromYaw: member.yaw });
    Object.assign(member, { toX: x, toZ: z, toYaw: yaw, hopT: 0, hopDelay: 0.045 * index });
  }
}

/** Another pack has another lead. */
export function followPack(stage: CrewStage, pack: number) {
  stage.lead = LEADS[pack % LEADS.length] ?? 0;
  send(stage, false);
}

/** Changes over to a clip, quicker when it is a cheer. */
export function play(member: CrewMember, clip: number, phase: number, seconds: number, cheerClip = -1) {
  if (clip !== member.clip) {
    const isCheer = cheerClip >= 0 && (clip === cheerClip || member.clip === cheerClip);
    member.fadeDur = isCheer ? CHEER_FADE_S : FADE_S;
    member.fromClip = member.clip;
    member.fromPhase = member.phase;
    member.clip = clip;
    member.fadeT = 0;
  }
  member.phase = phase;
  member.fadeT = Math.min(1, member.fadeT + seconds / member.fadeDur);
  member.fade = ease(member.fadeT);
}

/** Throws the dice, with the finger's speed in metres a second. */
export function rollWithCrew(stage: CrewStage, flingX: number, flingZ: number) {
  throwDice(stage.sim, CREW_TABLE, flingX, flingZ);
  enter(stage, CrewStep.Rolling);
}

/** Has the crew do what the dice said, until it is sent back. */
export function workWithCrew(stage: CrewStage, plan: Omit<CrewPlan, 'pace'>) {
  stage.plan = { ...plan, pace: DEFAULT_PACE_S };
  stage.counted = 0;
  enter(stage, CrewStep.Working);
}

export const restWithCrew = (stage: CrewStage) => enter(stage, CrewStep.Waiting);

export function cheerWithCrew(stage: CrewStage) {
  stage.burstClock = stage.clock;
  enter(stage, CrewStep.Cheering);
}

function enter(stage: CrewStage, step: number) {
  stage.stage = step;
  stage.t = 0;
  stage.camFrom = { ...stage.cam };
  stage.camTo = CAMERAS[step] ?? stage.camTo;
  stage.camT = 0;
  send(stage, false);
}

/** Moves everything on by one frame. The phone pushes the dice, and starts a roll when it is shaken. */
export function stepCrewStage(
  stage: CrewStage,
  seconds: number,
  { pushX, pushZ, shaking }: { pushX: number; pushZ: number; shaking: number },
) {
  const { sim, events, clips } = stage;
  Object.assign(events, { rollStarted: 0, knock: 0, landed: 0, count: -1 });
  stage.t += seconds;
  stage.clock += seconds;
  // Nobody shakes the dice away while the crew trains.
  stepDiceSim(sim, CREW_TABLE, seconds, pushX, pushZ, stage.stage === CrewStep.Working ? 0 : shaking);
  if (sim.started === 1) {
    events.rollStarted = 1;
    enter(stage, CrewStep.Rolling);
  }
  if (sim.landed === 1) {
    events.landed = 1;
    stage.landClock = stage.clock;
  } else if (sim.phase === DicePhase.Rolling) {
    events.knock = sim.impact;
  }
  if (stage.stage === CrewStep.Working) countRep(stage);
  if (stage.stage === CrewStep.Cheering && stage.t > CHEER_S) enter(stage, CrewStep.Waiting);

  stage.camT = Math.min(1, stage.camT + seconds / CAMERA_S);
  const share = ease(stage.camT);
  for (const axis of ['x', 'y', 'z', 'lookY', 'lookZ'] as const) {
    stage.cam[axis] = stage.camFrom[axis] + (stage.camTo[axis] - stage.camFrom[axis]) * share;
  }
  for (const [index, member] of stage.crew.entries()) {
    hop(member, seconds);
    const late = stage.t - 0.07 * index;
    if (stage.stage === CrewStep.Cheering) {
      play(member, clips.cheer, swing(late, CHEER_PACE_S), seconds, clips.cheer);
    } else if (stage.stage === CrewStep.Working && !isCounted(stage)) {
      play(member, stage.plan.clip, swing(Math.max(0, stage.t), stage.plan.pace), seconds, clips.cheer);
    } else {
      const resting = index === stage.lead && stage.stage !== CrewStep.Working ? clips.phone : clips.idle;
      play(member, resting, swing(stage.clock + index, BREATH_S), seconds, clips.cheer);
    }
  }
}

const isCounted = ({ plan, counted }: CrewStage) => plan.reps > 0 && counted >= plan.reps;

function countRep(stage: CrewStage) {
  const done = Math.floor(stage.t / stage.plan.pace);
  if (done <= stage.counted || isCounted(stage)) return;
  stage.counted = done;
  stage.events.count = done;
}

function hop(member: CrewMember, seconds: number) {
  if (member.hopT < 0) return;
  member.hopT += seconds;
  const share = Math.min(1, Math.max(0, member.hopT - member.hopDelay) / HOP_S);
  const eased = ease(share);
  member.x = member.fromX + (member.toX - member.fromX) * eased;
  member.z = member.fromZ + (member.toZ - member.fromZ) * eased;
  member.yaw = member.fromYaw + (member.toYaw - member.fromYaw) * eased;
  if (share === 1) member.hopT = -1;
}

/** How high somebody is on the way to another place. */
export function hopHeight({ hopT, hopDelay }: CrewMember): number {
  const share = Math.min(1, Math.max(0, hopT - hopDelay) / HOP_S);
  return 0.2 * 4 * share * (1 - share);
}

const createMember = (clip: number): CrewMember => ({
  x: 0,
  z: 0,
  yaw: 0,
  fromX: 0,
  fromZ: 0,
  fromYaw: 0,
  toX: 0,
  toZ: 0,
  toYaw: 0,
  hopT: -1,
  hopDelay: 0,
  clip,
  phase: 0,
  fromClip: clip,
  fromPhase: 0,
  fadeT: 1,
  fadeDur: FADE_S,
  fade: 1,
});
