import type { BurstOptions, BurstSettings } from '@corvanta/shared/src/utils/bursts/particleField';
import type { Ref } from 'react';

export interface ParticleCanvasHandle {
  burst: (options: BurstOptions) => void;
}

export interface ParticleCanvasProps {
  settings: BurstSettings;
  ref?: Ref<ParticleCanvasHandle>;
}
