/** Whether a strap feels the skin; many don't tell. */
export type SkinContact = 'unsupported' | 'not-detected' | 'detected';

const IS_LONG = 0b0001;
const FEELS_SKIN = 0b0010;
const TELLS_CONTACT = 0b0100;

/** Reads what heart-rate monitors send by the Bluetooth standard. Null when it is too short or holds no beats. */
export function parseHeartRateMeasurement(
  bytes: readonly number[],
): { bpm: number; contact: SkinContact } | null {
  const [flags, low, high = 0] = bytes;
  if (flags === undefined || low === undefined) return null;
  const isLong = (flags & IS_LONG) !== 0;
  if (isLong && bytes.length < 3) return null;
  const bpm = isLong ? low + high * 256 : low;
  const contact =
    (flags & TELLS_CONTACT) === 0 ? 'unsupported' : (flags & FEELS_SKIN) === 0 ? 'not-detected' : 'detected';
  return bpm > 0 || contact === 'not-detected' ? { bpm, contact } : null;
}
