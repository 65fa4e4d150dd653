import { BURST_END_S, crewBurstBit, crewBurstPlan } from '@corvanta/shared/src/games/dice/crewBurst';
import { CREW_TABLE, type CrewStage, hopHeight } from '@corvanta/shared/src/games/dice/crewStage';
import type { DicePackColors } from '@corvanta/shared/src/games/dice/DicePack';
import type { ModelWorld } from '#/platform/models/modelWorld';
import { ARENA, BURST_NAMES, RING_NAMES } from './crewFiles';

/** The tray stands before the crew. */
const TRAY_Z = 0.75;
const RING_S = 0.6;
const CLOTHES = ['#F2703A', '#3E8BF0', '#8A5CF0'];
const BURST = crewBurstPlan();
const PLACE: Parameters<typeof crewBurstBit>[0] = [0, 0, 0, 0, 0];

/** What stays as it is until another pack is chosen. */
export function dressArena(world: ModelWorld, { main, pale, deep }: DicePackColors) {
  for (const [member, color] of CLOTHES.entries()) world.paint(member, 'cloth', color);
  world.paint(ARENA.dice, 'body', main);
  world.paint(ARENA.dice, 'pips', '#FFFFFF');
  world.paint(ARENA.dice + 1, 'body', pale);
  world.paint(ARENA.dice + 1, 'pips', deep);
  world.paint(ARENA.tray, 'felt', deep);
  world.paint(ARENA.phone, 'screen', main);
  world.find(ARENA.tray)?.position.set(0, 0, TRAY_Z);
}

/** Puts everything where the stage has it. */
export function drawArena(world: ModelWorld, stage: CrewStage, ringColor: string) {
  const { crew, sim, cam, clock } = stage;
  for (const [index, member] of crew.entries()) {
    const figure = world.find(index);
    figure?.position.set(member.x, hopHeight(member), member.z);
    figure?.rotation.set(0, member.yaw, 0);
    const before = { clip: member.fromClip, phase: member.fromPhase };
    world.pose(index, { clip: member.clip, phase: member.phase }, before, member.fade);
  }
  holdPhone(world, stage);
  for (const [index, die] of sim.dice.entries()) {
    const model = world.find(ARENA.dice + index);
    model?.position.set(die.x, die.z + CREW_TABLE.size / 2, die.y + TRAY_Z);
    // On the table the third axis goes up, and here the second: with two axes exchanged, every turn goes the other way.
    model?.quaternion.set(-die.qx, -die.qz, -die.qy, die.qw);
    model?.scale.setScalar(CREW_TABLE.size);
  }
  const wave = Math.min(1, (clock - stage.landClock) / RING_S);
  if (wave < 1) world.paint(ARENA.rings, 'ring', ringColor, 0.7 * (1 - wave) ** 2);
  for (const [index, name] of RING_NAMES.entries()) {
    const ring = world.find(ARENA.rings, name);
    const die = sim.dice[index];
    if (!ring || !die) continue;
    ring.visible = wave < 1;
    ring.position.set(die.x, 0.012, die.y + TRAY_Z);
    ring.scale.setScalar(CREW_TABLE.size * (0.72 + 0.7 * wave));
  }
  drawBurst(world, clock - stage.burstClock);
  world.lookFrom([cam.x, cam.y, cam.z], [0, cam.lookY, cam.lookZ]);
}

/** The lead shows the phone while it does nothing else. */
function holdPhone(world: ModelWorld, { crew, lead, clips }: CrewStage) {
  const phone = world.find(ARENA.phone);
  const member = crew[lead];
  const grip = world.find(lead, 'PhoneGrip');
  if (!phone || !member || !grip) return;
  phone.visible = member.clip === clips.phone && member.fade > 0.6;
  grip.getWorldPosition(phone.position);
  phone.position.y += 0.08;
  phone.rotation.set(0.5, member.yaw + Math.PI, 0, 'YXZ');
}

function drawBurst(world: ModelWorld, seconds: number) {
  const model = world.find(ARENA.burst);
  if (!model) return;
  model.visible = seconds >= 0 && seconds <= BURST_END_S;
  if (!model.visible) return;
  for (const [index, bit] of BURST.entries()) {
    const cube = world.find(ARENA.burst, BURST_NAMES[index]);
    if (!cube) continue;
    crewBurstBit(PLACE, bit, seconds);
    const [x, height, z, size, angle] = PLACE;
    cube.visible = size > 0;
    cube.position.set(x, height, z);
    cube.scale.setScalar(Math.max(0.001, size));
    const [sin, cos] = [Math.sin(angle / 2), Math.cos(angle / 2)];
    const [yawSin, yawCos] = [Math.sin(bit.yaw / 2), Math.cos(bit.yaw / 2)];
    // It lies turned by its yaw, and spins about its axis until then.
    cube.quaternion.set(
      bit.ax * sin * yawCos - bit.az * sin * yawSin,
      bit.ay * sin * yawCos + cos * yawSin,
      bit.az * sin * yawCos + bit.ax * sin * yawSin,
      cos * yawCos - bit.ay * sin * yawSin,
    );
  }
}
