import { CameraView } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { PickedImage } from '../images/pickedImage';
import { type CodeType, type ReadCode, toReadCode } from './code';
import { prepareCodeReader } from './codeReader';

prepareCodeReader();

export interface CameraHandle {
  /** A photo as JPEG, from 0 to 1 in quality. Rejects while the camera isn't ready. */
  takePhoto: (quality: number) => Promise<PickedImage>;
}

interface CameraPreviewProps {
  ref?: Ref<CameraHandle>;
  isTorchOn?: boolean;
  /** The codes to look for, none unless named. What the camera sees is read several times a second. */
  codeTypes?: CodeType[];
  onCode?: (code: ReadCode) => void;
  onReady?: () => void;
  /** The camera is in use elsewhere, broken or missing. */
  onFailed?: () => void;
}

const NO_CODES: CodeType[] = [];

/** What the phone's camera sees, over all the room there is. It needs the permission of `cameraPermission`. */
export function CameraPreview({
  ref,
  isTorchOn = false,
  codeTypes = NO_CODES,
  onCode,
  onReady,
  onFailed,
}: CameraPreviewProps) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    takePhoto: async (quality) => {
      if (!camera.current) throw new Error('The camera is gone.');
      const { uri, width, height } = await camera.current.takePictureAsync({ quality });
      return { uri, width, height, mimeType: 'image/jpeg' };
    },
  }));
  return (
    <CameraView
      ref={camera}
      style={StyleSheet.absoluteFill}
      enableTorch={isTorchOn}
      barcodeScannerSettings={{ barcodeTypes: codeTypes }}
      {...(onCode && { onBarcodeScanned: (code) => onCode(toReadCode(code)) })}
      {...(onReady && { onCameraReady: onReady })}
      {...(onFailed && { onMountError: onFailed })}
    />
  );
}
