import type { EquipmentGroupCode } from '@corvanta/shared/src/training/equipment/equipmentGroups.table';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { DARK_EQUIPMENT_PICTURES, EQUIPMENT_PICTURES } from '../equipment-pictures/equipmentPictures.table';

/** A picture that the app ships, or the address of one. */
export type PictureSource = number | { uri: string };

/** Shipped pictures show without the network. */
export const OFFLINE_EQUIPMENT_THUMBNAILS: Readonly<Record<string, number>> = EQUIPMENT_PICTURES;

const groupThumbnails: Record<EquipmentGroupCode, number> = {
  BARBELLS: EQUIPMENT_PICTURES.BARBELL,
  DUMBBELLS: EQUIPMENT_PICTURES.DUMBBELLS,
  KETTLEBELLS: EQUIPMENT_PICTURES.KETTLEBELLS,
  CABLES: EQUIPMENT_PICTURES.SINGLE_CABLE_MACHINE,
  MACHINES: EQUIPMENT_PICTURES.CHEST_PRESS_MACHINE,
  BENCHES: EQUIPMENT_PICTURES.ADJUSTABLE_BENCH,
  BARS: EQUIPMENT_PICTURES.PULL_UP_BAR,
  BANDS: EQUIPMENT_PICTURES.RESISTANCE_BANDS,
  STRAPS: EQUIPMENT_PICTURES.GYMNASTIC_RINGS,
  BALLS: EQUIPMENT_PICTURES.MEDICINE_BALL,
  CARDIO: EQUIPMENT_PICTURES.TREADMILL,
  SMALL_GEAR: EQUIPMENT_PICTURES.JUMP_ROPE,
};
export const OFFLINE_EQUIPMENT_GROUP_THUMBNAILS: Readonly<Record<string, number>> = groupThumbnails;

interface EquipmentPicture {
  equipmentCode?: string | null | undefined;
  uri?: string | null | undefined;
  asset?: MediaAsset | null | undefined;
}

/** The shipped picture of a piece of equipment, by its code or by the name of the file, else the remote one. */
export const getEquipmentThumbnailSource = ({
  equipmentCode,
  uri,
  asset,
}: EquipmentPicture): PictureSource | null =>
  find(OFFLINE_EQUIPMENT_THUMBNAILS, equipmentCode, uri || asset?.fileUrl);

export const getEquipmentGroupThumbnailSource = ({
  equipmentGroupCode,
  asset,
}: {
  equipmentGroupCode?: string | null | undefined;
  asset?: MediaAsset | null | undefined;
}): PictureSource | null => find(OFFLINE_EQUIPMENT_GROUP_THUMBNAILS, equipmentGroupCode, asset?.fileUrl);

/** A phone's bundler numbers its pictures, and a browser's gives each an object of its own. */
const darkPictures: ReadonlyMap<unknown, PictureSource> = DARK_EQUIPMENT_PICTURES;

/** A shipped picture as it is drawn for the dark appearance. */
export const toDarkPicture = (picture: PictureSource | null) => darkPictures.get(picture) ?? picture;

function find(
  shipped: Readonly<Record<string, number>>,
  code: string | null | undefined,
  address: string | null | undefined,
): PictureSource | null {
  const picture = shipped[normalizeCode(code)] ?? shipped[fileNameOf(address ?? '')];
  return picture ?? (address ? { uri: address } : null);
}

/** Of ".../BARBELL.webp?v=2" this is "BARBELL". */
const fileNameOf = (address: string) =>
  address
    .split(/[?#]/)[0]
    ?.split('/')
    .at(-1)
    ?.replace(/\.\w+$/, '')
    .toUpperCase() ?? '';
