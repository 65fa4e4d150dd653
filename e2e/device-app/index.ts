// The browser's files of `mobile/platform`, built like the app, so that tests can call them directly.
import { registerRootComponent } from 'expo';
import { createElement } from 'react';

const kinds = {
  audio: () => import('#/platform/audio/audio'),
  backgroundAudio: () => import('#/platform/audio/backgroundAudio'),
  bluetooth: () => import('#/platform/bluetooth/bluetooth'),
  camera: () => import('#/platform/camera/CameraPreview'),
  cameraPermission: () => import('#/platform/camera/cameraPermission'),
  capture: () => import('#/platform/capture/captureAsPng'),
  contacts: () => import('#/platform/contacts/contacts'),
  deviceFolder: () => import('#/platform/files/deviceFolder'),
  clipboard: () => import('#/platform/clipboard/clipboard'),
  documents: () => import('#/platform/files/documents'),
  ownPage: () => import('#/platform/web-view/OwnPage'),
  health: () => import('#/platform/health/health'),
  inAppBrowser: () => import('#/platform/in-app-browser/inAppBrowser'),
  keyValueStore: () => import('#/platform/storage/keyValueStore'),
  location: () => import('#/platform/location/location'),
  locationTask: () => import('#/platform/location/locationTask'),
  map: () => import('#/platform/map/MapView'),
  mapMarker: () => import('#/platform/map/MapMarker'),
  microphone: () => import('#/platform/microphone/microphone'),
  motion: () => import('#/platform/motion/motion'),
  pushupSensor: () => import('#/platform/push-up-sensor/PushupSensorNativeView'),
  readCodes: () => import('#/platform/camera/readCodes'),
  readFile: () => import('#/platform/files/readFile'),
  recording: () => import('#/platform/audio/recording'),
  recognition: () => import('#/platform/speech/recognition'),
  sendWithProgress: () => import('#/platform/network/sendWithProgress'),
  share: () => import('#/platform/share/share'),
  speaking: () => import('#/platform/speech/speaking'),
  storeReview: () => import('#/platform/store/storeReview'),
};

/** Fills the page with a component, which may be made of hooks alone. */
const show = registerRootComponent;

export type Kinds = typeof kinds;
export type Show = typeof show;
export type CreateElement = typeof createElement;

Object.assign(globalThis, { kinds, show, createElement });
