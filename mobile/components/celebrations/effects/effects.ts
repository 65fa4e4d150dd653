import type { CelebrationEffect } from '../CelebrationEntry';
import type { CelebrationKey } from '../celebrationKeys';
import { ConfettiArtillery } from './ConfettiArtillery';
import { StreakFurnace } from './StreakFurnace';
import { FireworksFinale } from './FireworksFinale';
import { BassDrop } from './BassDrop';
import { ThunderStorm } from './ThunderStorm';
import { MeteorShower } from './MeteorShower';
import { CrownCoronation } from './CrownCoronation';
import { Hyperdrive } from './Hyperdrive';
import { VolcanoEruption } from './VolcanoEruption';
import { PowerSurge } from './PowerSurge';
import { PhoenixRising } from './PhoenixRising';
import { Supernova } from './Supernova';
import { OrbitCounter } from './OrbitCounter';
import { NeonSign } from './NeonSign';
import { PetalBloom } from './PetalBloom';
import { RocketRide } from './RocketRide';
import { StadiumLights } from './StadiumLights';
import { ShockwaveSlam } from './ShockwaveSlam';
import { TickerParade } from './TickerParade';
import { TypewriterStamp } from './TypewriterStamp';
import { CometLasso } from './CometLasso';
import { ViradStrike } from './ViradStrike';
import { JackpotReels } from './JackpotReels';
import { DominoRun } from './DominoRun';
import { AuroraVeil } from './AuroraVeil';
import { Constellation } from './Constellation';
import { GlassShatter } from './GlassShatter';
import { LevelUp } from './LevelUp';
import { LiquidFill } from './LiquidFill';

/** Every effect by its key. */
export const EFFECTS: Readonly<Record<CelebrationKey, CelebrationEffect>> = {
  'streak-furnace': StreakFurnace,
  'confetti-artillery': ConfettiArtillery,
  'fireworks-finale': FireworksFinale,
  'bass-drop': BassDrop,
  'thunder-storm': ThunderStorm,
  'meteor-shower': MeteorShower,
  'crown-coronation': CrownCoronation,
  hyperdrive: Hyperdrive,
  'volcano-eruption': VolcanoEruption,
  'power-surge': PowerSurge,
  'phoenix-rising': PhoenixRising,
  supernova: Supernova,
  'orbit-counter': OrbitCounter,
  'neon-sign': NeonSign,
  'petal-bloom': PetalBloom,
  'rocket-ride': RocketRide,
  'stadium-lights': StadiumLights,
  'shockwave-slam': ShockwaveSlam,
  'ticker-parade': TickerParade,
  'typewriter-stamp': TypewriterStamp,
  'comet-lasso': CometLasso,
  'virad-strike': ViradStrike,
  'jackpot-reels': JackpotReels,
  'domino-run': DominoRun,
  'aurora-veil': AuroraVeil,
  constellation: Constellation,
  'glass-shatter': GlassShatter,
  'level-up': LevelUp,
  'liquid-fill': LiquidFill,
};
