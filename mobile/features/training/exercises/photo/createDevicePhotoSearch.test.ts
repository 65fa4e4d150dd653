import { expect, test } from 'vitest';
import { createDevicePhotoSearch } from './createDevicePhotoSearch';

const squat = { exercises: [], names: ['squat'], bestMatchName: 'Squat', equipmentName: null };

test('a device without a recogniser finds nothing', async () => {
  expect(await createDevicePhotoSearch().search('photo.jpg')).toBeNull();
});

test('only the latest search answers, and only it reports its failure', async () => {
  const device = createDevicePhotoSearch();
  device.prepare = () =>
    Promise.resolve((photo) =>
      photo === 'squat.jpg' ? Promise.resolve(squat) : Promise.reject(Error(photo)),
    );
  const overtaken = [device.search('broken.jpg'), device.search('squat.jpg')];
  await expect(device.search('broken.jpg')).rejects.toThrow('broken.jpg');
  expect(await Promise.all(overtaken)).toEqual([null, null]);

  expect(await device.search('squat.jpg')).toBe(squat);
  await device.dispose();
  expect(await device.search('squat.jpg')).toBeNull();
});
