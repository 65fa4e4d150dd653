import { afterWeeks } from './afterWeeks.ts';
import { carryOn } from './carryOn.ts';
import { exceptNamed } from './exceptNamed.ts';
import { leaveDayOut } from './leaveDayOut.ts';
import type { PlanLine } from '../Told.ts';
import { shareUnits } from './shareUnits.ts';
import { withoutOld } from './withoutOld.ts';

/** A line with marks that say by themselves what the words around them make of them. */
export const settleLine = (line: PlanLine): PlanLine =>
  exceptNamed(shareUnits(carryOn(afterWeeks(withoutOld(leaveDayOut(line))))));
