// The browser's files of `mobile/platform`, built as the app builds them, for tests to call by themselves.
import 'expo'; // loads the scripts of what is imported later

const kinds = {
  audio: () => import('#/platform/audio/audio'),
  deviceFolder: () => import('#/platform/files/deviceFolder'),
  documents: () => import('#/platform/files/documents'),
  readFile: () => import('#/platform/files/readFile'),
  share: () => import('#/platform/share/share'),
  backgroundAudio: () => import('#/platform/audio/backgroundAudio'),
};

export type Kinds = typeof kinds;

Object.assign(globalThis, { kinds });
