/*
 * Shows a fixed choice of equipment in a panel, grouped by where it is found, with one
 * EquipmentRow for each group.
 */
import { Panel } from '../../page-kit/Panel';
import { EquipmentRow } from './EquipmentRow';

/**
 * Each group is spread into EquipmentRow, so its fields must keep the names of the props. Titles
 * are the React keys and have to differ. Labels may be shorter than the codes: RESISTANCE_BANDS
 * reads "Bands".
 */
const ROWS = [
  {
    title: 'At home',
    items: [
      { code: 'DUMBBELLS', label: 'Dumbbells' },
      { code: 'KETTLEBELLS', label: 'Kettlebells' },
      { code: 'RESISTANCE_BANDS', label: 'Bands' },
      { code: 'PULL_UP_BAR', label: 'Pull-up bar' },
    ],
  },
  {
    title: 'At the rack',
    items: [
      { code: 'BARBELL', label: 'Barbell' },
      { code: 'SQUAT_RACK', label: 'Squat rack' },
      { code: 'ADJUSTABLE_BENCH', label: 'Bench' },
      { code: 'TRAP_BAR', label: 'Trap bar' },
    ],
  },
  {
    title: 'Machines',
    items: [
      { code: 'LEG_PRESS_MACHINE', label: 'Leg press' },
      { code: 'LAT_PULLDOWN_MACHINE', label: 'Lat pulldown' },
      { code: 'DUAL_CABLE_MACHINE', label: 'Cables' },
      { code: 'ROWING_MACHINE', label: 'Rower' },
    ],
  },
];

/** Some of the equipment that exercises are known for. */
export const EquipmentShelf = () => (
  <Panel>
    {ROWS.map((row) => (
      <EquipmentRow key={row.title} {...row} />
    ))}
  </Panel>
);
