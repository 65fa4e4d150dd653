import { create } from 'qrcode';

/** One path for the whole code. Neighbouring modules of a row are one piece, so that no seams show. */
export function drawQrModules(value: string): { path: string; count: number } | null {
  const modules = encode(value);
  if (!modules) return null;
  const { data, size } = modules;
  let path = '';
  for (let row = 0; row < size; row++) {
    const cells = Array.from(data.slice(row * size, (row + 1) * size), (cell) => (cell ? '1' : '0')).join('');
    for (const { 0: run, index } of cells.matchAll(/1+/g)) {
      path += `M${index} ${row}h${run.length}v1h-${run.length}z`;
    }
  }
  return { path, count: size };
}

/** The encoder throws at an empty value and at one that no code is large enough for. */
function encode(value: string) {
  try {
    return create(value, { errorCorrectionLevel: 'M' }).modules;
  } catch {
    return null;
  }
}
