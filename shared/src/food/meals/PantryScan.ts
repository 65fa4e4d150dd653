import type { PantryPhotoScanResultResultTypeEnum } from '../../api/valueSets/pantryPhotoScanResultResultTypeEnum.generated.ts';
import type { PantryItem } from './PantryItem.ts';

/** What the server saw in one photo. */
export interface PantryScan {
  resultType: PantryPhotoScanResultResultTypeEnum;
  title?: string | null;
  description?: string | null;
  items: ScannedPantryItem[];
  warnings: string[];
}

export interface ScannedPantryItem extends PantryItem {
  /** The higher, the surer. */
  confidence?: number | null;
}

/** What a scan changed in the pantry. */
export interface PantryRefill {
  refilledCount: number;
  addedCount: number;
}
