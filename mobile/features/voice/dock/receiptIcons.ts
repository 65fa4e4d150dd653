import type { ReceiptKind } from '@corvanta/shared/src/voice/tools/receiptKind';
import type { ThemeColors } from '#/components/theme/themeTypes';
import type { IconName } from '#/components/type/Icon';

const ICONS: Readonly<Record<ReceiptKind, { name: IconName; color: keyof ThemeColors }>> = {
  set: { name: 'barbell', color: 'success' },
  edit: { name: 'create', color: 'info' },
  add: { name: 'add-circle', color: 'success' },
  remove: { name: 'remove-circle', color: 'textSecondary' },
  timer: { name: 'timer', color: 'info' },
  navigate: { name: 'arrow-forward-circle', color: 'textSecondary' },
  workout: { name: 'play-circle', color: 'success' },
  queued: { name: 'time', color: 'info' },
  food: { name: 'restaurant', color: 'success' },
  water: { name: 'water', color: 'info' },
  goal: { name: 'checkmark-circle', color: 'success' },
  weight: { name: 'scale', color: 'info' },
  undo: { name: 'arrow-undo-circle', color: 'textSecondary' },
};

export const receiptIconForKind = (kind: ReceiptKind) => ICONS[kind];
