import { makeMutable } from 'react-native-reanimated';

/** What reveals partners' values, read on the UI thread in every cell. */
export const peekValues = {
  /** How far the phone is leaned, from 0 to 1. */
  tiltProgress: makeMutable(0),
  /** The same with its side: below 0 is left. */
  tiltLean: makeMutable(0),
  /** 1 while a partner's picture is held. */
  peekHold: makeMutable(0),
  /** Whose picture; nobody's shows all. */
  peekHoldPartnerId: makeMutable<string | null>(null),
};

/** A new session begins with everything hidden. */
export function hidePeek() {
  peekValues.tiltProgress.value = 0;
  peekValues.tiltLean.value = 0;
  peekValues.peekHold.value = 0;
  peekValues.peekHoldPartnerId.value = null;
}
