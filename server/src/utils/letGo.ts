import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';

/** To load code and what was learned takes several times the memory that they need afterwards, and Node keeps that unless told. */
export function letGo() {
  setFlagsFromString('--expose-gc');
  const collect = runInNewContext('gc') as NodeJS.GCFunction;
  collect({ type: 'major', execution: 'sync', flavor: 'last-resort' });
}
