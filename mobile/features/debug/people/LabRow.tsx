import { PressableOpacity } from '#/components/press/PressableOpacity';
import { StatRow } from '#/features/debug/kit/StatRow';

interface LabRowProps {
  label: string;
  value: string;
  hint?: string | undefined;
  tone?: 'default' | 'warn' | 'muted';
  /** What a press copies, if not the value. */
  copyValue?: string;
  /** The label of the row that was copied last. */
  copiedKey: string | null;
  onCopy?: (label: string, text: string) => void;
}

const TONES = { default: 'text', warn: 'warning', muted: 'textTertiary' };

/** A value that a press copies. */
export function LabRow({ label, value, hint, tone = 'default', copyValue, copiedKey, onCopy }: LabRowProps) {
  const isCopied = copiedKey === label;
  const text = copyValue ?? value;
  const row = (
    <StatRow
      label={label}
      hint={hint}
      value={isCopied ? 'Copied!' : value}
      valueColor={isCopied ? 'success' : TONES[tone]}
    />
  );
  if (!onCopy || !text) return row;
  return <PressableOpacity onPress={() => onCopy(label, text)}>{row}</PressableOpacity>;
}
