import type { EquipmentCode } from '@corvanta/shared/src/training/equipment/equipment.table';
import { COLOURS } from '../figures/colours.ts';
import type { Point } from '../figures/geometry.ts';
import { circle, line } from '../figures/shapes.ts';

const { iron, steel, frame, pad, band, works, cloth } = COLOURS;

const rect = (x: number, y: number, width: number, height: number, fill: string, radius = 3, turn = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"` +
  `${turn ? ` transform="rotate(${turn} ${x + width / 2} ${y + height / 2})"` : ''}/>`;
const ring = (x: number, y: number, radius: number, stroke: string, width: number) =>
  circle([x, y], radius, 'none', ` stroke="${stroke}" stroke-width="${width}"`);
const curve = (d: string, stroke: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round"/>`;
const shape = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
const post = (x: number, top = 12, bottom = 90) => line([[x, top], [x, bottom]], frame, 5); // prettier-ignore
const ground = (from: number, to: number) => line([[from, 90], [to, 90]], frame, 5); // prettier-ignore

const tilted = (degrees: number, drawn: string) => `<g transform="rotate(${degrees} 50 50)">${drawn}</g>`;

const barWithPlates = (grip: string) =>
  tilted(
    -24,
    grip +
      [18, 82].map((x) => rect(x - 4, 26, 8, 48, iron)).join('') +
      [9, 91].map((x) => rect(x - 3, 34, 6, 32, cloth)).join(''),
  );

const bench = (board: string, legs: readonly number[]) => legs.map((x) => post(x, 60)).join('') + board;

/** The weights that a pin chooses from, and the cable above them. */
const stack = (x: number) =>
  rect(x - 9, 14, 18, 76, frame, 4) +
  [40, 49, 58, 67, 76].map((y) => rect(x - 7, y, 14, 7, iron, 1.5)).join('');
const seat = (x: number, back = 46) =>
  post(x + 6, 66) + rect(x - 8, 62, 28, 8, pad, 4) + rect(x - 12, back, 8, 70 - back, pad, 4);
const machine = (work: string, seatAt = 52) => stack(20) + ground(12, 88) + seat(seatAt) + work;

const cardio = (drawn: string) => ground(10, 90) + drawn;
const wheelOf = (x: number, y: number, radius: number) =>
  ring(x, y, radius, iron, 5) + circle([x, y], 4, steel);

const bandLoop = (width: number) =>
  curve('M50 50C34 26 10 26 10 50S34 74 50 50S90 26 90 50S66 74 50 50', band, width);

const hang: Point[] = [[22, 8], [78, 8]]; // prettier-ignore

/** Each in a square of 100. */
export const equipmentDrawings: Record<EquipmentCode, string> = {
  BARBELL: barWithPlates(line([[4, 50], [96, 50]], steel, 5)), // prettier-ignore
  EZ_CURL_BAR: barWithPlates(curve('M4 50H28L36 42L46 56L54 56L64 42L72 50H96', steel, 5)),
  TRAP_BAR: curve('M30 50L42 28H58L70 50L58 72H42Z', steel, 5) + line([[4, 50], [30, 50]], steel, 5) + line([[70, 50], [96, 50]], steel, 5) + [16, 84].map((x) => rect(x - 4, 28, 8, 44, iron)).join(''), // prettier-ignore
  WEIGHT_PLATES:
    circle([58, 46], 32, cloth) +
    circle([44, 54], 34, iron) +
    ring(44, 54, 25, steel, 2) +
    circle([44, 54], 7, steel),
  SQUAT_RACK: post(26, 10) + post(74, 10) + line([[26, 12], [74, 12]], frame, 5) + ground(16, 84) + line([[6, 38], [94, 38]], steel, 4) + [14, 86].map((x) => rect(x - 4, 20, 8, 36, iron)).join(''), // prettier-ignore
  LANDMINE_ATTACHMENT: rect(8, 78, 34, 12, frame) + line([[24, 76], [86, 24]], steel, 6) + circle([24, 76], 7, iron) + rect(68, 14, 9, 44, iron, 3, -40), // prettier-ignore
  DUMBBELLS: tilted(-30, line([[34, 50], [66, 50]], steel, 7) + [[16, 30, 13, 40], [30, 36, 8, 28], [62, 36, 8, 28], [71, 30, 13, 40]].map(([x = 0, y = 0, w = 0, h = 0]) => rect(x, y, w, h, iron)).join('')), // prettier-ignore
  KETTLEBELLS:
    curve('M36 48C28 10 72 10 64 48', steel, 9) + circle([50, 64], 27, iron) + ring(50, 64, 12, steel, 2),
  SINGLE_CABLE_MACHINE: stack(30) + ground(20, 84) + line([[30, 14], [70, 14]], frame, 5) + line([[68, 18], [68, 56]], steel, 2.5) + circle([68, 18], 6, steel) + curve('M58 66L68 56L78 66Z', iron, 4), // prettier-ignore
  DUAL_CABLE_MACHINE: stack(14) + stack(86) + line([[14, 12], [86, 12]], frame, 5) + line([[23, 22], [42, 62]], steel, 2.5) + line([[77, 22], [58, 62]], steel, 2.5) + circle([42, 64], 5, iron) + circle([58, 64], 5, iron), // prettier-ignore
  LAT_PULLDOWN_MACHINE: machine(line([[20, 14], [62, 14]], frame, 5) + line([[62, 14], [62, 26]], steel, 2.5) + curve('M40 34L46 26H78L84 34', iron, 4), 60), // prettier-ignore
  SEATED_ROW_MACHINE: stack(84) + ground(10, 92) + post(24, 70) + rect(8, 64, 34, 8, pad, 4) + rect(64, 52, 6, 30, pad, 3) + line([[76, 46], [46, 46]], steel, 2.5) + rect(42, 38, 5, 16, iron), // prettier-ignore
  SMITH_MACHINE: post(20, 8) + post(80, 8) + line([[20, 10], [80, 10]], frame, 5) + ground(12, 88) + line([[6, 44], [94, 44]], steel, 4) + [12, 88].map((x) => rect(x - 4, 28, 8, 32, iron)).join('') + [20, 80].map((x) => circle([x, 44], 5, works)).join(''), // prettier-ignore
  CHEST_PRESS_MACHINE: machine(curve('M44 28H70V48H84', steel, 5) + rect(80, 40, 6, 16, iron)),
  PEC_DECK_MACHINE: machine(line([[46, 20], [80, 20]], steel, 5) + rect(74, 20, 9, 34, pad, 4)), // prettier-ignore
  SHOULDER_PRESS_MACHINE: machine(curve('M44 18H66V30H80', steel, 5) + rect(74, 26, 14, 6, iron)),
  ASSISTED_PULL_UP_MACHINE: stack(18) + post(76, 8) + ground(10, 88) + line([[18, 10], [86, 10]], frame, 5) + curve('M50 10V20M86 10V20', iron, 5) + line([[26, 66], [54, 66]], steel, 5) + rect(42, 58, 28, 8, pad, 4), // prettier-ignore
  LEG_PRESS_MACHINE: ground(8, 92) + rect(8, 52, 10, 34, pad, 4, -32) + rect(20, 74, 26, 8, pad, 4) + line([[40, 84], [84, 26]], frame, 6) + rect(56, 22, 8, 38, iron, 3, 36) + circle([80, 36], 11, iron), // prettier-ignore
  HACK_SQUAT_MACHINE: ground(8, 92) + line([[24, 88], [66, 12]], frame, 6) + rect(42, 26, 10, 42, pad, 4, 29) + rect(60, 78, 30, 6, iron, 3, 14) + circle([38, 40], 10, iron), // prettier-ignore
  LEG_EXTENSION_MACHINE: machine(line([[66, 68], [86, 78]], steel, 5) + circle([86, 76], 7, pad)), // prettier-ignore
  LEG_CURL_MACHINE: stack(86) + ground(8, 92) + post(24, 60) + post(56, 60) + rect(8, 52, 58, 9, pad, 4, -4) + line([[62, 58], [74, 42]], steel, 5) + circle([74, 42], 7, pad), // prettier-ignore
  HIP_MACHINE: machine(line([[66, 66], [82, 54]], steel, 5) + line([[66, 66], [84, 76]], steel, 5) + circle([83, 53], 6, pad) + circle([85, 77], 6, pad)), // prettier-ignore
  CALF_RAISE_MACHINE: ground(16, 88) + post(30, 10) + line([[30, 22], [72, 22]], steel, 6) + rect(56, 24, 24, 8, pad, 4) + rect(50, 78, 34, 10, iron) + circle([32, 22], 11, iron), // prettier-ignore
  SLED: line([[12, 84], [88, 84]], iron, 7) + line([[26, 82], [26, 26]], frame, 6) + line([[70, 82], [70, 26]], frame, 6) + rect(38, 62, 20, 18, iron) + rect(36, 52, 24, 8, cloth), // prettier-ignore
  FLAT_BENCH: bench(rect(10, 50, 80, 12, pad, 6), [24, 76]),
  ADJUSTABLE_BENCH: bench(rect(52, 54, 36, 11, pad, 5) + rect(10, 34, 50, 11, pad, 5, 42), [30, 76]),
  INCLINE_BENCH: bench(rect(56, 58, 30, 11, pad, 5) + rect(18, 30, 56, 11, pad, 5, 56), [34, 76]),
  DECLINE_BENCH:
    post(20, 66) +
    post(78, 34) +
    rect(10, 46, 74, 12, pad, 6, -22) +
    circle([84, 26], 7, pad) +
    circle([92, 40], 6, pad),
  PREACHER_BENCH: post(30, 66) + ground(20, 84) + rect(14, 60, 28, 9, pad, 4) + line([[68, 88], [62, 48]], frame, 5) + rect(46, 34, 38, 12, pad, 5, 42), // prettier-ignore
  HYPEREXTENSION_BENCH: line([[20, 88], [72, 34]], frame, 6) + ground(10, 84) + rect(54, 20, 32, 14, pad, 6, -44) + circle([26, 68], 7, pad) + rect(14, 80, 18, 6, iron, 2, 30), // prettier-ignore
  PLYOMETRIC_BOX:
    shape('M14 40L44 26L88 36V78L56 92L14 82Z', pad) +
    shape('M14 40L56 50V92L14 82Z', cloth) +
    shape('M14 40L44 26L88 36L56 50Z', frame),
  PULL_UP_BAR: line(hang, steel, 7) + post(22, 8) + post(78, 8) + [34, 66].map((x) => line([[x - 6, 8], [x + 6, 8]], iron, 9)).join(''), // prettier-ignore
  DIP_BARS: post(24, 34) + post(72, 26) + line([[14, 36], [48, 36]], steel, 7) + line([[60, 28], [94, 28]], steel, 7) + ground(16, 82), // prettier-ignore
  PUSH_UP_BARS: [[12, 58], [54, 44]].map(([x = 0, y = 0]) => curve(`M${x} ${y + 26}L${x + 5} ${y}H${x + 29}L${x + 34} ${y + 26}`, iron, 6) + line([[x + 9, y], [x + 25, y]], works, 8)).join(''), // prettier-ignore
  RESISTANCE_BANDS: bandLoop(7),
  'MINI-LOOP_BANDS': `<ellipse cx="50" cy="56" rx="36" ry="20" fill="none" stroke="${works}" stroke-width="10"/><ellipse cx="50" cy="42" rx="36" ry="20" fill="none" stroke="${band}" stroke-width="10"/>`,
  GYMNASTIC_RINGS: [30, 70].map((x) => line([[x, 6], [x, 48]], cloth, 5) + ring(x, 66, 16, '#C9975B', 7)).join(''), // prettier-ignore
  SUSPENSION_TRAINER: line([[50, 6], [50, 30]], cloth, 6) + line([[50, 30], [28, 70]], works, 5) + line([[50, 30], [72, 70]], works, 5) + curve('M18 82L28 70L38 82Z', iron, 5) + curve('M62 82L72 70L82 82Z', iron, 5), // prettier-ignore
  MEDICINE_BALL:
    circle([50, 52], 36, cloth) + curve('M18 38C36 52 64 52 82 38M18 66C36 52 64 52 82 66', works, 4),
  BOSU_OR_BALANCE_BALL:
    circle([50, 50], 40, band) +
    curve('M22 30C38 40 62 40 78 30M14 52C36 62 64 62 86 52M24 74C38 80 62 80 76 74', COLOURS.ground, 2.5),
  TREADMILL: cardio(rect(10, 76, 74, 10, iron, 5) + line([[72, 76], [82, 22]], frame, 6) + line([[82, 26], [58, 30]], steel, 5) + rect(72, 12, 20, 12, cloth)), // prettier-ignore
  STATIONARY_BIKE: cardio(
    wheelOf(72, 64, 17) +
      curve('M30 88L38 40M72 64L38 58L62 26', frame, 6) +
      rect(26, 34, 24, 7, pad, 3) +
      curve('M56 26H74', iron, 5) +
      circle([46, 70], 6, iron),
  ),
  ROWING_MACHINE: cardio(line([[10, 76], [74, 70]], frame, 6) + circle([80, 58], 16, iron) + circle([80, 58], 6, steel) + rect(26, 62, 20, 8, pad, 4) + line([[70, 54], [50, 48]], steel, 2.5) + rect(45, 40, 5, 16, iron)), // prettier-ignore
  ELLIPTICAL: cardio(circle([26, 64], 17, iron) + circle([26, 64], 6, steel) + line([[30, 74], [78, 80]], steel, 5) + rect(52, 72, 24, 6, cloth) + line([[66, 84], [56, 18]], frame, 6) + line([[56, 18], [44, 24]], iron, 5)), // prettier-ignore
  STAIR_CLIMBER: cardio(shape('M14 88V70H34V56H54V42H74V88Z', cloth) + line([[78, 88], [78, 16]], frame, 6) + line([[78, 22], [46, 30]], steel, 5)), // prettier-ignore
  CARDIO_SKI_MACHINE: cardio(rect(40, 10, 20, 78, frame, 5) + circle([50, 24], 13, iron) + line([[42, 26], [26, 62]], steel, 2.5) + line([[58, 26], [74, 62]], steel, 2.5) + circle([26, 65], 5, works) + circle([74, 65], 5, works)), // prettier-ignore
  AB_ROLLER: line([[10, 54], [90, 54]], steel, 6) + line([[8, 54], [28, 54]], works, 11) + line([[72, 54], [92, 54]], works, 11) + circle([50, 54], 25, iron) + circle([50, 54], 9, steel), // prettier-ignore
  ANKLE_WEIGHTS: [[8, 24], [36, 50]].map(([x = 0, y = 0]) => rect(x, y, 56, 26, cloth, 10) + [12, 26, 40].map((dx) => rect(x + dx, y + 5, 4, 16, steel, 2)).join('')).join(''), // prettier-ignore
  BATTLE_ROPES: curve('M8 40C20 16 32 16 44 40S68 64 92 34', cloth, 8) + curve('M8 66C20 42 32 42 44 66S68 90 92 60', iron, 8) + line([[4, 42], [12, 36]], works, 9) + line([[4, 68], [12, 62]], works, 9), // prettier-ignore
  CHAIR: line([[28, 10], [28, 90]], cloth, 6) + line([[72, 54], [72, 90]], cloth, 6) + rect(24, 48, 52, 9, pad, 4) + rect(24, 12, 9, 26, pad, 4), // prettier-ignore
  EXERCISE_MAT:
    shape('M16 70L34 40H92L78 70Z', band) + circle([22, 62], 14, '#4A74BD') + ring(22, 62, 7, band, 3),
  FOAM_ROLLER: tilted(-20, rect(12, 32, 72, 36, works, 10) + `<ellipse cx="80" cy="50" rx="9" ry="18" fill="#E4572C"/><ellipse cx="80" cy="50" rx="4" ry="8" fill="${iron}"/>`), // prettier-ignore
  JUMP_ROPE: curve('M24 40C10 96 90 96 76 40', steel, 3.5) + line([[24, 16], [24, 40]], works, 10) + line([[76, 16], [76, 40]], works, 10), // prettier-ignore
  TOWEL:
    rect(20, 18, 56, 60, band, 6) +
    rect(20, 56, 56, 5, COLOURS.ground, 0) +
    rect(20, 65, 56, 3, COLOURS.ground, 0) +
    rect(30, 26, 56, 60, '#8FB2EC', 6) +
    rect(30, 68, 56, 5, COLOURS.ground, 0),
  WEIGHTED_VEST: shape('M28 14L42 18Q50 30 58 18L72 14L80 34V84H20V34Z', cloth) + [[28, 46], [52, 46], [28, 64], [52, 64]].map(([x = 0, y = 0]) => rect(x, y, 20, 13, iron)).join(''), // prettier-ignore
  YOGA_BLOCK: shape('M12 46L40 32L90 42V68L62 84L12 72Z', '#8FB2EC') + shape('M12 46L62 57V84L12 72Z', band),
};
