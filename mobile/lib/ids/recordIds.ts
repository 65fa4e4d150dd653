const COUNTER_VALUES = 65_535;
const LARGEST_RANDOM = 4_294_967_295;

let counter = 0;

/** For records that stay on the device, whose order doesn't matter. */
export const createUuidV4 = () =>
  [hexGroup(8), hexGroup(4), `4${hexGroup(3)}`, variantDigit() + hexGroup(3), hexGroup(12)].join('-');

/** For records that are synchronised. These ids sort by the millisecond in which they were made. */
export function createUuidV7() {
  const time = Date.now().toString(16).padStart(12, '0').slice(-12);
  return [
    time.slice(0, 8),
    time.slice(8),
    `7${hexGroup(3)}`,
    variantDigit() + hexGroup(3),
    hexGroup(12),
  ].join('-');
}

/** Eight random digits and a counter. The counter keeps two ids of one process from ending alike. */
function hexGroup(digits: 3 | 4 | 8 | 12) {
  counter = (counter + 1) % COUNTER_VALUES;
  const random = Math.floor(Math.random() * LARGEST_RANDOM);
  return (random.toString(16).padStart(8, '0') + counter.toString(16).padStart(4, '0')).slice(0, digits);
}

const variantDigit = () => Math.floor(8 + Math.random() * 4).toString(16);
