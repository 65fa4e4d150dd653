/** Where the dice roll, in points. */
export interface DiceTable {
  left: number;
  top: number;
  right: number;
  bottom: number;
  /** The length of a die's edges. */
  size: number;
}

/**
 * One die. x goes to the right, y towards the viewer, and z up from where the die lies. Flags are 0 or 1: the record is
 * stepped in place on the thread that draws.
 */
export interface DieBody {
  x: number;
  y: number;
  z: number;
  vx: number;
  vy: number;
  vz: number;
  /** From the die's own frame to the table's. */
  qw: number;
  qx: number;
  qy: number;
  qz: number;
  wx: number;
  wy: number;
  wz: number;
  asleep: number;
  /** The side that it shows. */
  face: number;
  /** In its first flight a die turns into an orientation that was drawn for it. */
  deal: number;
  dealT: number;
  dealDur: number;
  dealX: number;
  dealY: number;
  dealZ: number;
  dealAngle: number;
  /** What the flight or the presentation turns from. */
  bw: number;
  bx: number;
  by: number;
  bz: number;
  /** The glide to where the die shows its result. */
  fromX: number;
  fromY: number;
  toX: number;
  toY: number;
  yaw: number;
  tilt: number;
}

export const DicePhase = { Resting: 0, Rolling: 1, Presenting: 2 } as const;

export interface DiceSim {
  /** The one for the amount, and the one for the move. */
  dice: [DieBody, DieBody];
  seed: number;
  phase: number;
  /** Seconds since the phase began. */
  t: number;
  /** Seconds since the phone has moved. */
  quiet: number;
  /** Seconds of shaking, which fade. */
  shake: number;
  shakeSpan: number;
  /** Seconds since the dice have landed; −1 when that is long ago. */
  slam: number;
  /** The hardest knock of the last step. */
  impact: number;
  /** What the last step has brought: a roll by shaking, and a result. */
  started: number;
  landed: number;
}
