interface Box {
  from: number;
  until: number;
}

/**
 * Action cameras and drones note where they are all the time, in a track of its own beside the picture's and the sound's.
 * What it says lies among theirs, and is found by the track's tables.
 */
export function blankNoteTrack(bytes: Uint8Array, view: DataView, track: Box) {
  const read = (at: number) => (at + 4 <= view.byteLength ? view.getUint32(at) : 0);
  const typeAt = (at: number) => String.fromCharCode(...bytes.subarray(at, at + 4));

  /** The content of a box in boxes. Where there is none, only zeros are read: nothing else is taken for its tables. */
  const find = ({ from, until }: Box, [type, ...inner]: readonly string[]): Box => {
    if (type === undefined) return { from, until };
    for (let at = from; at + 8 <= until; at += Math.max(8, read(at))) {
      if (typeAt(at + 4) === type)
        return find({ from: at + 8, until: Math.min(until, at + read(at)) }, inner);
    }
    return { from: bytes.length, until: bytes.length };
  };
  const media = find(track, ['mdia']);
  if (typeAt(find(media, ['hdlr']).from + 8) !== 'meta') return;

  const tables = find(media, ['minf', 'stbl']);
  const [sizes, groups] = [find(tables, ['stsz']), find(tables, ['stsc'])];
  const [near, far] = [find(tables, ['stco']), find(tables, ['co64'])];
  const isFar = near.from === near.until;
  const chunks = isFar ? far : near;
  // A broken table may count billions.
  const [sizeOfAll, count] = [read(sizes.from + 4), Math.min(read(sizes.from + 8), bytes.length)];
  let [sample, group] = [0, groups.from + 8];
  for (let at = chunks.from + 8, chunk = 1; at < chunks.until && sample < count; chunk += 1) {
    if (group + 12 < groups.until && read(group + 12) <= chunk) group += 12;
    const start = isFar ? read(at) * 2 ** 32 + read(at + 4) : read(at);
    const next = Math.min(count, sample + read(group + 4));
    let end = start;
    for (; sample < next; sample += 1) end += sizeOfAll || read(sizes.from + 12 + 4 * sample);
    bytes.fill(0, start, end);
    at += isFar ? 8 : 4;
  }
}
