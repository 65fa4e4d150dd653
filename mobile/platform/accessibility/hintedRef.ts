import type { PressableInstance } from 'react-native';
import type { Ref } from 'react';

type PressableRef = Ref<PressableInstance> | undefined;

/** For a touchable with an `accessibilityHint`, which the phone reads by itself. */
export const hintedRef = (ref: PressableRef, _hint: string | undefined): PressableRef => ref;
