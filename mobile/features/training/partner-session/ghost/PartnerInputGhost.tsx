import { getUnitData } from '@corvanta/shared/src/training/measurements/measurementField';
import type { PartnerCellEntry } from '@corvanta/shared/src/training/partner-session/PartnerPresenceStore';
import { formatPartnerValue } from '@corvanta/shared/src/training/partner-session/partnerValue';
import type { PartnerSide } from '@corvanta/shared/src/training/partner-session/SessionPartner';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { UNIT_DATA } from '@corvanta/shared/src/units/unitData.table';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useDerivedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { spacing } from '#/components/type/tokens';
import { useIsFieldKeyboardActive } from '#/components/amount-keyboard/useCorvantaKeyboard';
import type { CellGhostProps } from '#/features/training/set-table/setCellPlaces';
import { partnerStore } from '../partnerSessionState';
import { peekValues } from '../peekValues';
import { useStoreCellState, useStorePartnerSides } from '../storeHooks';
import { PartnerGhostValue } from '../PartnerGhostValue';

const HIDE_MS = 150;
const SIDES: PartnerSide[] = ['both', 'left', 'right'];

/** What partners type and log in this cell. It shows while the phone is leaned to their side, and never over one's own typing. */
export function PartnerInputGhost({ cellKey, inputId, measurementSystem, preferredUnit }: CellGhostProps) {
  const cell = useStoreCellState(partnerStore, cellKey);
  const sides = useStorePartnerSides(partnerStore);
  const userEditing = useIsFieldKeyboardActive(inputId);
  const editing = useSharedValue(0);
  useEffect(() => {
    editing.value = withTiming(userEditing ? 1 : 0, { duration: HIDE_MS });
  }, [editing, userEditing]);
  if (!cell) return null;
  const sideOf = ({ partnerId }: PartnerCellEntry) => sides[partnerId] ?? 'both';
  return SIDES.map((side) => (
    <View key={side} pointerEvents="none" aria-hidden style={styles.cell}>
      {cell.entries
        .filter((entry) => sideOf(entry) === side)
        .map((entry) => (
          <GhostEntry
            key={entry.partnerId}
            entry={entry}
            side={side}
            editing={editing}
            measurementSystem={measurementSystem}
            preferredUnit={preferredUnit}
          />
        ))}
    </View>
  ));
}

interface GhostEntryProps {
  entry: PartnerCellEntry;
  side: PartnerSide;
  editing: SharedValue<number>;
  measurementSystem: MeasurementSystem;
  preferredUnit: string | null | undefined;
}

function GhostEntry({ entry, side, editing, measurementSystem, preferredUnit }: GhostEntryProps) {
  const { partnerId, color, liveText, committedValue, measurementCode: code } = entry;
  const { tiltLean, peekHold, peekHoldPartnerId } = peekValues;
  const visibility = useDerivedValue(() => {
    const lean = tiltLean.value;
    const tilt = side === 'both' ? Math.abs(lean) : Math.max(0, side === 'left' ? -lean : lean);
    const isHeld = peekHoldPartnerId.value === null || peekHoldPartnerId.value === partnerId;
    return (1 - editing.value) * Math.max(tilt, isHeld ? peekHold.value : 0);
  }, [partnerId, side]);
  if (!liveText && committedValue === null) return null; // they have only gone to this cell
  const unit = (preferredUnit && UNIT_DATA[preferredUnit]) || getUnitData(code, measurementSystem);
  // What they type is in their own units, and says which.
  const shown = liveText
    ? { text: liveText, unit: '' }
    : formatPartnerValue(code, measurementSystem, committedValue ?? 0, unit);
  return <PartnerGhostValue reveal={visibility} color={color} {...shown} />;
}

const styles = StyleSheet.create({
  cell: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
  },
});
