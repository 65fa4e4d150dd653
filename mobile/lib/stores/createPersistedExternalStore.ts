import { createExternalStore, type Equality, type ExternalStore } from './createExternalStore';

type PersistedStoreOptions<Value, Raw> = {
  initialValue: Value;
  equals?: Equality<Value>;
  /** Called once, at creation. */
  read: () => Raw | null | undefined;
  /** Failures are ignored, and the value in memory stays changed. */
  write: (raw: Raw) => unknown;
  parse: (raw: Raw) => unknown;
  serialize: (value: Value) => Raw;
  /** Turns any stored value into a valid one, field by field. */
  sanitize: (value: unknown) => Value;
};

/** A store that begins with its stored value and writes every change back. `deviceJson` wires it to the device store. */
export function createPersistedExternalStore<Value, Raw = string>(
  options: PersistedStoreOptions<Value, Raw>,
): ExternalStore<Value> {
  const store = createExternalStore({ initialValue: readStored(options), equals: options.equals });

  const set = (value: Value) => {
    if (!store.set(options.sanitize(value))) return false;
    void writeBack(options, store.getSnapshot());
    return true;
  };
  return { ...store, set, update: (change) => set(change(store.getSnapshot())) };
}

function readStored<Value, Raw>({ read, parse, sanitize, initialValue }: PersistedStoreOptions<Value, Raw>) {
  try {
    const raw = read();
    return raw === null || raw === undefined ? initialValue : sanitize(parse(raw));
  } catch {
    return initialValue;
  }
}

async function writeBack<Value, Raw>({ serialize, write }: PersistedStoreOptions<Value, Raw>, value: Value) {
  try {
    await write(serialize(value));
  } catch {
    // If this fails, the next change writes again.
  }
}
