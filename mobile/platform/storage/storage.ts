/** Texts by key, kept until they are removed. */
export type KeyValueStore = {
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
  keys: () => Promise<string[]>;
  /** All or none. */
  setMany: (entries: [key: string, value: string][]) => Promise<void>;
  removeMany: (keys: string[]) => Promise<void>;
};

/**
 * Short texts by key, which the app's modules read while they load. Phones don't encrypt them, so none of them is a secret. A
 * key holds only letters, digits, ".", "_" and "-".
 */
export type DeviceStore = {
  getSync: (key: string) => string | null;
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
  keys: () => Promise<string[]>;
};

/** What opens accounts and doors, encrypted. No key stands in the device store, too. */
export type SecretStore = Pick<DeviceStore, 'get' | 'remove' | 'keys'> & {
  set: (key: string, value: string, options?: SecretOptions) => Promise<void>;
};

export type SecretOptions = {
  /** Background work reads the item while the screen is locked, once the phone was unlocked after it started. */
  readableAfterFirstUnlock?: boolean;
};
