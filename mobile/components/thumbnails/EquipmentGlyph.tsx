import type { EquipmentGroupCode } from '@corvanta/shared/src/training/equipment/equipmentGroups.table';
import { Path, Svg } from 'react-native-svg';
import type { ThemeColors } from '../theme/themeTypes';
import { useThemeColors } from '../theme/useMobileTheme';

interface EquipmentGlyphProps {
  equipmentGroupCode: string;
  size: number;
  color?: keyof ThemeColors | undefined;
}

/** Lines in a box of 24 by 24. */
const LINES: Readonly<Record<EquipmentGroupCode, string>> = {
  BARBELLS: 'M2 12h20M5 8.5v7M8 6v12M16 6v12M19 8.5v7',
  DUMBBELLS: 'M9.5 14.5l5-5M6.5 9.5l8 8M4.5 13.5l6 6M9.5 6.5l8 8M13.5 4.5l6 6',
  KETTLEBELLS:
    'M8.6 11l.8-5.6A1.6 1.6 0 0 1 11 4h2a1.6 1.6 0 0 1 1.6 1.4l.8 5.6M6.5 15a5.5 5.5 0 1 0 11 0a5.5 5.5 0 1 0-11 0',
  CABLES:
    'M5 21V3.5h8M3 21h5M13 5.3a1.8 1.8 0 1 0 3.6 0a1.8 1.8 0 1 0-3.6 0M16.6 5.3V13M13.8 17l2.8-4l2.8 4z',
  MACHINES: 'M4 21V3h6v18M4 9h6M4 12h6M4 15h6M14 7v8h6v6M14 15v6',
  BENCHES: 'M3 10.5h18v3H3zM6 13.5V19M18 13.5V19',
  BARS: 'M2.5 6h19M5 6v15M19 6v15M9.5 6v3M14.5 6v3',
  BANDS: 'M12 12C9.5 8.5 3.5 7.5 3.5 12S9.5 15.5 12 12S20.5 7.5 20.5 12S14.5 15.5 12 12',
  STRAPS: 'M8 3v8M16 3v8M5 14a3 3 0 1 0 6 0a3 3 0 1 0-6 0M13 14a3 3 0 1 0 6 0a3 3 0 1 0-6 0',
  BALLS: 'M4 12a8 8 0 1 0 16 0a8 8 0 1 0-16 0M6.3 6.3c3.8 3 3.8 8.4 0 11.4M17.7 6.3c-3.8 3-3.8 8.4 0 11.4',
  CARDIO: 'M3 20.5h18M4 17h12.5l3-12H15',
  SMALL_GEAR: 'M6 4v5M18 4v5M6 9c0 15 12 15 12 0',
};

/** A kind of equipment in a few lines. */
export function EquipmentGlyph({ equipmentGroupCode, size, color = 'textSecondary' }: EquipmentGlyphProps) {
  const colors = useThemeColors();
  const lines = isKnown(equipmentGroupCode) ? LINES[equipmentGroupCode] : LINES.BARBELLS;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
      <Path d={lines} stroke={colors[color]} strokeWidth={1.6} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );
}

const isKnown = (code: string): code is EquipmentGroupCode => code in LINES;
