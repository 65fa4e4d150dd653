import type { ComponentType } from 'react';
import type { IconName } from '#/components/type/Icon';

export type DemoKind = 'conversion' | 'value' | 'voice';

/** One page of the gallery. It shows made-up records and writes none. */
export interface DemoScreen {
  id: string;
  title: string;
  subtitle: string;
  icon: IconName;
  /** Six hexadecimal digits after a number sign. */
  accent: string;
  /** Pages with the same title stand together. */
  group: string;
  /** One without a kind counts as "conversion". */
  kind?: DemoKind;
  component: ComponentType<{ onClose: () => void }>;
}
