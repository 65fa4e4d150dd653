import { createContext, use } from 'react';
import type { VoiceScene } from './VoiceDemoState';

/** Where things stand on the stage, in points from its upper left corner. */
export interface VoiceDemoLayout {
  scene: VoiceScene;
  /** 0 until the stage is measured. */
  height: number;
  width: number;
  /** The upper edge of what stands at the bottom. */
  chromeTop: number;
  /** The middle of the microphone, and its diameter. */
  mic: { x: number; y: number; size: number };
  /** The header's row around it, and the side on which the row has more room. */
  seat: { left: number; right: number; centerY: number; side: 'left' | 'right' };
}

export const VoiceDemoLayoutContext = createContext<VoiceDemoLayout | null>(null);

export function useVoiceDemoLayout(): VoiceDemoLayout {
  const layout = use(VoiceDemoLayoutContext);
  if (!layout) throw new Error('useVoiceDemoLayout must be used inside VoiceDemoStage');
  return layout;
}
