interface PayloadRow {
  readonly id: string;
  readonly payload: string;
  readonly localSyncStatus: string;
}

/** Reads rows as items for screens. An unchanged row returns the same item again without parsing it. */
export function createRowReader<Row extends PayloadRow, Item>(toItem: (row: Row) => Item | null) {
  let known = new Map<string, { row: Row; item: Item | null }>();
  return (rows: readonly Row[]): Item[] => {
    const read = rows.map((row) => {
      const before = known.get(row.id);
      const isSame =
        before?.row.payload === row.payload && before.row.localSyncStatus === row.localSyncStatus;
      return isSame ? before : { row, item: toItem(row) };
    });
    known = new Map(read.map((one) => [one.row.id, one]));
    return read.flatMap(({ item }) => (item === null ? [] : [item]));
  };
}
