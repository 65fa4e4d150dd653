import type {
  PushupSensorFrame,
  PushupSensorMode,
} from '@corvanta/shared/src/games/pushups/trackingTechniques';

export interface PushupSensorProps {
  mode: PushupSensorMode;
  /** Called for each picture that was looked at: 10 to 30 times a second, and not evenly. */
  onFrame: (frame: PushupSensorFrame) => void;
  /** The camera or what finds faces is missing, refused or broken. */
  onFailed: () => void;
}
