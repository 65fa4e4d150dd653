import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

/** The middle of a picture as a square PNG, no larger than `most` on a side, with whatever is transparent in it. In base64. */
export async function squarePng(uri: string, most: number): Promise<string> {
  const { width, height } = await ImageManipulator.manipulate(uri).renderAsync();
  const side = Math.min(width, height);
  const cut = ImageManipulator.manipulate(uri).crop({
    originX: Math.floor((width - side) / 2),
    originY: Math.floor((height - side) / 2),
    width: side,
    height: side,
  });
  const image = await (side > most ? cut.resize({ width: most }) : cut).renderAsync();
  const { base64 = '' } = await image.saveAsync({ format: SaveFormat.PNG, base64: true });
  return base64;
}
