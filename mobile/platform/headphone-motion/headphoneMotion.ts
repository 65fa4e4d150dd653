import { requireOptionalNativeModule } from 'expo';
import type { HeadphoneMotionModule } from './HeadphoneMotionModule';

let found: { module: HeadphoneMotionModule | null } | undefined;

/** Null where the phone reads no headphones, as on Android. */
export function findHeadphoneMotion(): HeadphoneMotionModule | null {
  found ??= { module: lookUp() };
  return found.module;
}

function lookUp(): HeadphoneMotionModule | null {
  try {
    return requireOptionalNativeModule<HeadphoneMotionModule>('CVHeadphoneMotion');
  } catch {
    return null;
  }
}
