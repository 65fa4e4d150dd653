/** The middle of a picture as a square PNG, no larger than `most` on a side, with whatever is transparent in it. In base64. */
export async function squarePng(uri: string, most: number): Promise<string> {
  const response = await fetch(uri);
  const picture = await createImageBitmap(await response.blob());
  const { width, height } = picture;
  const square = Math.min(width, height);
  const side = Math.min(square, most);
  const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side });
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('This browser has no canvas left.');
  pen.imageSmoothingQuality = 'high';
  const left = Math.floor((width - square) / 2);
  const top = Math.floor((height - square) / 2);
  pen.drawImage(picture, left, top, square, square, 0, 0, side, side);
  picture.close();
  return canvas.toDataURL('image/png').split(',')[1] ?? '';
}
