import { type BarcodeModules, fromWidths } from './barcodeModules';
import { CODE_128_WIDTHS } from './barcodeSymbols.table';

type Set = 'A' | 'B' | 'C';

const START = { A: 103, B: 104, C: 105 } as const;
const SWITCH = { A: 101, B: 100, C: 99 } as const;
const STOP = 106;

/** Any ASCII text. Runs of digits are packed two to a symbol. */
export function encodeCode128(data: string): BarcodeModules | null {
  // oxlint-disable-next-line no-control-regex -- the code carries control characters too
  if (!/^[\x00-\x7f]+$/.test(data)) return null;
  const symbols: number[] = [];
  let set: Set | null = null;
  for (let at = 0; at < data.length;) {
    const next = setAt(data, at, set);
    if (next !== set) symbols.push(set ? SWITCH[next] : START[next]);
    set = next;
    if (set === 'C') {
      symbols.push(Number(data.slice(at, at + 2)));
      at += 2;
    } else {
      const code = data.charCodeAt(at);
      symbols.push(code < 32 ? code + 64 : code - 32);
      at += 1;
    }
  }
  const checksum = symbols.reduce((sum, symbol, index) => sum + symbol * Math.max(1, index), 0) % 103;
  return [...symbols, checksum, STOP]
    .map((symbol) => fromWidths((CODE_128_WIDTHS[symbol] ?? '').split('').map(Number)))
    .join('');
}

/** Switching to packed digits pays from four of them at either end, and from six in between. */
function setAt(data: string, at: number, current: Set | null): Set {
  const digits = /^\d*/.exec(data.slice(at))?.[0].length ?? 0;
  if (current === 'C' && digits >= 2) return 'C';
  const isAtEnd = at === 0 || at + digits === data.length;
  if (digits % 2 === 0 && digits >= (isAtEnd ? 4 : 6)) return 'C';
  const code = data.charCodeAt(at);
  if (code < 32) return 'A';
  if (code >= 96) return 'B';
  return current === 'A' ? 'A' : 'B';
}
