import type { ImageSource } from 'expo-image';

type FindPicture = (equipmentCode: string) => ImageSource | number | null;

let findPicture: FindPicture = () => null;

/** The exercise catalogue brings the pictures of its equipment, when it loads. */
export function registerEquipmentPictures(find: FindPicture) {
  findPicture = find;
}

export const getEquipmentPicture: FindPicture = (equipmentCode) => findPicture(equipmentCode);
