import { useEffect, useRef, useState } from 'react';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { haptics } from '#/lib/haptics/haptics';

interface MeasurementToggleSwitchRowProps {
  label: string;
  checked: boolean;
  onToggle: () => void;
  colors: ThemeColors;
  /** Stands below another switch. */
  isIndented?: boolean | undefined;
  /** The switch springs back and says why. */
  isLocked?: boolean | undefined;
  lockedReason?: string | undefined;
}

const NOTICE_MS = 3200;
const LOCKED_SETTLE_MS = 240;
const SETTLE_MS = 600;

/** Turns a column on or off. It moves at once and then shows what is stored. */
export function MeasurementToggleSwitchRow({
  label,
  checked,
  onToggle,
  colors,
  isIndented = false,
  isLocked = false,
  lockedReason,
}: MeasurementToggleSwitchRowProps) {
  // The stored value that the switch was moved away from, until it has settled.
  const [movedFrom, setMovedFrom] = useState<boolean | null>(null);
  const [isExplaining, setExplaining] = useState(false);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  const notice = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isMoved = movedFrom === checked;

  useEffect(
    () => () => {
      clearTimeout(settling.current);
      clearTimeout(notice.current);
    },
    [],
  );

  const press = () => {
    if (isMoved) return;
    setMovedFrom(checked);
    clearTimeout(settling.current);
    settling.current = setTimeout(() => setMovedFrom(null), isLocked ? LOCKED_SETTLE_MS : SETTLE_MS);
    if (!isLocked) {
      onToggle();
      return;
    }
    haptics.warning();
    setExplaining(true);
    clearTimeout(notice.current);
    notice.current = setTimeout(() => setExplaining(false), NOTICE_MS);
  };

  return (
    <SettingsSwitchRow
      title={label}
      titleColor={isIndented ? colors.textSecondary : colors.text}
      description={isExplaining ? lockedReason : undefined}
      descriptionColor={colors.warning}
      value={isMoved ? !checked : checked}
      onValueChange={press}
      style={{ marginLeft: isIndented ? 18 : 0 }}
    />
  );
}
