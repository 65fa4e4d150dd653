import type { BluetoothRadio } from './bluetoothRadio';
import { createFakeStrap } from './createFakeStrap';

/** Set to "on" in the browser's local storage, the page has a heart-rate strap in its reach. */
const SETTING = 'corvanta-simulated-strap';
/** The beats take one byte, and the strap feels the skin. */
const FLAGS = 0b0110;

export function findSimulatedStrap(): BluetoothRadio | null {
  if (localStorage.getItem(SETTING) !== 'on') return null;
  const { radio, strap } = createFakeStrap();
  setInterval(() => strap.send([FLAGS, Math.round(128 + 30 * Math.sin(Date.now() / 20_000))]), 1000);
  return radio;
}
