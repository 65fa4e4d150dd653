export const SAMPLE_RATE = 22_050;
const LOUDNESS = 0.6;

/** So many seconds of sound as a file. */
export function toWaveOf(seconds: number, sampleAt: (time: number) => number): Buffer {
  const samples = Array.from({ length: Math.ceil(seconds * SAMPLE_RATE) }, (_, index) =>
    sampleAt(index / SAMPLE_RATE),
  );
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  const data = Buffer.alloc(samples.length * 2);
  samples.forEach((sample, index) =>
    data.writeInt16LE(Math.round((sample / loudest) * LOUDNESS * 32_767), index * 2),
  );
  return toFile(data);
}

export function toFile(data: Buffer): Buffer {
  return Buffer.concat([header(data.length), data]);
}

/** Of a mono file with 16 bits a sample. */
function header(dataBytes: number): Buffer {
  const bytes = Buffer.alloc(44);
  bytes.write('RIFF', 0);
  bytes.writeUInt32LE(36 + dataBytes, 4);
  bytes.write('WAVEfmt ', 8);
  bytes.writeUInt32LE(16, 16);
  bytes.writeUInt16LE(1, 20);
  bytes.writeUInt16LE(1, 22);
  bytes.writeUInt32LE(SAMPLE_RATE, 24);
  bytes.writeUInt32LE(SAMPLE_RATE * 2, 28);
  bytes.writeUInt16LE(2, 32);
  bytes.writeUInt16LE(16, 34);
  bytes.write('data', 36);
  bytes.writeUInt32LE(dataBytes, 40);
  return bytes;
}
